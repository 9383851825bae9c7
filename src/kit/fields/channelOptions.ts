import type { SalesChannel } from "@/core/dictionaries";
import { allOption } from "./allOption";

/** The options of a filter by sales channel. The first is "All", for which some stores have a record of their own. */
export function channelOptions(channels: readonly SalesChannel[]) {
  const options = channels.map(({ id, title, channel_type_title }) => ({ id, title, description: channel_type_title }));
  const isAll = ({ id }: { id: unknown }) => id === null;
  return [options.find(isAll) ?? allOption, ...options.filter((option) => !isAll(option))];
}
