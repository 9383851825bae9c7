import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useReconnection } from "@/core/hooks/useReconnection";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useNoSwipeBack } from "@/core/navigation/useNoSwipeBack";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { Order } from "@/data/orders/order";
import { supplyOrdersSelector } from "@/data/orders/orders";
import {
  approveSupply,
  attachOrders,
  cancelOrders,
  createSupplyAct,
  type Supply,
  stepSelector,
  supplyRecord,
  takeSupplyStep,
} from "@/data/supplies/supplies";
import { SupplyStatuses } from "@/data/supplies/supplyStatuses";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { BottomStickyButton, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { useLineProducts } from "../orders/lines/useLineProducts";
import { ProductsSheet } from "./ProductsSheet";
import { StepSheet } from "./StepSheet";
import { SupplyDetails } from "./SupplyDetails";
import { SupplyOrderRow } from "./SupplyOrderRow";
import { SupplyOrders } from "./SupplyOrders";
import { SupplyProgress } from "./SupplyProgress";
import { SupplyStep } from "./SupplyStep";
import { isWildberries, leftOrders, type NextStep, nextStep, supplyTitle } from "./supplyState";
import { useSupplyDocuments } from "./useSupplyDocuments";

declare module "@/core/navigation" {
  interface Routes {
    Supply: { id: Supply["id"]; title?: string };
  }
}

/** A supply with its orders and documents, and the next step to take with it. */
export function SupplyScreen({ navigation, route }: ScreenProps<"Supply">) {
  // In a notification the id is a string.
  const id = Number(route.params.id);
  const dispatch = useAppDispatch();
  const load = useRecord(supplyRecord, id);
  useNoSwipeBack();
  useHeaderParams(navigation, { title: load.record ? supplyTitle(load.record) : route.params.title });
  useEffect(() => {
    dispatch(removeDisplayedNotifications({ supply_id: id }));
  }, [id]);

  if (!load.record) return <NoRecord load={load} />;
  return <SupplyCard navigation={navigation} supply={load.record} load={load} />;
}

interface SupplyCardProps extends Pick<ScreenProps<"Supply">, "navigation"> {
  supply: Supply;
  load: ReturnType<typeof useRecord<Supply, Supply["id"]>>;
}

function SupplyCard({ navigation, supply, load }: SupplyCardProps) {
  const dispatch = useAppDispatch();
  const { id } = supply;
  const orders = useTypeSelector((state) => supplyOrdersSelector(state, id));
  const step = useTypeSelector((state) => stepSelector(state, id));
  const isOffline = useTypeSelector(({ supplies }) => supplies.stale[id] === "offline");
  useReconnection(isOffline, load.refreshQuietly, load.isLoading);
  const lines = orders.flatMap(({ order_lines = [] }) => order_lines);
  const products = useLineProducts(lines, load);
  const left = leftOrders(orders).map((order) => order.id);
  const documents = useSupplyDocuments(navigation, supply, left);
  const stepSheet = useRef<SheetHandle<NextStep>>(null);
  const productsSheet = useRef<SheetHandle<Order>>(null);
  // A cached supply may lack an order that a colleague has added.
  const isReady = load.isFresh && !step;
  const mayFetch = isReady && !documents.isFetching;
  const isOpen = isWildberries(supply) && supply.status === SupplyStatuses.NEW;
  const next = nextStep(supply, orders);
  useToastsAtTop();

  const take = (
    request: CompoundAction<Promise<unknown>>,
    event: string,
    step?: Parameters<typeof takeSupplyStep>[2],
  ) =>
    dispatch(takeSupplyStep(id, request, step)).then((isTaken) => {
      if (!isTaken) return;
      trackEvent(event);
      Toast.showNormal(strings.texts.successDone);
    }, ignoreRefusal);

  const makeAct = () => take(createSupplyAct(id), "ozon_create_act");
  const approve = () =>
    take(
      approveSupply({ supply_id: id, order_ids: left }),
      isWildberries(supply) ? "wb_supply_approve" : "ozon_supply_approve",
    );
  /** Does nothing if a colleague has taken the step while the sheet was open. */
  const confirm = (confirmed: NextStep) => confirmed === next && (confirmed === "act" ? makeAct() : approve());
  const add = ({ id: orderId }: Order) =>
    take(attachOrders({ supply_id: id, order_ids: [orderId] }), "attach_wb_order", { pause: 0, joining: [orderId] });
  const cancel = (order: Order) =>
    alert(strings.supplies.cancelOrder, strings.supplies.cancelOrderWarning, [
      { text: strings.buttons.notCancel, style: "cancel" },
      {
        text: strings.buttons.cancel,
        style: "destructive",
        onPress: () => {
          // Not if a notification has opened another screen while the dialog was open.
          if (navigation.isFocused()) take(cancelOrders({ supply_id: id, order_ids: [order.id] }), "cancel_wb_order");
        },
      },
    ]);

  return (
    <View style={styles.screen}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={load.refreshing || documents.isFetching || step === "running"}
            onRefresh={load.refresh}
          />
        }
      >
        {load.failure && step !== "stale" && <LoadFailure failure={load.failure} repeat={load.refresh} />}
        {!next && (
          <SupplyProgress
            supply={supply}
            disabled={!mayFetch}
            isRunning={step === "running"}
            onRepeat={makeAct}
            onDownload={documents.openOwn}
          />
        )}
        <SupplyDetails supply={supply} disabled={!mayFetch || left.length === 0} onDocuments={documents.offer} />
        <SupplyOrders
          orders={orders}
          target={isOpen ? { supply_id: id } : undefined}
          onAdd={add}
          disabled={!isReady}
          emptyText={load.isWhole ? strings.supplies.noOrders : undefined}
          renderItem={(order) => (
            <SupplyOrderRow
              key={order.id}
              order={order}
              products={products.products}
              onPress={() => navigation.push("Order", { id: order.id, number: order.number, date: order.created_at })}
              onProducts={() => productsSheet.current?.show(order)}
              onMenu={mayFetch ? () => documents.offerOf(order, isOpen ? () => cancel(order) : undefined) : undefined}
            />
          )}
        />
      </ScrollView>
      {step === "stale" ? (
        <BottomStickyButton
          description={strings.dashboard.dataFailed}
          buttonText={strings.refresh}
          onPress={load.refresh}
          fetching={load.refreshing}
        />
      ) : (
        next &&
        load.isWhole && (
          <SupplyStep
            supply={supply}
            orders={orders}
            next={next}
            isReady={isReady}
            onPress={() => stepSheet.current?.show(next)}
          />
        )
      )}
      <ProductsSheet ref={productsSheet} {...products} contentContainerStyle={{ paddingHorizontal: 0 }} />
      <StepSheet
        ref={stepSheet}
        isForWildberries={isWildberries(supply)}
        isReady={isReady}
        onConfirm={confirm}
        onLabels={mayFetch ? () => documents.offer("labels") : undefined}
      />
    </View>
  );
}

/** Failed requests have already shown a toast; other errors are bugs. */
function ignoreRefusal(failure: unknown) {
  if (failure instanceof Error) throw failure;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingVertical: 12 },
});
