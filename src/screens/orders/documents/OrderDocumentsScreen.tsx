import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { parseHtml } from "@/core/requests/serverErrors";
import { useAppDispatch } from "@/core/state";
import type { Order } from "@/data/orders/order";
import { getOrderDocumentPdf, getOrderForPrintUrl, type OrderDocument } from "@/data/orders/orderDocuments";
import { FooterActivityIndicatorCustom } from "@/kit/sharedComponentsIndex";
import { CardNB, CustomText, NativeTouchable, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

declare module "@/core/navigation" {
  interface Routes {
    Documents: {
      orderId: Order["id"];
      orderDocuments: OrderDocument[];
      mainHost?: string;
      mainHostProtocol?: string;
    };
  }
}

/** A row of the list. */
interface Paper {
  title: string;
  /** Undefined for the order's standard print form. */
  url?: string;
  withoutStamps?: boolean;
  stamp?: string;
}

/** The list of an order's documents. */
export function OrderDocumentsScreen({ navigation, route }: ScreenProps<"Documents">) {
  const dispatch = useAppDispatch();
  const { orderId, orderDocuments = [] } = route.params;
  const [fetching, runOnce] = useRunOnce();
  const pressed = useRef<string>(undefined);

  const open = async ({ title, url, withoutStamps }: Paper, name: string) => {
    const { url: source, error } = await dispatch(
      url
        ? getOrderDocumentPdf({ url: url.slice("/admin/".length), withoutStamps })
        : getOrderForPrintUrl(orderId ?? 0),
    );
    // The user may have left the screen or pressed another document meanwhile.
    if (!navigation.isFocused() || pressed.current !== name) return;
    if (error || !source) Toast.showError((typeof error === "string" && parseHtml(error)) || strings.ticketFailure);
    else navigation.navigate("Document", { title, source });
  };

  return (
    <ScrollView>
      <CardNB style={styles.card}>
        {papersOf(orderDocuments).map((paper, index) => {
          const name = paper.title + (paper.stamp ? `(${paper.stamp})` : "");
          return (
            <NativeTouchable
              key={`${name} ${paper.url}`}
              onPress={() => {
                pressed.current = name;
                runOnce(() => open(paper, name), name);
              }}
              style={[styles.row, index > 0 && styles.line]}
            >
              <CustomText style={styles.title}>{name}</CustomText>
            </NativeTouchable>
          );
        })}
      </CardNB>
      <FooterActivityIndicatorCustom fetching={fetching} />
    </ScrollView>
  );
}

function papersOf(documents: readonly OrderDocument[]): Paper[] {
  const papers = documents.flatMap(({ title, url, params }): Paper[] => {
    if (!title || !params) return [];
    if (!params.includes("without_stamps")) return [{ title, url }];
    return [
      { title, url, stamp: strings.withStamp },
      { title, url, stamp: strings.noStamp, withoutStamps: true },
    ];
  });
  return [{ title: strings.printOrder }, ...papers];
}

const styles = StyleSheet.create({
  card: { marginTop: 16 },
  row: { minHeight: 48, justifyContent: "center", paddingHorizontal: 16, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderColor: colors.border },
  title: { textAlign: "center" },
});
