import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";

interface SimpleNameAvatarProps {
  name?: string | null;
  size?: number;
  backgroundColor?: string;
  textColor?: string;
  fontSize?: number;
}

/** A person's initials in a circle. The name is shown beside it, so screen readers skip it. */
export function SimpleNameAvatar({
  name,
  size = 38,
  backgroundColor = colors.blue_2,
  textColor = colors.info,
  fontSize = 15,
}: SimpleNameAvatarProps) {
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size, backgroundColor }]}>
      <CustomText type="body-medium" allowFontScaling={false} style={{ color: textColor, fontSize }}>
        {initialsOf(name ?? "")}
      </CustomText>
    </View>
  );
}

/** A single word gives its first two characters as written, several words their first letters. */
function initialsOf(name: string): string {
  if (!name.includes(" ")) return [...name].slice(0, 2).join("");
  const words = name.split(" ").filter(Boolean);
  return words
    .map((word) => [...word][0])
    .slice(0, 2)
    .join("")
    .toUpperCase();
}

const styles = StyleSheet.create({
  circle: { borderRadius: 50, alignItems: "center", justifyContent: "center" },
});
