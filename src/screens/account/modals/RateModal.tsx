/*
 * Asks for a rating in a sheet and acts on it after the sheet has closed. The chosen rating
 * decides both what is shown and what accepting does: the best one goes to the store rating, the
 * others may send a ticket and may switch the question off. The message field and the ticket both
 * depend on the account_tickets right. The requests run as store actions, so they don't need the
 * sheet to stay mounted. The displayRate setting is what keeps the question from coming back.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { updateDisplayRate } from "@/core/session/localSettings";
import { createRightSelector } from "@/core/session/rights";
import { getTicketsToken } from "@/core/session/signIn";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { createTicket } from "@/data/messages/tickets";
import { FormCheckboxLine, FormInput } from "@/kit/formControlsIndex";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { Image } from "@/platform/image";
import { rating } from "@/platform/rating";
import { strings } from "@/texts/strings";
import bad from "../../../../assets/rate-modal/bad.gif";
import good from "../../../../assets/rate-modal/good.gif";
import normal from "../../../../assets/rate-modal/normal.gif";
import veryBad from "../../../../assets/rate-modal/very_bad.gif";
import veryGood from "../../../../assets/rate-modal/very_good.gif";

const texts = strings.rate;

/** From worst to best. The score is the index plus 1. */
const RateValues = ["very_bad", "bad", "normal", "good", "very_good"] as const;
type RateValue = (typeof RateValues)[number];

/**
 * Typed as a full record, so a rating added to the list without a picture fails to compile.
 */
const rateModalGifs: Record<RateValue, number> = { very_bad: veryBad, bad, normal, good, very_good: veryGood };

function Rate({ closeModal }: InSheet) {
  const dispatch = useAppDispatch();
  const mayWriteTickets = useTypeSelector(createRightSelector("account_tickets"));
  // Undefined until a picture is pressed; the accept button stays disabled until then.
  const [rate, setRate] = useState<RateValue>();
  const { control, handleSubmit } = useForm({ defaultValues: { message: "", hideForever: false } });
  const isBest = rate === "very_good";

  // The handler runs only when the form is valid, so a missing required message keeps the sheet
  // open. The sheet closes first and the requests go on behind it.
  const accept = handleSubmit(({ message, hideForever }) => {
    closeModal();
    // Returning here skips the form values: a message typed or a box ticked under an earlier,
    // lower rating has no effect once the best one is chosen.
    if (isBest) return dispatch(rateInStore());
    if (rate && mayWriteTickets) dispatch(sendOpinion(rate, message));
    // Independent of the ticket: the choice is saved even without the right to write tickets, and
    // without waiting for the ticket to be sent.
    if (hideForever) dispatch(updateDisplayRate(false));
  });

  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={styles.centred}>
        {texts.title}
      </CustomText>
      <View style={styles.rates} accessibilityRole="radiogroup" aria-label={texts.title}>
        {(isBest ? [rate] : RateValues).map((value) => (
          <RateButton
            key={value}
            value={value}
            isSelected={value === rate}
            isFaded={!!rate && value !== rate}
            onPress={() => setRate(value)}
          />
        ))}
      </View>
      {isBest && <CustomText style={[styles.centred, styles.thanks]}>{texts.text[device.os]}</CustomText>}
      {rate && !isBest && (
        <>
          {mayWriteTickets && (
            <FormInput name="message" control={control} placeholder={texts.placeholder} required multiline />
          )}
          <FormCheckboxLine name="hideForever" control={control} label={texts.hideForever} />
        </>
      )}
      <SheetButtons
        cancel={{ text: isBest ? strings.buttons.noThanks : strings.buttons.later, onPress: closeModal }}
        accept={{ text: strings.buttons.estimate, onPress: accept, disabled: !rate }}
      />
    </>
  );
}

/** Asks for a rating of the app. The best one leads to the app store, any other goes to the support team. */
export const RateModal = withAnimation(Rate, texts.title);

interface RateButtonProps {
  value: RateValue;
  /**
   * Also shows the caption under the picture.
   */
  isSelected: boolean;
  /** Another rating is selected. */
  isFaded: boolean;
  onPress: () => void;
}

/**
 * One choice of the radio group. The caption is drawn only when selected, but its box keeps a
 * fixed height, so the row doesn't jump. The accessibility label names the rating in either state.
 */
function RateButton({ value, isSelected, isFaded, onPress }: RateButtonProps) {
  return (
    <NativeTouchable
      onPress={onPress}
      accessibilityRole="radio"
      accessibilityLabel={texts[value]}
      accessibilityState={{ checked: isSelected }}
      style={styles.rate}
    >
      <Image source={rateModalGifs[value]} style={[styles.picture, isFaded && styles.faded]} />
      <CustomText type="caption1" style={styles.label}>
        {isSelected && texts[value]}
      </CustomText>
    </NativeTouchable>
  );
}

/**
 * A false answer leaves the setting as it was, so the question can come again.
 */
const rateInStore = (): CompoundAction<Promise<void>> => async (dispatch) => {
  if (await rating.ask()) dispatch(updateDisplayRate(false));
};

/** Sends a ticket without showing errors, because the sheet has been closed already. */
const sendOpinion =
  (rate: RateValue, message: string): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    // Covers both steps: if the token can't be had, no ticket is tried, and either failure ends
    // quietly.
    try {
      // The token has to come before the ticket request. The score is then added to the text:
      // "good" has index 3, so "More colours" is followed by the estimate word and 4 in brackets.
      await dispatch(getTicketsToken(true));
      await dispatch(
        createTicket({
          message: `${message} (${texts.estimate} ${RateValues.indexOf(rate) + 1})`,
          subject: texts.ticketSubject,
          tag_ids: OPINIONS_TAG,
          referer: device.os,
          skipToast: true,
        }),
      );
    } catch {}
  };

/**
 * Declared below its use, which works because it is read only when the action runs, after the
 * module has loaded.
 */
const OPINIONS_TAG = 300;

const styles = StyleSheet.create({
  centred: { textAlign: "center" },
  thanks: { lineHeight: 22 },
  rates: { flexDirection: "row", justifyContent: "center", gap: 8, paddingVertical: 16 },
  // The labels are wider than the pictures and overlap the neighbouring ones.
  rate: { width: 48, alignItems: "center" },
  picture: { width: 48, height: 48 },
  faded: { opacity: 0.25 },
  label: { width: 96, height: 20, marginTop: 4, textAlign: "center" },
});
