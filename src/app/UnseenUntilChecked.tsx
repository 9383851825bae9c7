import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { restPresses } from "@/core/navigation/restPresses";
import { useTypeSelector } from "@/core/state";
import { SessionWait } from "@/screens/account/SessionWait";

/** Milliseconds until the app renders invisibly, and until a spinner appears. Most checks end earlier. */
const steps = { getReady: 150, sayWait: 600 };

/** Renders the app invisibly, without focus and presses, until its saved session has been checked. */
export function UnseenUntilChecked({ children }: { children: ReactNode }) {
  const isUnseen = useTypeSelector(({ loginData }) => loginData.isPresumed);
  const [waited, setWaited] = useState(0);

  useEffect(() => {
    if (!isUnseen) return restPresses();
    const timers = Object.values(steps).map((time) => setTimeout(() => setWaited(time), time));
    return () => timers.forEach(clearTimeout);
  }, [isUnseen]);

  if (isUnseen && waited < steps.getReady) return null;
  return (
    <>
      <View
        style={[styles.app, isUnseen && styles.unseen]}
        collapsable={false}
        aria-hidden={isUnseen}
        {...{ inert: isUnseen }}
      >
        {children}
      </View>
      {isUnseen && waited >= steps.sayWait && <SessionWait />}
    </>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  unseen: { opacity: 0, pointerEvents: "none" },
});
