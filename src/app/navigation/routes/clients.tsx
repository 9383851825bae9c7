import type { Client, ClientChanges } from "@/data/clients/client";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { EditParams } from "@/kit/header/EditButton";
import { ClientsScreen } from "@/screens/clients/ClientsScreen";
import { strings } from "@/texts/strings";
import { accept, edit, header, idOfParams, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    ClientPreview: EditParams & { clientId: Client["id"]; fromChat?: boolean; backFunc?: () => void };
    Client: EditParams & { clientId: Client["id"]; title?: string };
    CreateClient: AcceptParams & {
      /** What the form holds at first, and what is wrong with it, by field. */
      clientAttributes?: ClientChanges;
      clientErrors?: Record<string, string>;
      onResult?: (client: Client) => void;
      fromChat?: boolean;
      backFunc?: () => void;
    };
  }
}

export const clientTabs = {
  Clients: { getComponent: () => ClientsScreen, options: tab(strings.clients) },
};

export const clientRoutes = {
  Client: { getComponent: () => PlainScreen, options: header(titleOfParams, { right: edit }), getId: idOfParams },
  ClientPreview: {
    getComponent: () => PlainScreen,
    options: header(strings.client, { right: edit }),
    getId: idOfParams,
  },
  ClientList: { getComponent: () => ClientsScreen, options: header(strings.clients, { look: "plain" }) },
  CreateClient: { getComponent: () => PlainScreen, options: header(strings.createClient, { right: accept }) },
};
