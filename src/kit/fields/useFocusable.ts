import { type Ref, useImperativeHandle, useRef } from "react";
import type { View } from "react-native";
import { focus } from "@/platform/focus";

/** For a form to lead to the first wrong field. */
export interface Focusable {
  focus: () => void;
}

/** Lets a control without a keyboard take the focus like a text field. */
export function useFocusable(ref?: Ref<Focusable>) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => ({ focus: () => view.current && focus.go(view.current) }), []);
  return view;
}
