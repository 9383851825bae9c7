import { draftActions as actions, drafts, selectDraft } from "./drafts";

const draft = "chat/1";
const file = { path: "a", filename: "a.jpg", content_type: "image/jpeg", byte_size: 1 };

const after = (...done: Parameters<typeof drafts>[1][]) =>
  selectDraft({ drafts: done.reduce(drafts, {}) } as never, draft);

const picked = (id: string) => actions.loadingAttachment({ draft, id, attachment: file });
const loaded = (id: string) => actions.attachmentLoaded({ draft, id, blob_id: `blob ${id}` });

test("attachments are in the order in which their uploads ended; a deleted one stays deleted", () => {
  const state = after(
    picked("1"),
    picked("2"),
    picked("3"),
    loaded("2"),
    actions.deleteAttachment({ draft, id: "3" }),
    loaded("3"),
    loaded("1"),
  );
  expect(state.attachments.map(({ id }) => id)).toEqual(["2", "1"]);
  expect(state.blob_ids).toEqual(["blob 2", "blob 1"]);
});

test("a message that could not be sent is restored above the text typed since", () => {
  const written = [picked("1"), loaded("1"), actions.setMessage({ draft, message: "First" })];
  const since = [
    ...written,
    actions.sendingMessage({ draft }),
    actions.setMessage({ draft, message: "Second" }),
    picked("2"),
  ];
  expect(after(...since, actions.messageNotSent({ draft }), loaded("2"))).toMatchObject({
    message: "First\nSecond",
    sending: undefined,
    blob_ids: ["blob 1", "blob 2"],
  });
  expect(after(...since, actions.messageSent({ draft }))).toMatchObject({
    message: "Second",
    attachments: [{ id: "2" }],
  });
});

test("what was written besides the message that created a conversation moves into it", () => {
  const created = "ticket/5";
  const begun = [
    picked("1"),
    loaded("1"),
    actions.setMessage({ draft, message: "First" }),
    actions.sendingMessage({ draft }),
    actions.messageNotSent({ draft }),
    picked("2"),
    loaded("2"),
    actions.setMessage({ draft, message: "First\nSecond" }),
    actions.sendingMessage({ draft }),
    actions.setMessage({ draft, message: "Third" }),
    picked("3"),
    actions.returnedArrived({ draft, arrived: { message: "First", blob_ids: ["blob 1"] } }),
    actions.moved({ draft, to: created }),
  ];
  expect(after(...begun).attachments).toEqual([]);
  expect(selectDraft({ drafts: begun.reduce(drafts, {}) } as never, created)).toMatchObject({
    message: "Second\nThird",
    sending: undefined,
    returned: undefined,
    blob_ids: ["blob 2"],
    attachments: [
      { id: "2", loading: "success" },
      { id: "3", loading: "failure" },
    ],
  });
});
