import { type ReactNode, startTransition, useState } from "react";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";

/**
 * Renders its children after the screen's first frame, so that this one comes sooner. For what is out of sight then,
 * such as the lower part of a long form.
 */
export function FurtherDown({ children, delay }: { children: ReactNode; delay?: number }) {
  const [isDue, setDue] = useState(false);
  // A transition: rendering a lot must not block a press.
  useAfterFirstPicture(() => startTransition(() => setDue(true)), delay);
  return isDue && children;
}
