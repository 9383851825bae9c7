import { useLayoutEffect } from "react";
import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { isInStep } from "@/core/work";
import { customStatusesSelector } from "@/data/dictionarySelectors";
import type { Order } from "@/data/orders/order";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { isDeclinedStatus } from "@/data/orders/orderStatuses";
import { updateOrder } from "@/data/orders/orders";
import { getProductsLabels } from "@/data/supplies/supplies";
import { RowsNearby } from "@/kit/forms/RowsNearby";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { RecordForm } from "@/kit/record/RecordForm";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { CardNB, CustomText, Toast } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";
import { DownloadButton } from "../documents/DownloadButton";
import { useDocument } from "../documents/useDocument";
import { LINE_HEIGHT, OrderLineRow } from "../lines/OrderLineRow";
import { useLineProducts } from "../lines/useLineProducts";
import { MarketplaceFields, type MarketplaceValues } from "./MarketplaceFields";
import { OrderTasks } from "./OrderBeside";
import type { OrderCardProps } from "./OrderCard";
import { OrderHistory } from "./OrderPast";
import { getOrderErrors } from "./orderForm";

const { supplies, buttons } = strings;

/** The card of a marketplace order. Most of it can only be read. */
export function MarketplaceOrder({ navigation, order, isShown, onTyping, load }: OrderCardProps) {
  const dispatch = useAppDispatch();
  const { id, comment, custom_status, responsible_user_id, fulfillment_orders_supply_id: supply_id } = order;
  const { accessInfoEdit } = useTypeSelector((state) => orderRightsSelector(state, order));
  const [isFetching, openDocument] = useDocument(navigation);

  const form = useRecordForm<MarketplaceValues, Order>(
    { comment, responsible_user_id, custom_status_permalink: custom_status?.permalink },
    { send: (data) => dispatch(updateOrder({ id, data })), formatErrors: getOrderErrors },
  );
  const isTyping = form.openFields.length > 0;
  useLayoutEffect(() => onTyping(isTyping), [isShown, isTyping]);

  return (
    <RecordForm
      form={form}
      refreshControl={
        <RefreshControl refreshing={load.refreshing || isFetching || form.isSavingChoice} onRefresh={load.refresh} />
      }
    >
      {load.failure && <LoadFailure failure={load.failure} repeat={load.refresh} />}
      {/* Most lists say already whether there is a supply. */}
      {(load.isWhole || supply_id !== undefined) && <SupplyNotice order={order} />}
      <OrderTasks order={order} load={load} isShown={isShown} />
      <MarketplaceFields order={order} mayEdit={accessInfoEdit} isWhole={load.isWhole} choose={form.saveNow} />
      {isShown && (load.isWhole || order.order_lines) && (
        <>
          <Lines
            order={order}
            load={load}
            onLabels={
              supply_id && !isFetching
                ? () => openDocument(strings.products, getProductsLabels({ supply_id, order_ids: [id] }))
                : undefined
            }
          />
          <OrderHistory order={order} />
        </>
      )}
    </RecordForm>
  );
}

/** Says whether the order is in a supply, with a link to it or to the choice of one. */
function SupplyNotice({ order }: { order: Order }) {
  const { id, external_service, sales_channel_id, delivery_date, fulfillment_orders_supply_id: supplyId } = order;
  const status = useTypeSelector(customStatusesSelector).find(
    ({ permalink }) => permalink === order.custom_status?.permalink,
  );
  const isJoining = useTypeSelector((state) => isInStep(state, `orders/${id}`));
  if (!supplyId && isDeclinedStatus(status)) return null;

  const follow = (go: () => void) => () => {
    trackEvent("to_supply_from_marketplace_order");
    go();
  };
  const inSupply = () => ({
    title: supplies.orderInSupply,
    text: supplies.needsDelivery(delivery_date && formatToDate(delivery_date)),
    actions: [
      { title: buttons.inSupply, inAppNavigate: follow(() => supplyId && navigate("Supply", { id: supplyId })) },
    ],
  });
  const toBeAdded = () => ({
    title: supplies.wb.addToSupply,
    text: supplies.wb.processOrders,
    actions: [
      {
        title: buttons.add,
        inAppNavigate: follow(
          () => sales_channel_id && navigate("SuppliesInOrder", { salesChannelId: sales_channel_id, orderId: id }),
        ),
      },
    ],
  });
  const awaited = () => ({ title: supplies.ozon.addOrderSoon, text: supplies.ozon.receiveResponse });

  const isAddedHere = external_service === "wildberries" && !isJoining;
  const notice = supplyId ? inSupply() : isAddedHere ? toBeAdded() : awaited();
  return (
    <View style={styles.notice}>
      <NotificationRow item={{ type: "info", ...notice }} />
    </View>
  );
}

/** The order's lines, with their weight and total. */
function Lines({ order, load, onLabels }: Pick<OrderCardProps, "order" | "load"> & { onLabels?: () => void }) {
  const { order_lines: lines = noLines, currency_code = "RUR", total_price, external_service } = order;
  const { products, isRemoved } = useLineProducts(lines, load);
  const weight = lines.reduce((sum, line) => sum + Number(line.weight ?? 0) * line.quantity, 0);

  return (
    <CardNB>
      {external_service === "wildberries" && (
        <View style={styles.labels}>
          <DownloadButton text={supplies.downloadQr} disabled={!onLabels} onPress={onLabels} />
        </View>
      )}
      <RowsNearby
        rows={lines}
        rowHeight={LINE_HEIGHT}
        renderRow={(line, index) => (
          <OrderLineRow
            key={line.id}
            item={line}
            index={index}
            products={products}
            currencyCode={currency_code}
            onLineClick={(pressed, product) => {
              if (product) navigate("ProductInOrder", { id: product.id, title: product.title, cachedProduct: product });
              else if (isRemoved(pressed)) Toast.showNormal(supplies.noAdditionalInfo);
            }}
          />
        )}
      />
      <View style={styles.sums}>
        <Sum title={strings.weight} value={weight.toFixed(2)} />
        <Sum title={strings.total} value={`${total_price ?? 0} ${getSymbol(currency_code)}`} />
      </View>
    </CardNB>
  );
}

const noLines: [] = [];

const Sum = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.sum}>
    <CustomText type="body-medium">{`${title}:`}</CustomText>
    <CustomText type="body-medium">{value}</CustomText>
  </View>
);

const styles = StyleSheet.create({
  notice: { paddingHorizontal: 16 },
  labels: { padding: 16 },
  sums: { gap: 8, padding: 16 },
  sum: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
});
