import { type ReactNode, startTransition, useState } from "react";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";

/** What isn't in sight at once, like the lower part of a long form: it follows the first picture, so that this comes sooner. */
export function FurtherDown({ children, delay }: { children: ReactNode; delay?: number }) {
  const [isDue, setDue] = useState(false);
  // However much it is, a press isn't kept waiting either.
  useAfterFirstPicture(() => startTransition(() => setDue(true)), delay);
  return isDue && children;
}
