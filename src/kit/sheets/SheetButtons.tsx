import type { ComponentProps } from "react";
import { ButtonPair } from "../basics/ButtonPair";

/** The buttons at the end of a sheet. */
export const SheetButtons = (buttons: Omit<ComponentProps<typeof ButtonPair>, "style">) => (
  <ButtonPair {...buttons} style={{ paddingTop: 16 }} />
);
