import { StyleSheet, View } from "react-native";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { DownloadButton } from "../orders/documents/DownloadButton";
import type { NextStep } from "./supplyState";

interface StepQuestionProps extends InSheet<NextStep> {
  isForWildberries: boolean;
  isReady: boolean;
  onConfirm: (step: NextStep) => void;
  /** Left out while the labels can't be fetched, which disables their button. */
  onLabels?: () => void;
}

function StepQuestion({ data: step, isForWildberries, isReady, onConfirm, onLabels, closeModal }: StepQuestionProps) {
  const { buttons, supplies } = strings;
  const isAct = step === "act";
  const warning = isForWildberries ? supplies.wb.ordersReady : supplies.ozon.ordersReady;
  const closeAnd = (run: () => void) => () => {
    closeModal();
    run();
  };

  return (
    <View style={styles.content}>
      <CustomText type="h3" accessibilityRole="header">
        {isAct ? supplies.isSupplyReady : supplies.areOrdersReady}
      </CustomText>
      <CustomText style={styles.text}>{isAct ? supplies.ozon.supplyReady : warning}</CustomText>
      <FilledButton
        text={isAct ? buttons.supplyReady : buttons.ordersReady}
        disabled={!isReady}
        fetching={!isReady}
        onPress={closeAnd(() => onConfirm(step))}
      />
      <DownloadButton
        text={isForWildberries ? supplies.downloadQr : supplies.downloadMarkings}
        disabled={!onLabels}
        onPress={onLabels && closeAnd(onLabels)}
      />
    </View>
  );
}

/** Asks for confirmation of a step that can't be undone. */
export const StepSheet = withAnimation(StepQuestion, ({ data }) =>
  data === "act" ? strings.supplies.isSupplyReady : strings.supplies.areOrdersReady,
);

const styles = StyleSheet.create({
  content: { gap: 12 },
  text: { paddingBottom: 8, lineHeight: 22 },
});
