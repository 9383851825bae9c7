import { Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { readToken } from "../accounts/tokens";
import { notFound } from "../base/failures";
import type { StoreEnv } from "../stores/session";

/** The routes of one area of the messaging or ticket service, with the same `context.var` as a store's. */
export const messageRoutes = () => new Hono<StoreEnv>();

/** The token that the store's admin API gave out names store and user. */
export const findStoreOfToken = (kind: "messages" | "tickets") =>
  createMiddleware<StoreEnv>(async (context, next) => {
    const { user, store } = readToken(kind, context.req.header("Authorization"));
    if (!store) throw notFound();
    context.set("store", store);
    context.set("user", user);
    await next();
  });
