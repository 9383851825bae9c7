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

/** What a route says of its screen. Whatever is made anew with each call has the screen drawn anew. */
export interface ScreenOptions {
  /** Browsers show it as the title of the page. */
  title?: string;
  header?: (given: HeaderProps) => ReactNode;
  background?: string;
  /** Without it a screen comes and goes at once also on iPhones, where others slide. */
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

/** Around every screen: an error stays in it, and while it is covered nothing in it can take the focus, nor costs time. */
export function ScreenFrame({ header, background, children }: Props) {
  const { canGoBack, goBack, getState, addListener } = useNavigation();
  const isFocused = useIsFocused();
  useReturn((useRoute().params as ReturnParams | undefined)?.onReturn);
  const view = useRef<View>(null);
  // A tab is only made when it is shown.
  const [wasSeen, setSeen] = useState(() => isFocused || getState()?.type === "tab");
  if (isFocused && !wasSeen) setSeen(true);
  // An iPhone's finger lets it be seen before it is in front.
  useEffect(() => addListener("transitionStart" as never, () => setSeen(true)), []);

  // Before a field of the next screen has it opened for itself.
  useLayoutEffect(() => {
    if (!isFocused) keyboard.hide();
  }, [isFocused]);

  // Nothing in it can take the focus while another screen is in front, nor the press that has brought it there.
  useEffect(() => {
    if (isFocused) restPresses(view.current);
    else if (view.current) return focus.cover(view.current);
  }, [isFocused]);

  // What a notice leaves below the screen that it opens. Browsers at times draw nothing over a screen that began covered.
  if (!wasSeen) return null;

  return (
    <View
      ref={view}
      // Else Android takes out whatever it holds, navigators too, and puts it back, whenever it is covered.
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

/** Leads back where the screen's own header isn't there. */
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
  // Browsers then neither style nor draw anew what it holds, and keep its layout and places.
  covered: { contentVisibility: "hidden" } as unknown as ViewStyle,
  // Its shadow lies over the screen.
  header: { zIndex: 1 },
  content: { flex: 1 },
  bareHeader: { flexDirection: "row", backgroundColor: colors.screenBackground },
});
