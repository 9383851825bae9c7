import { createHmac } from "node:crypto";
import { Failure } from "../base/failures";
import type { User } from "../base/people";
import { state } from "../base/state";
import type { Store } from "../base/store";
import { userBy } from "./users";

/**
 * A token contains its user's e-mail or phone, so that it stays valid after a restart of the services.
 * Tokens for messages and tickets also contain the store.
 */
export function createToken(kind: Kind, user: User, store?: Store) {
  const text = [kind, user.email || user.phone, store?.account.main_host.split(".")[0] ?? "", Date.now()].join("|");
  return `${Buffer.from(text).toString("base64url")}.${sign(text)}`;
}

/** Throws a 401 if the token is invalid, signed out or for another service. */
export function readToken(kind: Kind, header: string | undefined): { token: string; user: User; store?: Store } {
  const token = (header ?? "").replace(/^Bearer /, "");
  const [data = "", signature] = token.split(".");
  const text = Buffer.from(data, "base64url").toString();
  const [itsKind, identifier = "", storeName = ""] = text.split("|");
  if (itsKind !== kind || signature !== sign(text) || state.endedTokens[token]) {
    throw new Failure(401, { errors: ["Unauthorized"] });
  }
  return { token, user: userBy(identifier), store: state.stores[storeName] };
}

type Kind = "user" | "second factor" | "messages" | "tickets";

const sign = (text: string) => createHmac("sha256", "demo").update(text).digest("base64url").slice(0, 16);
