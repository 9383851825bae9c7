import { colors } from "@/theme/palettes";
import { TarveloIcon } from "../basics/TarveloIcon";

/** The arrow of a row that opens a screen. The glyph has empty space at its right: moved, it lines up with switches. */
export const Chevron = () => <TarveloIcon name="menu-right" size={24} color={colors.chevron} style={{ right: -6 }} />;
