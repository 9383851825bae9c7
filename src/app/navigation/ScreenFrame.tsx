import { useIsFocused, useNavigation } from "@react-navigation/native";
import type { StackHeaderProps } from "@react-navigation/stack";
import { type ComponentType, type ReactElement, type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { restPresses } from "@/core/restPresses";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { Covered } from "@/kit/lists/useWhileSeen";
import { ErrorBoundary } from "@/kit/overlays/ErrorBoundary";
import { FailedScreen } from "@/kit/overlays/FailedScreen";
import { focus } from "@/platform/focus";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";

/** Around every screen: an error stays in it, and while it is covered nothing in it can take the focus, nor costs time. */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const { canGoBack, goBack } = useNavigation();
  const isFocused = useIsFocused();
  const view = useCovering(isFocused);
  return (
    <View ref={view} style={[styles.screen, !isFocused && styles.covered]}>
      <ErrorBoundary fallback={(again) => <FailedScreen again={again} back={canGoBack() ? goBack : undefined} />}>
        <Covered value={!isFocused}>{children}</Covered>
      </ErrorBoundary>
    </View>
  );
}

export const frameScreen = ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>;

/** The same around a header. Those of one's own need it too: `options: { header: framed(OrderTitle) }`. */
export const framed =
  <Props extends object>(Header: ComponentType<Props>) =>
  (props: StackHeaderProps) => (
    <HeaderFrame>
      <Header {...(props as unknown as Props)} />
    </HeaderFrame>
  );

function HeaderFrame({ children }: { children: ReactNode }) {
  const view = useCovering(useIsFocused());
  return (
    <View ref={view}>
      <ErrorBoundary fallback={() => <BareHeader />}>{children}</ErrorBoundary>
    </View>
  );
}

/** For a view that can't take the focus while another screen is in front, nor the press that has brought it there. */
function useCovering(isFocused: boolean) {
  const view = useRef<View>(null);
  useEffect(() => {
    if (isFocused) restPresses(view.current);
    else if (view.current) return focus.cover(view.current);
  }, [isFocused]);
  return view;
}

function BareHeader() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Browsers then neither style nor draw anew what it holds, and keep its layout and places.
  covered: { contentVisibility: "hidden" } as unknown as ViewStyle,
  header: { flexDirection: "row", backgroundColor: colors.screenBackground },
});
