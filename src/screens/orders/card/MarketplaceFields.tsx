import { StyleSheet, View } from "react-native";
import { callPhone, writeMail } from "@/core/contacts";
import { navigate } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { customStatusesSelector, salesChannelByIdSelector } from "@/data/dictionarySelectors";
import { ordersStatusParams } from "@/data/orders/marketplaceStatuses";
import type { Order } from "@/data/orders/order";
import { isDeclinedStatus, statuses, statusesColors } from "@/data/orders/orderStatuses";
import { readablePhone } from "@/kit/fields/inputMasks";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RfStyledInput } from "@/kit/record/rfInputsIndex";
import { SalesChannelsThumb, Status } from "@/kit/sharedComponentsIndex";
import { openMaps } from "@/kit/sheets/openMaps";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { personName } from "@/texts/personName";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ResponsibleChoice } from "./OrderFields";

/** The values of a marketplace order that can be changed in the app. */
export type MarketplaceValues = Pick<Order, "comment" | "responsible_user_id"> & { custom_status_permalink?: string };

interface MarketplaceFieldsProps {
  order: Order;
  mayEdit: boolean;
  /** Lists leave out the comment. */
  isWhole: boolean;
  /** Saves a choice at once. */
  choose: (choice: Partial<MarketplaceValues>) => void;
}

/** Status, manager and comment of a marketplace order, and the buyer if the store delivers it itself. */
export function MarketplaceFields({ order, mayEdit, isWhole, choose }: MarketplaceFieldsProps) {
  const { external_service, sales_channel_id, fulfillment_strategy } = order;
  const channel = useTypeSelector((state) =>
    sales_channel_id ? salesChannelByIdSelector(state, sales_channel_id) : undefined,
  );

  return (
    <FieldsCard>
      <View style={styles.top}>
        <View style={styles.line}>
          <OwnStatus order={order} choose={mayEdit ? choose : undefined} />
          <MarketplaceStatus order={order} />
        </View>
        {external_service && (
          <View style={styles.line}>
            <SalesChannelsThumb keys={[external_service]} />
            <CustomText type="caption1" style={styles.channel}>
              {channel?.title}
            </CustomText>
          </View>
        )}
      </View>
      <ResponsibleChoice mayEdit={mayEdit} choose={choose} />
      <RfStyledInput
        name="comment"
        label={strings.comment}
        value={isWhole || order.comment ? undefined : "…"}
        multiline
        fastEditable={mayEdit && isWhole}
      />
      {fulfillment_strategy === "dbs" && <Buyer order={order} />}
    </FieldsCard>
  );
}

/** The order's status in the store. A chosen one is shown after it is saved. */
function OwnStatus({ order, choose }: Pick<MarketplaceFieldsProps, "order"> & Partial<MarketplaceFieldsProps>) {
  const own = useTypeSelector(customStatusesSelector);
  const permalink = order.custom_status?.permalink ?? "";
  const shown = own.find((one) => one.permalink === permalink);
  const text = shown?.title ?? statuses[permalink];
  if (!text) return null;

  const options = own.map((status) => ({
    id: status.permalink,
    title: status.title,
    description: isDeclinedStatus(status) ? strings.supplies.notChange : undefined,
  }));
  const change = ({ id }: { id: string }) => {
    if (id === permalink) return;
    trackEvent("marketplace_order_status_change");
    choose?.({ custom_status_permalink: id });
  };
  return (
    <Status
      text={text}
      backgroundColor={shown?.color ?? statusesColors[permalink] ?? colors.gray_2}
      options={options}
      selected={options.find(({ id }) => id === permalink)}
      onChange={choose && change}
    />
  );
}

function MarketplaceStatus({ order: { external_status, sales_channel_id } }: { order: Order }) {
  const dispatch = useAppDispatch();
  if (!external_status?.title) return null;
  const look = ordersStatusParams[external_status.permalink] ?? ordersStatusParams.default;
  return (
    <Status
      text={external_status.title}
      {...look}
      tooltip={{
        title: strings.supplies.marketplaceStatus,
        text: strings.supplies.goToStatuses(sales_channel_id ?? ""),
        color: look.textColor,
        onLinkPress: (path) => dispatch(openBackOfficePath(path)),
      }}
    />
  );
}

/** The buyer's contacts, which only the marketplace can change. */
function Buyer({ order: { client, shipping_address } }: { order: Order }) {
  const { phone, address_for_gis: address } = shipping_address ?? {};
  const email = client?.email;
  const id = client?.id;

  return (
    <>
      <Contact
        name="client_name"
        label={strings.name}
        value={shipping_address && personName(shipping_address)}
        icon="user"
        onPress={id ? () => navigate("ClientPreview", { clientId: id }) : undefined}
      />
      <Contact
        name="client_phone"
        label={strings.phone}
        value={phone && readablePhone(phone)}
        icon="phone"
        onPress={phone ? () => callPhone(phone) : undefined}
      />
      <Contact
        name="client_email"
        label={strings.email}
        value={email}
        icon="cat-contacts"
        onPress={email ? () => writeMail(email) : undefined}
      />
      <Contact
        name="client_address"
        label={strings.address}
        value={address}
        icon="map-pin"
        onPress={address ? () => openMaps(address) : undefined}
      />
    </>
  );
}

interface ContactProps {
  name: string;
  label: string;
  value?: string | null;
  icon: Parameters<typeof TarveloIcon>[0]["name"];
  onPress?: () => void;
}

const Contact = ({ name, label, value, icon, onPress }: ContactProps) => (
  <RfStyledInput
    name={name}
    label={label}
    value={value || "-"}
    rightComponent={
      <NativeTouchable
        onPress={onPress}
        disabled={!onPress}
        accessibilityLabel={spokenName(label, value ?? undefined)}
        style={styles.contact}
      >
        <TarveloIcon name={icon} size={24} color={onPress ? colors.primary : colors.gray_3} />
      </NativeTouchable>
    }
  />
);

const styles = StyleSheet.create({
  top: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  channel: { flexShrink: 1 },
  contact: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
