/*
 * Signs users in by a one-time code, with a second factor for one sample address, or by a QR code,
 * and signs them out. Each successful way ends in `signedIn`, which returns the user with a fresh
 * "user" token. An unknown phone or e-mail is no error, since `userBy` creates the user. Refusals
 * are thrown as a `Failure` with a text in the language of the request.
 */
import { Hono } from "hono";
import { Failure } from "../base/failures";
import type { User } from "../base/people";
import { state } from "../base/state";
import { createToken, readToken } from "./tokens";
import { userBy } from "./users";

export const signIn = new Hono();

signIn.post("/send_one_time_password.json", async (context) => {
  const { identifier, lang } = await context.req.json<CodeRequest>();
  const known = String(identifier ?? "").trim();
  // Without an "@" the text counts as a phone number and needs at least five digits: "12-34" has
  // four and is refused.
  if (!known.includes("@") && known.replace(/\D/g, "").length < 5)
    throw refused(lang, "Enter a phone number or an e-mail", "Введите телефон или e-mail");
  const count = (state.codeRequests[known] ?? 0) + 1;
  state.codeRequests[known] = count;
  // This address gets two codes, and the third request is answered with 429. Other addresses are
  // counted too but not limited.
  if (known === "often@asked.example" && count > 2) {
    throw refused(lang, "Too many codes were requested", "Слишком много запросов кода", 429);
  }
  return context.json({ available_kinds: ["push", "phone", "email"], resend_interval: 30 });
});

signIn.post("/login_by_code.json", async (context) => {
  const { identifier, code, lang } = await context.req.json<CodeRequest>();
  if (code !== "12345") throw refused(lang, "Wrong code", "Неверный код");
  delete state.codeRequests[identifier];
  const user = userBy(identifier);
  if (user.email === "two@factors.example") {
    // No "user" token yet: the token of the kind "second factor" is good only for
    // `/confirm_2fa.json`, because `readToken` compares the kind.
    return context.json({ required_2fa: true, one_time_token: createToken("second factor", user) });
  }
  return context.json({ required_2fa: false, ...signedIn(user) });
});

signIn.post("/confirm_2fa.json", async (context) => {
  const { one_time_token, code, lang } = await context.req.json<CodeRequest>();
  const { user } = readToken("second factor", one_time_token);
  if (code !== "123456") throw refused(lang, "Wrong code from the app", "Неверный код из приложения");
  return context.json({ required_2fa: false, ...signedIn(user) });
});

/** The QR code "tarvelo://login/mugs" signs in the owner of the store "mugs"; likewise for the other stores. */
signIn.post("/login_by_qr_code.json", async (context) => {
  // Here `one_time_token` holds a store's name, not a token from `createToken`.
  const { one_time_token, lang } = await context.req.json<CodeRequest>();
  const account = state.stores[one_time_token]?.account;
  if (!account) throw refused(lang, "The code is out of date", "Код устарел", 401);
  return context.json({
    ...signedIn(userBy(account.owner.email)),
    account_id: account.id,
    main_host: account.main_host,
  });
});

signIn.delete("/logout.json", (context) => {
  const { token } = readToken("user", context.req.header("Authorization"));
  // Tokens aren't stored when they are created, so signing out means remembering the ended one,
  // which `readToken` then refuses.
  state.endedTokens[token] = true;
  return context.json({});
});

interface CodeRequest {
  identifier: string;
  code: string;
  one_time_token: string;
  lang: string;
}

const signedIn = (user: User) => ({ user, token: createToken("user", user) });

const refused = (language: string, english: string, russian: string, status: 401 | 422 | 429 = 422) =>
  new Failure(status, [language === "ru" ? russian : english]);
