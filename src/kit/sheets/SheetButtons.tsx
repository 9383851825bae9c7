import type { ComponentProps } from "react";
import { ButtonPair } from "../basics/ButtonPair";

/** The two ways out of a sheet. */
export const SheetButtons = (buttons: Omit<ComponentProps<typeof ButtonPair>, "style">) => (
  <ButtonPair {...buttons} style={{ paddingTop: 16 }} />
);
