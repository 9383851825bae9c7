import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { CustomText } from "../basics/CustomText";

interface Props extends Omit<ComponentProps<typeof CustomText>, "children"> {
  title: string;
}

export function HeaderTitle({ title, style, ...text }: Props) {
  const { width } = useWindowDimensions();
  return (
    <CustomText
      type="h4"
      numberOfLines={1}
      accessibilityRole="header"
      allowFontScaling={false}
      {...text}
      style={[{ maxWidth: width - 120, backgroundColor: "transparent" }, style]}
    >
      {title}
    </CustomText>
  );
}
