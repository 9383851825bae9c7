import { StyleSheet, View } from "react-native";
import type { Decimal, DeliveryInfo } from "@/data/orders/order";
import type { DeliveryTariff, ServicePoint, ShopOutlet } from "@/data/orders/orderDelivery";
import { HtmlText } from "@/kit/html/HtmlText";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { openUrl } from "@/platform/links";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { infoOf, isShop } from "./outlets";

interface OutletCardProps {
  source: ShopOutlet | ServicePoint;
  currency: string;
  onChoose: (info: DeliveryInfo) => void;
}

/** A pick-up point. If it has several tariffs, the user chooses one of these. */
export function OutletCard({ source, currency, onChoose }: OutletCardProps) {
  const tariffs = isShop(source) ? [] : (source.tariffs ?? []);
  const title = isShop(source) ? source.title_translations[0] : source.title;
  const choice = (tariff?: DeliveryTariff) => ({
    currency,
    name: spokenName(title, tariff?.title),
    price: tariff?.price ?? source.price,
    onPress: () => onChoose(infoOf(source, tariff)),
  });

  return (
    <View style={styles.card}>
      <CustomText type="body-medium">{title}</CustomText>
      {isShop(source) ? (
        <CustomText>{source.description_translations[0]}</CustomText>
      ) : (
        !!source.description && <HtmlText html={source.description} onLinkPress={openUrl} gap={4} />
      )}
      <CustomText type="caption1" color="secondaryText">
        {source.address}
      </CustomText>
      {!isShop(source) && (
        <CustomText type="caption1" color="secondaryText">
          {source.shipping_company}
        </CustomText>
      )}
      {tariffs.length === 0 && <Choice {...choice()} />}
      {tariffs.map((tariff) => (
        <Choice key={tariff.id} {...choice(tariff)} title={tariff.title} />
      ))}
    </View>
  );
}

interface ChoiceProps {
  title?: string;
  name: string;
  price: Decimal | null;
  currency: string;
  onPress: () => void;
}

const Choice = ({ title, name, price, currency, onPress }: ChoiceProps) => (
  <View style={styles.choice}>
    <View style={styles.texts}>
      {title && <CustomText>{title}</CustomText>}
      <CustomText>{`${strings.price}: ${price ?? 0} ${currency}`}</CustomText>
    </View>
    <FilledButton
      text={strings.buttons.select}
      spokenText={spokenName(strings.buttons.select, name)}
      onPress={onPress}
      buttonStyle={styles.button}
      textStyle={styles.buttonText}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  choice: { flexDirection: "row", alignItems: "center", gap: 12, marginTop: 4 },
  texts: { flex: 1, gap: 4 },
  button: { width: "auto", backgroundColor: colors.filledButtonDisabled },
  buttonText: { color: colors.text },
});
