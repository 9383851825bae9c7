import { Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { readToken } from "../accounts/tokens";
import { notFound } from "../base/failures";
import type { StoreEnv } from "../stores/session";

/** Routes of the messaging or ticket service. Their `context.var` has the same type as a store's. */
export const messageRoutes = () => new Hono<StoreEnv>();

/** Reads store and user from the token, which the store's admin API has issued. */
export const findStoreOfToken = (kind: "messages" | "tickets") =>
  createMiddleware<StoreEnv>(async (context, next) => {
    const { user, store } = readToken(kind, context.req.header("Authorization"));
    if (!store) throw notFound();
    context.set("store", store);
    context.set("user", user);
    await next();
  });
