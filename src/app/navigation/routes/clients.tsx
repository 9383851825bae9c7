import { strings } from "@/texts/strings";
import { later } from "../later";
import { accept, edit, header, idOfParams, titleOr } from "../options";

export const clientTabs = {
  Clients: { component: later("ClientsScreen"), options: { title: strings.clients } },
};

export const clientRoutes = {
  Client: {
    component: later("ClientScreen"),
    options: header(titleOr(strings.client), { right: edit }),
    getId: idOfParams,
  },
  ClientPreview: {
    component: later("ClientPreviewScreen"),
    options: header(strings.client, { right: edit }),
    getId: idOfParams,
  },
  ClientList: { component: later("ClientsScreen"), options: header(strings.clients, { isFlat: true }) },
  CreateClient: {
    component: later("CreateClientScreen"),
    options: header(({ title }) => title || strings.createClient, { right: accept }),
  },
};
