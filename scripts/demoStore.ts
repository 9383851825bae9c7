import { combineReducers, configureStore, type Reducer, type ReducersMapObject } from "@reduxjs/toolkit";
import axios, { AxiosError, type InternalAxiosRequestConfig } from "axios";
import { loginData } from "@/core/session/loginData";
import { setLoginData } from "@/core/session/session";
import { emptyWithSession } from "@/core/session/sessionEnd";
import type { AppDispatch, RootState } from "@/core/state";
import { createToken } from "../demo/accounts/tokens";
import { hostOf } from "../demo/base/hosts";
import { resetState, state } from "../demo/base/state";
import { services } from "../demo/services";

/** Returns a Redux store signed in to a sample store. The demo services, freshly reset, answer all its requests. */
export function openDemoStore<Slices extends Partial<RootState>>(slices: ReducersMapObject<Slices>, name = "mugs") {
  resetState();
  axios.defaults.adapter = askDemoServices;
  const user = state.users[1];
  const shop = state.stores[name];
  if (!user || !shop) throw new Error("The demo services have no such store");

  const store = configureStore({
    reducer: emptyWithSession(combineReducers({ ...slices, loginData }) as unknown as Reducer<RootState>),
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  const dispatch = store.dispatch as AppDispatch;
  dispatch(
    setLoginData({
      currentAccountId: shop.account.id,
      currentUserId: user.id,
      shopName: hostOf(`${name}.stores`),
      token: createToken("user", user),
      messengersToken: createToken("messages", user, shop),
      ticketsToken: createToken("tickets", user, shop),
    }),
  );
  return { ...store, dispatch };
}

export async function askDemoServices(config: InternalAxiosRequestConfig) {
  const { method = "GET", data } = config;
  // `Request` sets the header itself, with the boundary of the form's parts.
  if (data instanceof FormData) config.headers.delete("Content-Type");
  const sent = new Request(axios.getUri(config), {
    method: method.toUpperCase(),
    headers: Object.entries(config.headers.toJSON()).map(([key, value]): [string, string] => [key, String(value)]),
    body: data,
  });
  const answer = await services.fetch(sent);
  const text = await answer.text();
  const response = {
    data: answer.headers.get("Content-Type")?.includes("json") ? JSON.parse(text) : text,
    status: answer.status,
    statusText: "",
    headers: {},
    config,
  };
  if (!answer.ok) throw new AxiosError("Refused", "", config, undefined, response);
  return response;
}
