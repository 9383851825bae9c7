import { createContext, type ReactNode, use, useEffect, useId, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { restPresses } from "@/core/restPresses";
import { Toast } from "@/core/toast";
import { focus } from "@/platform/focus";
import { strings } from "@/texts/strings";
import { ErrorBoundary } from "./ErrorBoundary";
import { FailedScreen } from "./FailedScreen";

type Layers = ReadonlyMap<string, ReactNode>;

/** Holds the app and, above its headers and tab bar, whatever stands in an `Overlay`. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<Layers>(new Map());
  const above = [...layers];
  return (
    <LayersContext value={setLayers}>
      <View style={styles.host}>
        <Layer isCovered={above.length > 0}>
          <ErrorBoundary fallback={offerAgain}>{children}</ErrorBoundary>
        </Layer>
        {above.map(([id, layer], place) => (
          <Layer key={id} isOverlay isCovered={place < above.length - 1}>
            {layer}
          </Layer>
        ))}
      </View>
    </LayersContext>
  );
}

interface OverlayProps {
  children: ReactNode;
  /** It is on its way out: presses needn't rest again when it has gone. */
  isClosing?: boolean;
  /** Closes it when it can't be drawn. What must not be left without a word stays, and offers to try again. */
  onFailure: (() => void) | undefined;
}

/** Draws its children above the whole app while it is there. They get the app's contexts, not those of the screen. */
export function Overlay({ children, isClosing = false, onFailure }: OverlayProps) {
  const setLayers = use(LayersContext);
  const id = useId();

  useLayoutEffect(() => {
    focus.leave();
    return () => setLayers((layers) => new Map([...layers].filter(([other]) => other !== id)));
  }, []);
  useLayoutEffect(() => {
    const giveUp = () => {
      Toast.showError(strings.errors.unknownError);
      onFailure?.();
    };
    const layer = (
      <ErrorBoundary onError={onFailure && giveUp} fallback={onFailure ? undefined : offerAgain}>
        {children}
      </ErrorBoundary>
    );
    setLayers((layers) => new Map(layers).set(id, layer));
  }, [children]);

  useLayoutEffect(() => {
    restPresses();
    return isClosing ? undefined : restPresses;
  }, [isClosing]);

  return null;
}

const offerAgain = (again: () => void) => <FailedScreen again={again} />;

const LayersContext = createContext<(change: (layers: Layers) => Layers) => void>(() => {});

interface LayerProps {
  children: ReactNode;
  isOverlay?: boolean;
  isCovered: boolean;
}

/** Only the topmost layer is there for screen readers and the Tab key. */
function Layer({ children, isOverlay = false, isCovered }: LayerProps) {
  const view = useRef<View>(null);

  useEffect(() => {
    if (!isOverlay || !view.current) return;
    focus.enter(view.current);
    return focus.comeBack;
  }, []);

  return (
    <View
      ref={view}
      style={styles.layer}
      // Else Android takes the view out and puts it back, with all that it holds, whenever it is covered.
      collapsable={false}
      aria-hidden={isCovered}
      {...{ inert: isCovered }}
      {...(isOverlay && { role: "dialog", "aria-modal": !isCovered, tabIndex: -1 })}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { flex: 1 },
  layer: StyleSheet.absoluteFill,
});
