import { colors } from "@/theme/palettes";
import { TarveloIcon } from "../basics/TarveloIcon";

/** Ends a row that leads further. The glyph is narrower than its place: it is moved to where switches and texts end. */
export const Chevron = () => <TarveloIcon name="menu-right" size={24} color={colors.chevron} style={{ right: -6 }} />;
