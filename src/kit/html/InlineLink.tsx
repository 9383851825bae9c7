import { Platform } from "react-native";
import { CustomText, type CustomTextProps } from "../basics/CustomText";

interface InlineLinkProps extends CustomTextProps {
  onPress: () => void;
}

export const InlineLink = (props: InlineLinkProps) => (
  <CustomText color="link" accessibilityRole="link" {...pressOnEnter} {...props} />
);

/** React Native for the browser handles the Enter key on buttons only. */
const pressOnEnter = Platform.OS === "web" && {
  onKeyDown: ({ key, currentTarget }: KeyboardEvent) => key === "Enter" && (currentTarget as HTMLElement).click(),
};
