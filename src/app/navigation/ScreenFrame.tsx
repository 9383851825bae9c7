import { useIsFocused, useNavigation, useRoute } from "@react-navigation/native";
import { type ReactElement, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { HeaderProps, ReturnParams } from "@/core/navigation";
import { restPresses } from "@/core/navigation/restPresses";
import { useReturn } from "@/core/navigation/useReturn";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { Covered } from "@/kit/lists/useWhileSeen";
import { ErrorBoundary } from "@/kit/overlays/ErrorBoundary";
import { FailedScreen } from "@/kit/overlays/FailedScreen";
import { focus } from "@/platform/focus";
import { keyboard } from "@/platform/keyboard";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";

/** The options of a route. They must be stable: a new function or object renders the screen again. */
export interface ScreenOptions {
  /** The page's title in the browser build. */
  title?: string;
  header?: (given: HeaderProps) => ReactNode;
  background?: string;
  /** Turns off the slide animation of iPhones. Android has none. */
  animation?: "none";
}

interface Layout {
  route: unknown;
  navigation: unknown;
  options: ScreenOptions;
  children: ReactElement;
}

export const frameScreen = ({ options: { header, background }, route, navigation, children }: Layout) => (
  <ScreenFrame header={header?.({ route, navigation } as HeaderProps)} background={background}>
    {children}
  </ScreenFrame>
);

interface Props {
  header?: ReactNode;
  background?: string;
  children: ReactNode;
}

/** Wraps every screen. Catches its errors, and keeps it from taking the focus or costing time while it is covered. */
export function ScreenFrame({ header, background, children }: Props) {
  const { canGoBack, goBack, getState, addListener } = useNavigation();
  const isFocused = useIsFocused();
  useReturn((useRoute().params as ReturnParams | undefined)?.onReturn);
  const view = useRef<View>(null);
  // Tabs are mounted only when they are first shown.
  const [wasSeen, setSeen] = useState(() => isFocused || getState()?.type === "tab");
  if (isFocused && !wasSeen) setSeen(true);
  // During an iPhone's swipe back this screen is visible before it has the focus.
  useEffect(() => addListener("transitionStart" as never, () => setSeen(true)), []);

  // A layout effect, so that this doesn't close the keyboard that a field of the next screen opens.
  useLayoutEffect(() => {
    if (!isFocused) keyboard.hide();
  }, [isFocused]);

  // While another screen is in front, nothing here can take the focus. A second tap on what opened a screen is ignored.
  useEffect(() => {
    if (isFocused) restPresses(view.current);
    else if (view.current) return focus.cover(view.current);
  }, [isFocused]);

  // A notification opens a screen on top of a first one that nobody has seen: that one renders only when it is reached.
  if (!wasSeen) return null;

  return (
    <View
      ref={view}
      // Otherwise Android removes and adds all native children again, navigators included, when the screen is covered.
      collapsable={false}
      style={[styles.screen, { backgroundColor: background }, !isFocused && styles.covered]}
      aria-hidden={!isFocused}
    >
      {header && (
        <View style={styles.header}>
          <ErrorBoundary fallback={() => <BareHeader />}>{header}</ErrorBoundary>
        </View>
      )}
      <View style={styles.content}>
        <ErrorBoundary fallback={(again) => <FailedScreen again={again} back={canGoBack() ? goBack : undefined} />}>
          <Covered value={!isFocused}>{children}</Covered>
        </ErrorBoundary>
      </View>
    </View>
  );
}

/** Replaces a header that has thrown an error, so that the back button stays. */
function BareHeader() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bareHeader, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: StyleSheet.absoluteFill,
  // Browsers then skip the content's styles and painting, but keep its layout and scroll positions.
  covered: { contentVisibility: "hidden" } as unknown as ViewStyle,
  // The header's shadow is above the screen's content.
  header: { zIndex: 1 },
  content: { flex: 1 },
  bareHeader: { flexDirection: "row", backgroundColor: colors.screenBackground },
});
