import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TicketOpinion } from "@/data/messages/ticket";
import { useLeaveQuestion } from "@/kit/record/useLeaveQuestion";
import { CustomAnimatedInput, CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { Face, smiles } from "./faces";

interface TicketRateProps {
  onRateTicket: (rate: { opinion: TicketOpinion; text: string }) => void;
  disabled: boolean;
}

const texts = strings.ticketRate;

/** Asks the user to rate the support team's work. */
export function TicketRate({ onRateTicket, disabled }: TicketRateProps) {
  const [text, setText] = useState("");
  const [wasRefused, setRefused] = useState(false);
  useLeaveQuestion(() => text !== "");

  const rate = (opinion: TicketOpinion) => {
    if (opinion === "bad" && !text.trim()) setRefused(true);
    else onRateTicket({ opinion, text });
  };

  return (
    <View style={styles.block}>
      <CustomText style={styles.centred}>{texts.description}</CustomText>
      <CustomText style={styles.centred}>{texts.reopenDescription}</CustomText>
      <CustomAnimatedInput
        value={text}
        onChangeText={setText}
        placeholder={strings.ticketRatePlaceholder}
        multiline
        fontSize={15}
      />
      <View style={styles.faces}>
        {(Object.keys(smiles) as TicketOpinion[]).map((opinion) => (
          <NativeTouchable
            key={opinion}
            onPress={() => rate(opinion)}
            disabled={disabled}
            accessibilityLabel={smiles[opinion].name}
          >
            <Face opinion={opinion} />
          </NativeTouchable>
        ))}
      </View>
      {wasRefused && !text.trim() && (
        <CustomText color="danger" style={styles.centred} aria-live="polite">
          {texts.emptyComentError}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  centred: { textAlign: "center" },
  faces: { flexDirection: "row", justifyContent: "center", gap: 24 },
});
