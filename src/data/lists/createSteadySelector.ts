import { createSelectorCreator, weakMapMemoize } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";

/** A selector that returns the same object while its parts are the same, to avoid renders. */
export const createSteadySelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});
