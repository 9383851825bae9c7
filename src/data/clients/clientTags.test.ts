import { logout } from "@/core/session/session";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  addTagToClient,
  attachTagToClient,
  clientTags,
  clientTagsSelectors,
  createTag,
  deleteTagFromClient,
  getClientTags,
  getCurrentClientTags,
  tagsOfClientSelector,
  unpinTagFromClient,
  updateTag,
} from "./clientTags";

const client_id = 1;

test("a client's tags are added, pinned one at a time, changed and removed", async () => {
  const { dispatch, getState } = openDemoStore({ clientTags });
  const current = () => tagsOfClientSelector(getState(), client_id) ?? [];
  await dispatch(getClientTags());
  await dispatch(getCurrentClientTags(client_id));
  for (const { id } of current()) await dispatch(deleteTagFromClient({ id, client_id }));
  const { tag } = await dispatch(createTag({ text: "Likes cats", color: "green" }));
  await expect(dispatch(createTag({ text: "LIKES cats", color: "red" }))).rejects.toMatchObject({
    response: { status: 422 },
  });

  await dispatch(addTagToClient({ id: 1, client_id }));
  await dispatch(addTagToClient({ id: tag.id, client_id }));
  await dispatch(addTagToClient({ id: 1, client_id }));
  await dispatch(attachTagToClient({ id: 1, client_id }));
  await dispatch(attachTagToClient({ id: tag.id, client_id }));
  await dispatch(updateTag({ id: tag.id, text: "Likes dogs", color: "blue" }));
  const expected = [
    { id: 1, text: "Regular", color: "green", attached: false },
    { id: tag.id, text: "Likes dogs", color: "blue", attached: true },
  ];
  expect(current()).toEqual(expected);
  expect(clientTagsSelectors.selectById(getState(), tag.id)?.text).toBe("Likes dogs");
  await dispatch(getCurrentClientTags(client_id));
  expect(current()).toEqual(expected);

  await dispatch(unpinTagFromClient({ id: tag.id, client_id }));
  await dispatch(deleteTagFromClient({ id: 1, client_id }));
  expect(current()).toEqual([{ ...expected[1], attached: false }]);
  expect(clientTagsSelectors.selectById(getState(), 1)).toBeDefined();

  dispatch(logout());
  expect([current(), clientTagsSelectors.selectAll(getState())]).toEqual([[], []]);
});

test("each client's tags are kept apart", async () => {
  const { dispatch, getState } = openDemoStore({ clientTags });
  await dispatch(getCurrentClientTags(1));
  await dispatch(getCurrentClientTags(2));
  const other = tagsOfClientSelector(getState(), 2);
  const { tag } = await dispatch(createTag({ text: "First", color: "red" }));
  await dispatch(addTagToClient({ id: tag.id, client_id: 1 }));
  expect(tagsOfClientSelector(getState(), 1)).toContainEqual({ ...tag, attached: false });
  expect(tagsOfClientSelector(getState(), 2)).toBe(other);
});
