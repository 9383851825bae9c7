import { useEffect, useRef, useState } from "react";
import { Dimensions, type LayoutRectangle, ScrollView, StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import type { OrderWidget } from "@/data/orders/orderDocuments";
import { NoRows } from "@/kit/lists/PagedList";
import { CollapsibleBlock } from "@/kit/rows/CollapsibleBlock";
import { ActivityIndicatorCustom, CardNB, CustomText } from "@/kit/uiKitIndex";
import { WebView } from "@/platform/webView";
import { strings } from "@/texts/strings";
import { followInWidget } from "./widgetPages";

declare module "@/core/navigation" {
  interface Routes {
    Widgets: { title: string; widgets: OrderWidget[] };
  }
}

const largestHeight = Dimensions.get("screen").height * 0.65;

/** The order's widgets: pages of integrations. While one is open, it gets all gestures. */
export function WidgetsScreen({ route }: ScreenProps<"Widgets">) {
  const { widgets = [] } = route.params;
  const [openPlace, setOpenPlace] = useState<number>();
  const scroll = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  const roomHeight = useRef(0);

  useEffect(() => {
    if (openPlace === undefined) return;
    const centre = () => {
      const place = places.current[openPlace];
      if (place) scroll.current?.scrollTo({ y: Math.max(0, place.y - (roomHeight.current - place.height) / 2) });
    };
    // Until the opening animation has ended.
    const timer = setTimeout(centre, 300);
    return () => clearTimeout(timer);
  }, [openPlace]);

  return (
    <ScrollView
      ref={scroll}
      scrollEnabled={openPlace === undefined}
      onLayout={({ nativeEvent }) => {
        roomHeight.current = nativeEvent.layout.height;
      }}
    >
      {widgets.map((widget, index) => (
        <CardNB
          // biome-ignore lint/suspicious/noArrayIndexKey: widgets have no ids, and their list never changes
          key={index}
          onLayout={({ nativeEvent }) => {
            places.current[index] = nativeEvent.layout;
          }}
        >
          <CollapsibleBlock
            title={`${widget.title}:`}
            type="body-medium"
            isOpen={openPlace === index}
            onToggle={() => setOpenPlace(openPlace === index ? undefined : index)}
          >
            <Widget {...widget} />
          </CollapsibleBlock>
        </CardNB>
      ))}
    </ScrollView>
  );
}

function Widget({ title, url, height, support_mobile_app }: OrderWidget) {
  const [isLoading, setLoading] = useState(true);
  const [isFailed, setFailed] = useState(false);
  const repeat = () => {
    setFailed(false);
    setLoading(true);
  };

  if (!support_mobile_app)
    return <CustomText style={styles.unsupported}>{strings.errors.widgetSupportError}</CustomText>;
  if (isFailed) return <NoRows list={{ failure: "offline", refreshing: false, refresh: repeat }} empty={{}} />;
  return (
    <View style={{ height: Math.min(height ?? largestHeight, largestHeight) }}>
      <WebView
        source={{ uri: url }}
        title={title}
        follow={followInWidget}
        onLoadEnd={() => setLoading(false)}
        onError={() => setFailed(true)}
        style={styles.page}
      />
      <ActivityIndicatorCustom fetching={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({
  unsupported: { padding: 16, textAlign: "center" },
  page: { flex: 1 },
});
