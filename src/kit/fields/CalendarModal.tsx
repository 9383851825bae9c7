import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { HeaderIconButton } from "../header/HeaderIconButton";
import { Overlay } from "../overlays/OverlayHost";
import { SlidingScreen } from "../overlays/SlidingScreen";
import { MonthCalendar } from "./MonthCalendar";

interface CalendarModalProps {
  label: string;
  /** The marked day, "YYYY-MM-DD" like all days here. */
  day: string;
  /** The last day that can be picked. */
  maxDate?: string;
  /** Called 200 ms after the press, so that the day's mark is seen. The caller closes the calendar. */
  onSelect: (day: string) => void;
  onClose: () => void;
}

/** A calendar over the whole app, open while it is mounted. */
export function CalendarModal({ label, day, maxDate, onSelect, onClose }: CalendarModalProps) {
  const { bottom } = useSafeAreaInsets();
  const [picked, setPicked] = useState<string>();
  const select = useStableCallback(onSelect);

  useEffect(() => {
    if (!picked) return;
    const timer = setTimeout(() => select(picked), 200);
    return () => clearTimeout(timer);
  }, [picked]);

  return (
    <Overlay name={label} close={onClose}>
      <SlidingScreen onClose={onClose} style={{ backgroundColor: colors.white, paddingBottom: bottom }}>
        <View style={styles.header}>
          <HeaderIconButton
            name="close"
            size={25}
            label={strings.buttons.close}
            onPress={onClose}
            style={{ paddingHorizontal: 16 }}
          />
        </View>
        <MonthCalendar selected={picked ?? day} startDay={day} maxDate={maxDate} onSelect={setPicked} />
      </SlidingScreen>
    </Overlay>
  );
}

const styles = StyleSheet.create({ header: { alignItems: "flex-end" } });
