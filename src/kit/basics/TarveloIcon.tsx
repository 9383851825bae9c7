import type { ComponentProps } from "react";
import { Text } from "react-native";
import { iconFont } from "@/platform/iconFont";
import { textSizeLimit } from "@/platform/textSize";
import codePoints from "../../../assets/fonts/TarveloIcons.json";

export type TarveloIconName = keyof typeof codePoints;

interface TarveloIconProps extends Omit<ComponentProps<typeof Text>, "children"> {
  name: TarveloIconName;
  /** Size and colour may also be set in `style`. */
  size?: number;
  color?: string;
}

/** An icon of the app's own font. Screen readers skip it unless it has an `accessibilityLabel`. */
export function TarveloIcon({ name, size, color, style, ...props }: TarveloIconProps) {
  const spoken = props.accessibilityLabel ? { role: "img" as const } : { "aria-hidden": true };
  return (
    <Text
      allowFontScaling={false}
      {...spoken}
      {...props}
      style={[
        style,
        size !== undefined && { fontSize: size },
        color !== undefined && { color },
        textSizeLimit(1),
        glyph,
      ]}
    >
      {String.fromCodePoint(codePoints[name])}
    </Text>
  );
}

const glyph = { fontFamily: iconFont, fontWeight: "normal", fontStyle: "normal", userSelect: "none" } as const;
