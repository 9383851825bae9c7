import { isAllowed } from "@/core/session/rights";
import type { RootState } from "@/core/state";

/** Allows deleting chats and setting up channels. Without it, users only read and answer. */
export const hasFullChatRights = ({ loginData: { currentUserPermissions } }: RootState) =>
  isAllowed(currentUserPermissions) || currentUserPermissions.backoffice_dialogs === "full";
