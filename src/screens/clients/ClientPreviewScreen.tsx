/*
 * Shows a client for reading and leads on to editing, calling, mail, maps and orders. The client's
 * record, tags and latest orders are loaded separately, each with its own failure and repeat.
 * Without a record NoRecord takes the whole screen; once there is one, it stays visible and a
 * failed part shows its message in place. While the record itself has a failure, the messages of
 * the tags and the orders are held back.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { callPhone, writeMail } from "@/core/contacts";
import { type ScreenProps, visit } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { clientRecord } from "@/data/clients/clients";
import { getCurrentClientTags } from "@/data/clients/clientTags";
import type { Order } from "@/data/orders/order";
import { clientOrdersSelector, getClientOrders } from "@/data/orders/orders";
import { readablePhone } from "@/kit/fields/inputMasks";
import type { EditParams } from "@/kit/header/EditButton";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { NoRecord } from "@/kit/record/NoRecord";
import { useBeside, useRecord } from "@/kit/record/useRecord";
import { openMaps } from "@/kit/sheets/openMaps";
import { ActivityIndicatorCustom, CardNB, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { personName } from "@/texts/personName";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { OrderRow } from "../orders/OrderRow";
import { ClientSummary } from "./ClientSummary";
import { ClientTagsCard } from "./ClientTagsCard";

declare module "@/core/navigation" {
  interface Routes {
    /**
     * `fromChat` changes only the way in which an order is opened from here.
     */
    ClientPreview: EditParams & { clientId: Client["id"]; fromChat?: boolean };
  }
}

/** A client's contacts, tags, totals and latest orders. */
export function ClientPreviewScreen({ navigation, route }: ScreenProps<"ClientPreview">) {
  const { clientId = 0, fromChat } = route.params;
  const load = useRecord(clientRecord, clientId);
  // Only the state of this request is used here. ClientTagsCard gets no tags from it, just the
  // client's id.
  const tags = useBeside(load, () => getCurrentClientTags(clientId), clientId);
  const lastOrders = useBeside(load, () => getClientOrders(clientId), clientId);
  // The rows come from the store, while `lastOrders` tells whether they have been loaded for this
  // screen. Orders that the store already holds are not shown before that.
  const orders = useTypeSelector((state) => clientOrdersSelector(state, clientId));

  useHeaderParams(navigation, {
    onEditButtonPress: () => navigation.navigate("Client", { clientId, editMode: true }),
  });

  // The order's number and date go along with its id. From a chat the order opens in the stack of
  // orders; otherwise it is pushed here with `noClient`, as the user has just come from the
  // client.
  const openOrder = ({ id, number, created_at: date }: Order) => {
    const params = { id, number, date };
    if (fromChat) visit("OrdersStack", { screen: "Order", params });
    else navigation.push("Order", { ...params, noClient: true });
  };

  // This early return has to stay below all hooks, because React needs the same hooks in each
  // render.
  const client = load.record;
  if (!client) return <NoRecord load={load} />;

  // The indicator runs only while an incomplete record is being refreshed; a whole one is
  // refreshed without it. Tags and orders show a failure only if they have no earlier answer, so a
  // failed repeat does not replace content that is already there. A client without orders gets no
  // heading for them.
  return (
    <View style={styles.screen}>
      <ActivityIndicatorCustom fetching={load.refreshing && !load.isWhole} />
      <ScrollView contentContainerStyle={styles.content}>
        {load.failure && <LoadFailure failure={load.failure} repeat={load.refresh} />}
        <Contacts client={client} />
        {tags.failure && !tags.answer ? (
          !load.failure && <LoadFailure failure={tags.failure} repeat={tags.refresh} />
        ) : (
          <ClientTagsCard clientId={clientId} />
        )}
        <ClientSummary client={client} />
        {lastOrders.answer && orders.length > 0 && (
          <>
            <CustomText type="h4" accessibilityRole="header" style={styles.title}>
              {strings.clientOrders}
            </CustomText>
            {orders.map((order) => (
              <OrderRow key={order.id} item={order} onPress={openOrder} />
            ))}
          </>
        )}
        {!load.failure && lastOrders.failure && !lastOrders.answer && (
          <LoadFailure failure={lastOrders.failure} repeat={lastOrders.refresh} />
        )}
      </ScrollView>
    </View>
  );
}

/**
 * Leaves out the rows for a missing phone, mail or address. A missing name is replaced by a
 * request to enter one, in the danger colour.
 */
function Contacts({ client }: { client: Client }) {
  const { phone, email, default_address: address } = client;
  const name = personName(client);

  // The `!!` matters: an empty phone or mail would otherwise be rendered as a bare string, which
  // React Native does not allow outside a text element. An address without text still gets its
  // row, with a note that the information is lacking.
  return (
    <CardNB style={styles.card}>
      <CustomText
        type="h3"
        numberOfLines={2}
        color={name ? "text" : "danger"}
        accessibilityRole="header"
        style={styles.name}
      >
        {name || strings.texts.enterClientName}
      </CustomText>
      {!!phone && (
        <Contact icon="phone" label={strings.phone} text={readablePhone(phone)} onPress={() => callPhone(phone)} />
      )}
      {!!email && <Contact icon="cat-forms" label={strings.mail} text={email} onPress={() => writeMail(email)} />}
      {address && (
        <Contact
          icon="map-pin"
          label={strings.address}
          text={address.address_for_gis || strings.lackOfInformation}
          onPress={() => openMaps(address.address_for_gis)}
        />
      )}
    </CardNB>
  );
}

/**
 * The label is only spoken; on the screen the icon alone tells what kind of contact it is.
 */
interface ContactProps {
  icon: "phone" | "cat-forms" | "map-pin";
  label: string;
  text?: string | null;
  onPress: () => void;
}

/**
 * The text takes the width that the icon leaves, and with `minWidth: 0` a long mail address can
 * shrink into it instead of pushing past the edge.
 */
const Contact = ({ icon, label, text, onPress }: ContactProps): ReactNode => (
  <NativeTouchable onPress={onPress} accessibilityLabel={spokenName(label, text)} style={styles.contact}>
    <TarveloIcon name={icon} size={24} color={colors.icon} />
    <CustomText color="buttonText" style={styles.text}>
      {text}
    </CustomText>
  </NativeTouchable>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  card: { marginTop: 0, borderTopWidth: 0 },
  // A margin, since the top of the third line, which is cut off, would be visible inside a padding.
  name: { margin: 16 },
  contact: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  text: { flex: 1, minWidth: 0 },
  title: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 12 },
});
