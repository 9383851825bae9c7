import { createEntityAdapter, createSlice, type EntityState } from "@reduxjs/toolkit";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";

/** A short coloured label that the store puts on its clients. */
export interface ClientTag {
  id: number;
  text: string;
  color: string;
  /** Pinned: shown beside the client's name. One at most is. */
  attached?: boolean;
}

type TagsAnswer = { client_tags: ClientTag[] };
type TagAnswer = { tag: ClientTag };
type TagOfClient = { id: ClientTag["id"]; client_id: number };

export const [getClientTags, getClientTagsThunk] = createThunk<void, TagsAnswer>("index/clientTags", () => ({
  url: "~client_tags/search.json",
}));

export const [getCurrentClientTags, getClientTagsByClientThunk] = createThunk<number, TagsAnswer>(
  "indexByClient/clientTags",
  (client_id) => ({ url: "~client_tags.json", params: { client_id } }),
);

export const [addTagToClient, addTagToClientThunk] = createThunk<TagOfClient, TagAnswer>(
  "add/clientTags",
  ({ id, client_id }) => ({ url: `~client_tags/${id}/add.json`, method: "POST", params: { client_id } }),
);

export const [createTag, createTagThunk] = createThunk<Pick<ClientTag, "color" | "text">, TagAnswer>(
  "create/clientTags",
  ({ color, text }) => ({ url: "~client_tags.json", method: "POST", params: { color, text } }),
);

/** Takes the tag off the client; the store keeps it. */
export const [deleteTagFromClient, deleteTagFromClientThunk] = createThunk<TagOfClient>(
  "delete/clientTags",
  ({ id, client_id }) => ({ url: `~client_tags/${id}/remove.json`, method: "DELETE", params: { client_id } }),
);

export const [updateTag, updateTagThunk] = createThunk<Pick<ClientTag, "id" | "color" | "text">>(
  "update/clientTags",
  ({ id, color, text }) => ({ url: `~client_tags/${id}.json`, method: "PUT", params: { color, text } }),
);

export const [attachTagToClient, attachTagToClientThunk] = createThunk<TagOfClient>(
  "attach/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/attach.json`,
    method: "PUT",
    params: { client_id, attached: true },
  }),
);

export const [unpinTagFromClient, unpinTagFromClientThunk] = createThunk<TagOfClient>(
  "unpin/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/attach.json`,
    method: "PUT",
    params: { client_id, attached: false },
  }),
);

interface ClientTagsState {
  /** All that the store has. */
  clientTags: EntityState<ClientTag, number>;
  /** Those of the client who is looked at. */
  currentClientTags: EntityState<ClientTag, number>;
  currentClientId?: number;
}

declare module "@/core/state" {
  interface RootState {
    clientTags: ClientTagsState;
  }
}

const adapter = createEntityAdapter<ClientTag>();

const initialState = (): ClientTagsState => ({
  clientTags: adapter.getInitialState(),
  currentClientTags: adapter.getInitialState(),
});

export const { reducer: clientTags } = createSlice({
  name: "clientTags",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getClientTagsThunk.fulfilled, (state, { payload }) => {
        adapter.setAll(state.clientTags, payload.client_tags);
      })
      .addCase(getClientTagsByClientThunk.pending, (state, { meta: { arg: clientId } }) => {
        if (clientId !== state.currentClientId) adapter.removeAll(state.currentClientTags);
        state.currentClientId = clientId;
      })
      .addCase(getClientTagsByClientThunk.fulfilled, (state, { payload, meta: { arg: clientId } }) => {
        if (clientId === state.currentClientId) adapter.setAll(state.currentClientTags, payload.client_tags);
      })
      .addCase(addTagToClientThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (isShown(state, arg)) adapter.addOne(state.currentClientTags, loose(payload.tag));
      })
      .addCase(createTagThunk.fulfilled, (state, { payload }) => {
        adapter.addOne(state.clientTags, loose(payload.tag));
      })
      .addCase(deleteTagFromClientThunk.fulfilled, (state, { meta: { arg } }) => {
        if (isShown(state, arg)) adapter.removeOne(state.currentClientTags, arg.id);
      })
      .addCase(updateTagThunk.fulfilled, (state, { meta: { arg } }) => {
        const { id, color, text } = arg;
        for (const tags of [state.clientTags, state.currentClientTags]) {
          adapter.updateOne(tags, { id, changes: { color, text } });
        }
      })
      .addCase(attachTagToClientThunk.fulfilled, (state, { meta: { arg } }) => {
        if (!isShown(state, arg)) return;
        for (const tag of Object.values(state.currentClientTags.entities)) tag.attached = tag.id === arg.id;
      })
      .addCase(unpinTagFromClientThunk.fulfilled, (state, { meta: { arg } }) => {
        if (isShown(state, arg))
          adapter.updateOne(state.currentClientTags, { id: arg.id, changes: { attached: false } });
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const clientTagsSelectors = adapter.getSelectors((state: RootState) => state.clientTags.clientTags);
export const currentClientTagsSelectors = adapter.getSelectors(
  (state: RootState) => state.clientTags.currentClientTags,
);

/** The user may have gone on to another client. */
const isShown = ({ currentClientId }: ClientTagsState, { client_id }: TagOfClient) => client_id === currentClientId;

const loose = ({ id, color, text }: ClientTag): ClientTag => ({ id, color, text, attached: false });
