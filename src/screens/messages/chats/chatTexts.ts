import type { Chat, ChatClient, MessengerChannel } from "@/data/messages/chat";
import { strings } from "@/texts/strings";

type ChatClients = Partial<Record<number, ChatClient>>;

/** The store's client who writes in a chat, as far as known. */
export const takeClient = (chat: Pick<Chat, "client_ids"> | undefined, clients: ChatClients) =>
  chat?.client_ids?.map((id) => clients[id]).find(Boolean);

/** What a chat is called: each channel knows something else about a customer. */
export function getClientName(
  chat: Pick<Chat, "id" | "handle" | "client_ids" | "user_info"> | undefined,
  clients: ChatClients,
): string {
  if (!chat) return "";
  const { full_name, username, first_name, last_name, phone } = chat.user_info ?? {};
  const client = takeClient(chat, clients)?.name;
  const names: Partial<Record<string, (string | null | undefined)[]>> = {
    instagram: [full_name, username, client],
    vk: [[first_name, last_name].filter(Boolean).join(" "), client],
    whats_app: [client, phone],
    avito: [first_name],
  };
  return (names[chat.handle] ?? [client]).find(Boolean) || strings.unknownClient(chat.id);
}

export const channelName = (handle = "") =>
  (strings.messengersChannels as Partial<Record<string, string>>)[handle] ?? "";

/** It worked and has stopped by itself. */
export const isChannelInactive = (channel?: MessengerChannel) =>
  !!channel && !channel.archived && !channel.activated && channel.activated_before;

/** The store has given it up. */
export const isChannelArchived = (channel?: MessengerChannel) =>
  !!channel && channel.archived && !channel.activated && channel.activated_before;
