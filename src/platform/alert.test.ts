import { Alert } from "react-native";
import { alert } from "./alert";
import { forgetQuestions } from "./questions";

test("a button of a dialog that was opened before the app was locked does nothing", () => {
  const shown = jest.spyOn(Alert, "alert").mockImplementation();
  const press = () => shown.mock.lastCall?.[2]?.[0]?.onPress?.();
  const answer = jest.fn();
  alert("Create a store?", "", [{ text: "Create", onPress: answer }]);
  press();
  expect(answer).toHaveBeenCalledTimes(1);
  forgetQuestions();
  press();
  expect(answer).toHaveBeenCalledTimes(1);
});
