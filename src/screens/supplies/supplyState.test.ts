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
])("a supply that is %s and due on %s is written in %s", (status, deliver_at, color) => {
  expect(getSupplyDateColor({ status, deliver_at })).toBe(color);
});

test.each([
  ["orders for Wildberries are approved", wildberries, at("complete"), "approve"],
  ["Ozon's orders are approved first", ozon, at("awaiting_deliver", "awaiting_packaging"), "approve"],
  ["cancelled orders don't hold up the act", ozon, at("awaiting_deliver", "cancelled", "cancelled_by_client"), "act"],
  ["an act is made once", { ...ozon, act: { id: 1 } }, at("awaiting_deliver"), undefined],
  ["nothing is left to do", { ...wildberries, status: "completed" }, at("complete"), undefined],
] as const)("%s", (_, supply, orders, step) => {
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
