import { logout } from "@/core/session";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  addTagToClient,
  addTagToClientThunk,
  attachTagToClient,
  clientTags,
  clientTagsSelectors,
  createTag,
  currentClientTagsSelectors,
  deleteTagFromClient,
  deleteTagFromClientThunk,
  getClientTags,
  getClientTagsByClientThunk,
  getCurrentClientTags,
  unpinTagFromClient,
  updateTag,
} from "./clientTags";

const client_id = 1;

test("a client's tags are added, pinned one at a time, changed and taken off", async () => {
  const { dispatch, getState } = openDemoStore({ clientTags });
  const current = () => currentClientTagsSelectors.selectAll(getState());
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

test("one client's tags never show on another", () => {
  const { dispatch, getState } = openDemoStore({ clientTags });
  const { pending, fulfilled } = getClientTagsByClientThunk;
  const tag = { id: 3, text: "First", color: "red" };
  dispatch(pending(1));
  dispatch(fulfilled({ client_tags: [tag] }, 1));
  dispatch(pending(2));
  expect(currentClientTagsSelectors.selectAll(getState())).toEqual([]);
  dispatch(fulfilled({ client_tags: [tag] }, 1));
  dispatch(addTagToClientThunk.fulfilled({ tag }, { id: 3, client_id: 1 }));
  expect(currentClientTagsSelectors.selectAll(getState())).toEqual([]);

  // What is there already stays pinned.
  dispatch(fulfilled({ client_tags: [{ ...tag, attached: true }] }, 2));
  dispatch(deleteTagFromClientThunk.fulfilled(undefined, { id: 3, client_id: 1 }));
  dispatch(addTagToClientThunk.fulfilled({ tag }, { id: 3, client_id: 2 }));
  expect(currentClientTagsSelectors.selectAll(getState())).toEqual([{ ...tag, attached: true }]);
});
