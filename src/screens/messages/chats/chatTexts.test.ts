import type { ChatClient } from "@/data/messages/chat";
import { getClientName } from "./chatTexts";

const clients = { 7: { id: 7, name: "Anna Petrova", client_tag: null } satisfies ChatClient };

test.each([
  ["instagram", { username: "anna.p" }, [7], "anna.p"],
  ["vk", { last_name: "Petrova" }, [7], "Petrova"],
  ["whats_app", { phone: "79001234567" }, [7], "Anna Petrova"],
  ["whats_app", { phone: 79001234567 }, [], "79001234567"],
  ["avito", {}, [7], "Chat № 3"],
  // Only the second client is loaded.
  ["telegram", { full_name: "Anna" }, [6, 7], "Anna Petrova"],
  ["telegram", null, null, "Chat № 3"],
])("a customer on %s with %j and the clients %j is called %s", (handle, user_info, client_ids, name) => {
  expect(getClientName({ id: 3, handle, user_info, client_ids }, clients)).toBe(name);
});
