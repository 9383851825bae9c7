import dayjs from "dayjs";
import { StyleSheet } from "react-native";
import type { HeaderProps, Routes } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { orderRecord } from "@/data/orders/orders";
import { CardHeader } from "@/kit/header/CardHeader";
import { EditButton } from "@/kit/header/EditButton";
import { strings } from "@/texts/strings";
import { useOrderMenu } from "./useOrderMenu";

/** The header of an order's card: number, date, menu and the button for edit mode. */
export function OrderHeader({ navigation, route }: HeaderProps<Routes["Order"]>) {
  const order = useTypeSelector((state) => orderRecord.select(state, Number(route.params.id)));
  const { accessInfoEdit } = useTypeSelector((state) => orderRightsSelector(state, order));
  const [options, isBusy] = useOrderMenu({ navigation, route }, order);
  const { number, created_at: date } = order ?? { number: route.params.number, created_at: route.params.date };

  return (
    <CardHeader
      title={number ? `#${number}` : route.params.isLost ? strings.order : strings.loading}
      description={date && dayjs(date).format("DD.MM.YYYY HH:mm")}
      menu={options}
      isBusy={isBusy}
    >
      {order && accessInfoEdit && !isMarketplaceChannel(order.external_service) && (
        <EditButton navigation={navigation} route={route} containerStyle={styles.edit} />
      )}
    </CardHeader>
  );
}

const styles = StyleSheet.create({ edit: { marginRight: 16 } });
