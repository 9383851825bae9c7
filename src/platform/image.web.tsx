import { View, type ViewStyle } from "react-native";
import type { ImageProps } from "./image";

/** A CSS background instead of an `<img>` with load events, which are too slow for lists that scroll fast. */
export function Image({ source, contentFit = "cover", contentPosition = "center", style, ...props }: ImageProps) {
  const picture = {
    // An asset is an object here, whose `toString` gives its URL.
    backgroundImage: source && `url("${String(source).replaceAll('"', "%22")}")`,
    backgroundSize: contentFit === "fill" ? "100% 100%" : contentFit,
    backgroundPosition: contentPosition,
    backgroundRepeat: "no-repeat",
  };
  return (
    <View
      {...props}
      role={props.accessibilityLabel ? "img" : undefined}
      style={[style as ViewStyle, picture as object]}
    />
  );
}

export const preload = (picture: number) => {
  new window.Image().src = String(picture);
};
