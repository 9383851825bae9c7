import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { keyboard } from "@/platform/keyboard";

/** The last child of a column, as high as the part of the column that the keyboard covers. */
export function KeyboardSpacer() {
  const spacer = useRef<View>(null);
  const [keyboardTop, setKeyboardTop] = useState(Infinity);
  const [bottom, setBottom] = useState(0);

  useEffect(() => keyboard.onChange((_, top) => setKeyboardTop(top)), []);

  // Measured, because Android may have shrunk the window for the keyboard already.
  const measure = () => spacer.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height));
  const isCovering = keyboardTop < Infinity;
  useEffect(() => {
    if (isCovering) measure();
  }, [keyboardTop]);

  return (
    <View
      ref={spacer}
      collapsable={false}
      onLayout={isCovering ? measure : undefined}
      style={{ height: Math.max(0, bottom - keyboardTop) }}
    />
  );
}
