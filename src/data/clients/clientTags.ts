import { createEntityAdapter, createSlice, type EntityState } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { createThunk } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import type { Client } from "./client";

/** A short coloured label for clients. */
export interface ClientTag {
  id: number;
  text: string;
  color: string;
  /** Pinned: shown beside the client's name. At most one tag is. */
  attached?: boolean;
}

type TagsAnswer = { client_tags: ClientTag[] };
type TagAnswer = { tag: ClientTag };
type TagOfClient = { id: ClientTag["id"]; client_id: Client["id"] };

export const [getClientTags, getClientTagsThunk] = createThunk<void, TagsAnswer>("index/clientTags", () => ({
  url: "~client_tags/search.json",
  about: "clientTags",
}));

export const [getCurrentClientTags, getClientTagsByClientThunk] = createThunk<Client["id"], TagsAnswer>(
  "indexByClient/clientTags",
  (client_id) => ({ url: "~client_tags.json", about: `clients/${client_id}`, params: { client_id } }),
);

export const [addTagToClient, addTagToClientThunk] = createThunk<TagOfClient, TagAnswer>(
  "add/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/add.json`,
    about: `clients/${client_id}`,
    method: "POST",
    params: { client_id },
  }),
);

export const [createTag, createTagThunk] = createThunk<Pick<ClientTag, "color" | "text">, TagAnswer>(
  "create/clientTags",
  ({ color, text }) => ({ url: "~client_tags.json", about: "clientTags", method: "POST", params: { color, text } }),
);

/** Removes the tag from the client. The store keeps it. */
export const [deleteTagFromClient, deleteTagFromClientThunk] = createThunk<TagOfClient>(
  "delete/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/remove.json`,
    about: `clients/${client_id}`,
    method: "DELETE",
    params: { client_id },
  }),
);

export const [updateTag, updateTagThunk] = createThunk<Pick<ClientTag, "id" | "color" | "text">>(
  "update/clientTags",
  ({ id, color, text }) => ({
    url: `~client_tags/${id}.json`,
    about: `clientTags/${id}`,
    method: "PUT",
    params: { color, text },
  }),
);

export const [attachTagToClient, attachTagToClientThunk] = createThunk<TagOfClient>(
  "attach/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/attach.json`,
    about: `clients/${client_id}`,
    method: "PUT",
    params: { client_id, attached: true },
  }),
);

export const [unpinTagFromClient, unpinTagFromClientThunk] = createThunk<TagOfClient>(
  "unpin/clientTags",
  ({ id, client_id }) => ({
    url: `~client_tags/${id}/attach.json`,
    about: `clients/${client_id}`,
    method: "PUT",
    params: { client_id, attached: false },
  }),
);

interface ClientTagsState {
  /** All tags of the store. */
  clientTags: EntityState<ClientTag, number>;
  /** The tags of the clients that have been opened. */
  ofClients: Partial<Record<Client["id"], ClientTag[]>>;
}

declare module "@/core/state" {
  interface RootState {
    clientTags: ClientTagsState;
  }
}

const adapter = createEntityAdapter<ClientTag>();

const initialState = (): ClientTagsState => ({ clientTags: adapter.getInitialState(), ofClients: {} });

export const { reducer: clientTags } = createSlice({
  name: "clientTags",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getClientTagsThunk.fulfilled, (state, { payload }) => {
        adapter.setAll(state.clientTags, payload.client_tags);
      })
      .addCase(getClientTagsByClientThunk.fulfilled, ({ ofClients }, { payload, meta: { arg: clientId } }) => {
        ofClients[clientId] = payload.client_tags;
      })
      .addCase(addTagToClientThunk.fulfilled, ({ ofClients }, { payload, meta: { arg } }) => {
        const tags = ofClients[arg.client_id];
        if (!tags?.some(({ id }) => id === arg.id)) tags?.push(unpinned(payload.tag));
      })
      .addCase(createTagThunk.fulfilled, (state, { payload }) => {
        adapter.addOne(state.clientTags, unpinned(payload.tag));
      })
      .addCase(deleteTagFromClientThunk.fulfilled, ({ ofClients }, { meta: { arg } }) => {
        ofClients[arg.client_id] = ofClients[arg.client_id]?.filter(({ id }) => id !== arg.id);
      })
      .addCase(updateTagThunk.fulfilled, (state, { meta: { arg } }) => {
        const { id, color, text } = arg;
        adapter.updateOne(state.clientTags, { id, changes: { color, text } });
        for (const tag of Object.values(state.ofClients).flatMap((tags) => tags ?? [])) {
          if (tag.id === id) Object.assign(tag, { color, text });
        }
      })
      .addCase(attachTagToClientThunk.fulfilled, ({ ofClients }, { meta: { arg } }) => {
        for (const tag of ofClients[arg.client_id] ?? []) tag.attached = tag.id === arg.id;
      })
      .addCase(unpinTagFromClientThunk.fulfilled, ({ ofClients }, { meta: { arg } }) => {
        for (const tag of ofClients[arg.client_id] ?? []) if (tag.id === arg.id) tag.attached = false;
      });
  },
});

export const clientTagsSelectors = entitySelectors((state) => state.clientTags.clientTags);

/** The tags of one client; undefined until they are loaded. */
export const tagsOfClientSelector = ({ clientTags }: RootState, clientId: Client["id"]) =>
  clientTags.ofClients[clientId];

const unpinned = ({ id, color, text }: ClientTag): ClientTag => ({ id, color, text, attached: false });
