import { type ReactNode, startTransition, useState } from "react";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";

/**
 * Renders its children after the screen's first frame, so that this frame comes sooner. For what isn't visible then,
 * such as the lower part of a long form.
 */
export function FurtherDown({ children, delay }: { children: ReactNode; delay?: number }) {
  const [isDue, setDue] = useState(false);
  // A transition: rendering a lot must not block a press.
  useAfterFirstPicture(() => startTransition(() => setDue(true)), delay);
  return isDue && children;
}
