import { StyleSheet } from "react-native";
import { useMemoizedUri } from "@/core/hooks/useMemoizedUri";
import { Image } from "@/platform/image";
import { colors } from "@/theme/palettes";
import { ChannelLogo } from "./ChannelLogo";
import { SimpleNameAvatar } from "./SimpleNameAvatar";

interface AvatarBadgeProps {
  /** Nothing is rendered without one. */
  name?: string;
  size: number;
  /** The picture's address. */
  src?: string | null;
  /** A messaging channel: its logo replaces the initials. */
  messager?: string;
  /** Behind the initials. By default it depends on the name. */
  color?: string;
  textColor?: string;
  /** `size` divided by the initials' font size. */
  fontDecrease?: number;
}

/** Someone who writes: their picture, their channel's logo or their initials. */
export function AvatarBadge({
  name,
  size,
  src,
  messager,
  color,
  textColor = colors.white,
  fontDecrease = 2.5,
}: AvatarBadgeProps) {
  const picture = useMemoizedUri(src);
  if (!name) return null;
  if (picture) {
    return <Image source={picture} style={[styles.picture, { width: size, height: size }]} aria-hidden />;
  }
  if (messager) return <ChannelLogo handle={messager} size={size} />;
  return (
    <SimpleNameAvatar
      name={name}
      size={size}
      backgroundColor={color ?? colorOf(name)}
      textColor={textColor}
      fontSize={size / fontDecrease}
    />
  );
}

const avatarColors = ["#2ecc71", "#3498db", "#8e44ad", "#e67e22", "#e74c3c", "#1abc9c", "#2c3e50"];

/** The same name always gets the same colour. */
const colorOf = (name: string) => avatarColors[sumChars(name) % avatarColors.length];

const sumChars = (text: string) => text.split("").reduce((sum, letter) => sum + letter.charCodeAt(0), 0);

const styles = StyleSheet.create({ picture: { borderRadius: 50, overflow: "hidden" } });
