import { StyleSheet } from "react-native";
import { useMemoizedUri } from "@/core/hooks/useMemoizedUri";
import { Image } from "@/platform/image";
import { colors } from "@/theme/palettes";
import { ChannelLogo } from "./ChannelLogo";
import { SimpleNameAvatar } from "./SimpleNameAvatar";

interface AvatarBadgeProps {
  /** Without it there is no avatar. */
  name?: string;
  size: number;
  /** A picture. */
  src?: string | null;
  /** A messaging channel, whose logo stands in for the initials. */
  messager?: string;
  /** Behind the initials. The usual one goes with the name. */
  color?: string;
  textColor?: string;
  /** How many times larger than its initials it is. */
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

/** Always the same for a name. */
const colorOf = (name: string) => avatarColors[sumChars(name) % avatarColors.length];

const sumChars = (text: string) => text.split("").reduce((sum, letter) => sum + letter.charCodeAt(0), 0);

const styles = StyleSheet.create({ picture: { borderRadius: 50, overflow: "hidden" } });
