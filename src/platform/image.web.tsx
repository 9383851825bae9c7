import { View, type ViewStyle } from "react-native";
import type { ImageProps } from "./image";

/** A background: a list that scrolls fast has no time for elements that load and report. */
export function Image({ source, contentFit = "cover", contentPosition = "center", style, ...props }: ImageProps) {
  const picture = {
    // The app's own pictures are objects here, with their address as text.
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

export const keepAtHand = (picture: number) => {
  new window.Image().src = String(picture);
};
