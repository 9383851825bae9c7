import { type Ref, useImperativeHandle, useRef } from "react";
import type { View } from "react-native";
import { focus } from "@/platform/focus";

/** What a form needs to focus its first invalid field. */
export interface Focusable {
  focus: () => void;
}

/** Lets a control that isn't a text field be focused like one. */
export function useFocusable(ref?: Ref<Focusable>) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => ({ focus: () => view.current && focus.go(view.current) }), []);
  return view;
}
