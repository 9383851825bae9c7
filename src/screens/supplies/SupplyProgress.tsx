import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import type { Supply } from "@/data/supplies/supplies";
import { SupplyStatuses } from "@/data/supplies/supplyStatuses";
import { CardNB, CustomText, FilledButton, TarveloIcon, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { openUrl } from "@/platform/links";
import { settings } from "@/platform/settings";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import latePicture from "../../../assets/supplies/box-warning.png";
import waitingPicture from "../../../assets/supplies/clock.png";
import deliveredPicture from "../../../assets/supplies/doorstep-delivery.png";
import { DownloadButton } from "../orders/documents/DownloadButton";
import { actState, isWildberries } from "./supplyState";

const { supplies } = strings;

interface SupplyProgressProps {
  supply: Supply;
  disabled: boolean;
  /** A new act is being requested. */
  isRunning: boolean;
  /** Requests a new act after Ozon failed to generate one. */
  onRepeat: () => void;
  onDownload: () => void;
}

/** The state of a supply that takes no more orders, and the document for handing it over. */
export function SupplyProgress({ supply, disabled, isRunning, onRepeat, onDownload }: SupplyProgressProps) {
  const { status, deliver_at, act } = supply;
  const isUnderWay = status === SupplyStatuses.NEW || status === SupplyStatuses.COMPLETED;
  const isLate = useNow(() => isUnderWay && !!deliver_at && dayjs().isAfter(deliver_at, "day"));
  const { picture, title, text } = isLate
    ? { picture: latePicture, title: supplies.statuses.timeIsUp, text: supplies.timeIsUp }
    : isUnderWay
      ? {
          picture: waitingPicture,
          title: supplies.statuses.takeIt,
          text: supplies.takeIt(deliver_at && formatToDate(deliver_at)),
        }
      : { picture: deliveredPicture, title: supplies.statuses.delivered, text: supplies.delivered };
  const isForWildberries = isWildberries(supply);

  return (
    <CardNB style={styles.card}>
      <Image source={picture} style={styles.picture} contentFit="contain" aria-hidden />
      <CustomText type="h3" accessibilityRole="header" style={styles.text}>
        {title}
      </CustomText>
      <CustomText style={styles.text}>{text}</CustomText>
      {isUnderWay && (
        <TextButton
          title={isForWildberries ? supplies.wb.goTo : supplies.ozon.goTo}
          onPress={() => openUrl(isForWildberries ? wildberriesOrders : ozonOrders).catch(() => undefined)}
        />
      )}
      <View style={styles.line} />
      {isUnderWay && !isLate && !isForWildberries && act ? (
        <Act supply={supply} disabled={disabled} isRunning={isRunning} onRepeat={onRepeat} onDownload={onDownload} />
      ) : (
        <DownloadButton
          text={isForWildberries ? supplies.wb.download : supplies.ozon.download}
          disabled={disabled || (!isForWildberries && !act)}
          onPress={onDownload}
        />
      )}
    </CardNB>
  );
}

const wildberriesOrders = `${settings.WILDBERRIES_PORTAL}/marketplace-orders-new/on-assembly/`;
const ozonOrders = `${settings.OZON_PORTAL}/app/postings/fbs?tab=awaiting_deliver`;

/** The state of Ozon's shipment act, with a button to download it or to try again. */
function Act({ supply, disabled, isRunning, onRepeat, onDownload }: SupplyProgressProps) {
  const state = actState(supply) ?? "forming";
  const { icon, color, text } = acts[state];
  return (
    <>
      <View style={styles.act}>
        <TarveloIcon name={icon} size={24} color={colors[color]} />
        <CustomText color={state === "failed" ? "danger" : "text"} style={styles.actText}>
          {text}
        </CustomText>
      </View>
      {state === "failed" && (
        <FilledButton text={strings.buttons.repeat} disabled={disabled} fetching={isRunning} onPress={onRepeat} />
      )}
      {state === "formed" && <DownloadButton text={supplies.ozon.download} disabled={disabled} onPress={onDownload} />}
    </>
  );
}

const acts = {
  failed: { icon: "alert-outline", color: "red", text: supplies.ozon.actError },
  forming: { icon: "clock", color: "primary", text: supplies.ozon.actForming },
  formed: { icon: "circle-check", color: "green", text: supplies.ozon.actFormed },
} as const;

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16 },
  picture: { alignSelf: "center", width: 96, height: 96 },
  text: { textAlign: "center" },
  line: { height: 1, backgroundColor: colors.border },
  act: { flexDirection: "row", alignItems: "center", gap: 12 },
  actText: { flex: 1 },
});
