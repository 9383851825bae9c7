/*
 * Finds or creates the users of the demo and records which stores they belong to. Everything is
 * kept in the shared `state`, and a new user is complete only after `createUser` has added the
 * memberships and the invite.
 */
import { Hono } from "hono";
import type { Membership, User } from "../base/people";
import { createRandom, hash } from "../base/random";
import { nextId, state } from "../base/state";

/** Routes that need a signed-in user: `context.var.user`. */
export const userRoutes = () => new Hono<{ Variables: { user: User } }>();

/** Finds a user by phone or e-mail, or creates one with the sample stores. */
export function userBy(identifier: string): User {
  const isEmail = identifier.includes("@");
  const email = isEmail ? identifier.trim().toLowerCase() : "";
  // Keeps only the digits, so "+7 (900) 123-45-67" and "79001234567" find the same user.
  const phone = isEmail ? "" : `+${identifier.replace(/\D/g, "")}`;
  const known = Object.values(state.users).find((user) => (isEmail ? user.email === email : user.phone === phone));
  return known ?? createUser(email, phone);
}

function createUser(email: string, phone: string): User {
  // Derived from the e-mail or phone, so that it is the same after a restart.
  const id = 1000 + (hash(email || phone) % 1_000_000);
  const user = { id, name: nameOf(email, phone), email, phone };
  state.users[id] = user;
  join(user, 1, "owner");
  join(user, 2, "admin");
  // The denied membership gives the list of denied stores an entry. Store 3 gets only an invite,
  // and becomes a membership when the user accepts it.
  join(user, 4, "manager", true);
  const inviteId = nextId(state.invites);
  state.invites[inviteId] = { id: inviteId, user_id: id, account_id: 3 };
  return user;
}

/**
 * Adds a membership at each call, without looking for an existing one for the same store.
 */
export function join(user: User, accountId: number, role: Membership["role"], denied = false): Membership {
  const membership = { id: nextId(state.memberships), user_id: user.id, account_id: accountId, role, denied };
  state.memberships[membership.id] = membership;
  return membership;
}

export const membershipsOf = (user: User) => Object.values(state.memberships).filter((one) => one.user_id === user.id);

function nameOf(email: string, phone: string) {
  if (!email) return createRandom(phone).pick(["Анна Смирнова", "Михаил Власов", "Nina Petrova", "Дарья Соколова"]);
  const words = email
    .split("@", 1)
    .join()
    .split(/[._-]+/);
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(" ");
}
