import { createSelectorCreator, weakMapMemoize } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";

/** A selector that gives the same object for as long as its parts are the same, so that nothing is drawn anew for it. */
export const createSteadySelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});
