import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface LockableProps {
  isLocked: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** While it is locked, its content is pale and takes neither presses nor the focus. */
export const Lockable = ({ isLocked, style, children }: LockableProps) => (
  <View pointerEvents={isLocked ? "none" : "auto"} {...{ inert: isLocked }} style={[style, isLocked && styles.locked]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ locked: { opacity: 0.5 } });
