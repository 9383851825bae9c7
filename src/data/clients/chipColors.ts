import { colors } from "@/theme/palettes";

export interface ChipColors {
  textColor: string;
  backgroundColor: string;
}

/** The colours of pills that show a state. */
export const chipColors = {
  neutral: { textColor: colors.text, backgroundColor: colors.gray_5 },
  orange: { textColor: colors.white, backgroundColor: colors.orange },
  blue: { textColor: colors.text, backgroundColor: colors.blue_2 },
  green: { textColor: colors.white, backgroundColor: colors.green },
  red: { textColor: colors.white, backgroundColor: colors.red },
} satisfies Record<string, ChipColors>;
