/*
 * Checks links.ts with a spied Linking, whose captured URL listener is called by hand.
 */
import { Linking } from "react-native";

test("a link that arrives before there is a listener is given out once, later ones go to the listener", async () => {
  const listen = jest.spyOn(Linking, "addEventListener");
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue(null);
  // Must be loaded after the spies are set: the module registers its listener while loading, and
  // `arrive` calls that one.
  const { getInitialLink, onLink }: typeof import("./links") = require("./links");
  const arrive = (url: string) => listen.mock.lastCall?.[1]({ url });

  arrive("tarvelo://login/abc");
  expect(await getInitialLink()).toBe("tarvelo://login/abc");
  expect(await getInitialLink()).toBeUndefined();
  const heard = jest.fn();
  onLink(heard);
  arrive("tarvelo://login/def");
  expect(heard.mock.calls).toEqual([["tarvelo://login/def"]]);
});
