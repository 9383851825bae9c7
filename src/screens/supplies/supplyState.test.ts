import dayjs from "dayjs";
import type { Supply } from "@/data/supplies/supplies";
import { actState, getSupplyDateColor, nextStep } from "./supplyState";

const wildberries = { status: "new", mirror_supply_type: "Wildberries::Supply", act: null } as Supply;
const ozon: Supply = { ...wildberries, mirror_supply_type: "OzonSupply" };
const inDays = (days: number) => dayjs().add(days, "day").format("YYYY-MM-DD");
const at = (...permalinks: string[]) =>
  permalinks.map((permalink) => ({ external_status: { permalink, title: permalink } }));

test.each([
  ["new", inDays(0), "orange"],
  ["completed", inDays(-1), "red"],
  ["new", inDays(1), "text"],
  ["new", null, "text"],
  ["shipped", inDays(-1), "text"],
])("a supply that is %s and due on %s has a date in %s", (status, deliver_at, color) => {
  expect(getSupplyDateColor({ status, deliver_at })).toBe(color);
});

test.each([
  ["a Wildberries supply", wildberries, at("complete"), "approve"],
  ["an Ozon supply with an order that awaits packaging", ozon, at("awaiting_deliver", "awaiting_packaging"), "approve"],
  [
    "an Ozon supply whose orders await delivery or are cancelled",
    ozon,
    at("awaiting_deliver", "cancelled", "cancelled_by_client"),
    "act",
  ],
  ["an Ozon supply that has an act", { ...ozon, act: { id: 1 } }, at("awaiting_deliver"), undefined],
  ["a completed supply", { ...wildberries, status: "completed" }, at("complete"), undefined],
] as const)("the next step of %s", (_, supply, orders, step) => {
  expect(nextStep(supply, orders)).toBe(step);
});

test.each([
  ["ready", "formed"],
  ["FORMED", "formed"],
  [null, "formed"],
  ["cancelled", "failed"],
  ["UNKNOWN_ERROR", "failed"],
  ["in_process", "forming"],
])("an act with the status %s is %s", (status, state) => {
  expect(actState({ act: { id: 1, status } })).toBe(state);
});
