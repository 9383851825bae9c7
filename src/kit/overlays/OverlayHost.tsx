import { NavigationContext } from "@react-navigation/native";
import { createContext, type ReactNode, use, useEffect, useId, useLayoutEffect, useRef, useState } from "react";
import { AccessibilityInfo, StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { sheetsLeft } from "@/core/navigation/askToLeave";
import { restPresses } from "@/core/navigation/restPresses";
import { Toast } from "@/core/notices/toast";
import { focus } from "@/platform/focus";
import { strings } from "@/texts/strings";
import { ErrorBoundary } from "./ErrorBoundary";
import { FailedScreen } from "./FailedScreen";

type Layers = ReadonlyMap<string, { name: string; content: ReactNode }>;

/** Renders the app and, above its headers and tab bar, the children of each mounted `Overlay`. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<Layers>(new Map());
  const above = [...layers];
  return (
    <LayersContext value={setLayers}>
      <View style={styles.host}>
        <Layer isCovered={above.length > 0}>
          <ErrorBoundary fallback={offerAgain}>{children}</ErrorBoundary>
        </Layer>
        {above.map(([id, { name, content }], place) => (
          <Layer key={id} overlayName={name} isCovered={place < above.length - 1}>
            {content}
          </Layer>
        ))}
      </View>
    </LayersContext>
  );
}

interface OverlayProps {
  /** What screen readers say when it opens. */
  name: string;
  children: ReactNode;
  /** It is sliding out. Presses are ignored for a moment when that begins, and not again when it unmounts. */
  isClosing?: boolean;
  /**
   * Called when the overlay fails to render, when its screen loses the focus, and after a tap on a notification. An
   * overlay that must not close by itself has none: it stays, and offers to try again.
   */
  close: (() => void) | undefined;
}

/** Renders its children above the whole app while it is mounted. They get the app's contexts, not the screen's. */
export function Overlay({ name, children, isClosing = false, close }: OverlayProps) {
  const setLayers = use(LayersContext);
  const id = useId();
  const navigation = use(NavigationContext);
  const leave = useStableCallback(close);
  useEffect(() => navigation?.addListener("blur", () => leave()), [navigation]);
  useEffect(() => (navigation ? sheetsLeft.on(() => leave()) : undefined), [navigation]);

  useLayoutEffect(() => {
    focus.leave();
    return () => setLayers((layers) => new Map([...layers].filter(([other]) => other !== id)));
  }, []);
  useLayoutEffect(() => {
    const giveUp = () => {
      Toast.showError(strings.errors.unknownError);
      close?.();
    };
    const content = (
      <ErrorBoundary onError={close && giveUp} fallback={close ? undefined : offerAgain}>
        {children}
      </ErrorBoundary>
    );
    setLayers((layers) => new Map(layers).set(id, { name, content }));
  }, [name, children]);

  useLayoutEffect(() => {
    restPresses();
    return isClosing ? undefined : () => restPresses();
  }, [isClosing]);

  return null;
}

const offerAgain = (again: () => void) => <FailedScreen again={again} />;

const LayersContext = createContext<(change: (layers: Layers) => Layers) => void>(() => {});

interface LayerProps {
  children: ReactNode;
  /** Only overlays have one. */
  overlayName?: string;
  isCovered: boolean;
}

/** Screen readers and the Tab key reach only the topmost layer. */
function Layer({ children, overlayName, isCovered }: LayerProps) {
  const view = useRef<View>(null);

  useEffect(() => {
    if (overlayName === undefined || !view.current) return;
    focus.enter(view.current);
    // Phones read out the focused element, but not the name of the dialog around it.
    AccessibilityInfo.announceForAccessibility(overlayName);
    return focus.comeBack;
  }, []);

  return (
    <View
      ref={view}
      style={styles.layer}
      // Else React Native flattens the view on Android while it isn't covered, and moves all its children each time.
      collapsable={false}
      aria-hidden={isCovered}
      {...{ inert: isCovered }}
      {...(overlayName !== undefined && {
        role: "dialog",
        "aria-label": overlayName,
        "aria-modal": !isCovered,
        tabIndex: -1,
      })}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { flex: 1 },
  layer: StyleSheet.absoluteFill,
});
