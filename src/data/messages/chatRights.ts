import { isAllowed } from "@/core/session/rights";
import type { RootState } from "@/core/state";

/** Deletes chats and sets up their channels. Others only read and answer. */
export const hasFullChatRights = ({ loginData: { currentUserPermissions } }: RootState) =>
  isAllowed(currentUserPermissions) || currentUserPermissions.backoffice_dialogs === "full";
