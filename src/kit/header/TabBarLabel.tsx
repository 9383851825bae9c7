import { useWindowDimensions } from "react-native";
import { CustomText } from "../basics/CustomText";

export function TabBarLabel({ label, color }: { label: string; color: string }) {
  const { width } = useWindowDimensions();
  // Five Russian labels have to fit side by side on a small phone.
  const fontSize = width < 360 ? 10 : 12;
  return (
    <CustomText type="caption2" numberOfLines={1} allowFontScaling={false} style={{ marginBottom: 8, fontSize, color }}>
      {label}
    </CustomText>
  );
}
