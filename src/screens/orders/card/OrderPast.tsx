import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import type { Order } from "@/data/orders/order";
import { CollapsibleBlock } from "@/kit/rows/CollapsibleBlock";
import { CardNB, CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** The history of an order's changes. */
export const OrderHistory = ({ order: { order_changes } }: { order: Order }) =>
  order_changes && (
    <CardNB>
      <CollapsibleBlock title={strings.orderHistory}>
        {order_changes.map(({ id, created_at, full_description }) => (
          <Entry key={id} title={dayjs(created_at).format("DD.MM.YYYY HH:mm")} lines={[`${full_description}.`]} />
        ))}
      </CollapsibleBlock>
    </CardNB>
  );

/** The sites that led the buyer to the store on the first visit and on the last one before the order. */
export const OrderSources = ({ order: { first_source, first_referer, source, referer } }: { order: Order }) => (
  <CardNB>
    <CollapsibleBlock title={strings.trafficSource}>
      <Entry title={`${strings.firstTransition}:`} lines={[first_source, first_referer]} />
      <Entry title={`${strings.lastTransition}:`} lines={[source, referer]} />
    </CollapsibleBlock>
  </CardNB>
);

const Entry = ({ title, lines }: { title: string; lines: (string | null | undefined)[] }) => (
  <View style={styles.entry}>
    <CustomText type="caption1" color="secondaryText">
      {title}
    </CustomText>
    <CustomText>{lines.filter(Boolean).join("\n")}</CustomText>
  </View>
);

const styles = StyleSheet.create({ entry: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 } });
