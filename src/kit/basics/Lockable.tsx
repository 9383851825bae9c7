import { createContext, type ReactNode, use } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface LockableProps {
  isLocked: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Read by everything that can be pressed or typed into: keyboards and screen readers need no touch. */
export const LockContext = createContext(false);

/** While it is locked, its content is pale and can't be changed. */
export function Lockable({ isLocked, style, children }: LockableProps) {
  const isAroundLocked = use(LockContext);
  return (
    <View pointerEvents={isLocked ? "none" : "auto"} style={[style, isLocked && styles.locked]}>
      <LockContext value={isLocked || isAroundLocked}>{children}</LockContext>
    </View>
  );
}

const styles = StyleSheet.create({ locked: { opacity: 0.5 } });
