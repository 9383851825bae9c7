import { use, useEffect, useRef } from "react";
import { AccessibilityInfo, Platform, type StyleProp, type TextStyle, View } from "react-native";
import { CustomText } from "../basics/CustomText";
import { RevealContext } from "../forms/RevealContext";

/** The error below a field. Screen readers read it out as soon as it appears. */
export function FieldError({ error, style }: { error?: string; style?: StyleProp<TextStyle> }) {
  const view = useRef<View>(null);
  const reveal = use(RevealContext);
  const isOpen = useRef(false);

  useEffect(() => {
    // An error that is there at the first render isn't scrolled to.
    const isNew = isOpen.current;
    isOpen.current = true;
    if (!error || !view.current) return;
    // iOS has no live regions.
    if (Platform.OS === "ios") AccessibilityInfo.announceForAccessibility(error);
    return reveal(view.current, isNew);
  }, [error]);

  return (
    <View ref={view} collapsable={false} accessibilityLiveRegion="polite">
      {!!error && (
        <CustomText type="caption1" color="danger" style={style}>
          {error}
        </CustomText>
      )}
    </View>
  );
}
