import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { HeaderProps, Routes } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { orderRecord } from "@/data/orders/orders";
import { EditButton } from "@/kit/header/EditButton";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { HeaderTitle } from "@/kit/header/HeaderTitle";
import { MenuButton } from "@/kit/header/MenuButton";
import { headerShadow } from "@/kit/header/ShadowLine";
import { LoaderOverlay } from "@/kit/overlays/LoaderOverlay";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { useOrderMenu } from "./useOrderMenu";

/** Which order it is, and what can be done with it. All of it comes from the order's record, whoever opened the card. */
export function OrderHeader({ navigation, route }: HeaderProps<Routes["Order"]>) {
  const { top } = useSafeAreaInsets();
  const order = useTypeSelector((state) => orderRecord.select(state, Number(route.params.id)));
  const { accessInfoEdit } = useTypeSelector((state) => orderRightsSelector(state, order));
  const [options, isBusy] = useOrderMenu({ navigation, route }, order);
  const { number, created_at: date } = order ?? { number: route.params.number, created_at: route.params.date };

  return (
    <View style={[styles.bar, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
      <View style={styles.title}>
        <HeaderTitle title={number ? `#${number}` : strings.loading} />
        {date && (
          <CustomText type="caption1" color="secondaryText" numberOfLines={1} allowFontScaling={false}>
            {dayjs(date).format("DD.MM.YYYY HH:mm")}
          </CustomText>
        )}
      </View>
      <MenuButton options={options} />
      {order && accessInfoEdit && <EditButton navigation={navigation} route={route} containerStyle={styles.edit} />}
      <LoaderOverlay opened={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", backgroundColor: colors.screenBackground, ...headerShadow },
  title: { flex: 1 },
  edit: { marginRight: 16 },
});
