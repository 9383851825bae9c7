import { openDemoStore } from "../../../scripts/demoStore";
import { firstSteps, firstStepsSelector, getFirstSteps, skipFirstStep } from "./firstSteps";

test("first steps are skipped one by one, and then all at once", async () => {
  const { dispatch, getState } = openDemoStore({ firstSteps }, "lamps");
  const handles = () => firstStepsSelector(getState()).map(({ handle }) => handle);
  const loading = dispatch(getFirstSteps());
  expect(getState().firstSteps.fetching).toBe(true);
  await loading;
  expect(getState().firstSteps.fetching).toBe(false);
  expect(handles()).toEqual(["design", "learn"]);
  await dispatch(skipFirstStep("design"));
  expect(handles()).toEqual(["learn"]);
  await dispatch(skipFirstStep("all_steps"));
  expect(handles()).toEqual([]);
});
