import { ClientPreviewScreen } from "@/screens/clients/ClientPreviewScreen";
import { ClientScreen } from "@/screens/clients/ClientScreen";
import { ClientsScreen } from "@/screens/clients/ClientsScreen";
import { CreateClientScreen } from "@/screens/clients/CreateClientScreen";
import { strings } from "@/texts/strings";
import { accept, edit, header, idOfParams, titleOr } from "../options";

export const clientTabs = {
  Clients: { getComponent: () => ClientsScreen, options: { title: strings.clients } },
};

export const clientRoutes = {
  Client: {
    getComponent: () => ClientScreen,
    options: header(titleOr(strings.client), { right: edit }),
    getId: idOfParams,
  },
  ClientPreview: {
    getComponent: () => ClientPreviewScreen,
    options: header(strings.client, { right: edit }),
    getId: idOfParams,
  },
  ClientList: { getComponent: () => ClientsScreen, options: header(strings.clients, { isFlat: true }) },
  CreateClient: {
    getComponent: () => CreateClientScreen,
    options: header(({ title }) => title || strings.createClient, { right: accept }),
  },
};
