import type { Chat, ChatClient, MessengerChannel } from "@/data/messages/chat";
import { strings } from "@/texts/strings";

type ChatClients = Partial<Record<number, ChatClient>>;

/** The first loaded client of a chat. */
export const takeClient = (chat: Pick<Chat, "client_ids"> | undefined, clients: ChatClients) =>
  chat?.client_ids?.map((id) => clients[id]).find(Boolean);

/** The title of a chat. Channels fill different fields of the customer's profile. */
export function getClientName(
  chat: Pick<Chat, "id" | "handle" | "client_ids" | "user_info"> | undefined,
  clients: ChatClients,
): string {
  if (!chat) return "";
  const { full_name, username, first_name, last_name, phone } = chat.user_info ?? {};
  const client = takeClient(chat, clients)?.name;
  const names: Partial<Record<string, (string | number | null | undefined)[]>> = {
    instagram: [full_name, username, client],
    vk: [[first_name, last_name].filter(Boolean).join(" "), client],
    whats_app: [client, phone],
    avito: [first_name],
  };
  return String((names[chat.handle] ?? [client]).find(Boolean) || strings.unknownClient(chat.id));
}

export const channelName = (handle = "") =>
  (strings.messengersChannels as Partial<Record<string, string>>)[handle] ?? "";

/** The channel was active and has failed. */
export const isChannelInactive = (channel?: MessengerChannel) =>
  !!channel && !channel.archived && !channel.activated && channel.activated_before;

/** The store has archived the channel. */
export const isChannelArchived = (channel?: MessengerChannel) =>
  !!channel && channel.archived && !channel.activated && channel.activated_before;
