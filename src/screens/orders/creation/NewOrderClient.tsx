import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { FieldError } from "@/kit/fields/FieldError";
import { useFormMessage } from "@/kit/record/useFormMessage";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { ClientRow } from "@/screens/clients/ClientRow";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import type { useOrderDraft } from "./useOrderDraft";

interface NewOrderClientProps {
  draft: ReturnType<typeof useOrderDraft>;
  /** Error messages by the fields of the client's form. */
  clientErrors?: Record<string, string>;
  onClient: () => void;
}

/** The client of a new order, chosen from the list of clients or created there. */
export function NewOrderClient({ draft, clientErrors, onClient }: NewOrderClientProps) {
  const error = useFormMessage("client");
  const mayChange = useTypeSelector(createRightSelector("clients_editing"));
  const client = (draft.choices.client ?? draft.order?.client) as Client | null | undefined;

  const take = (chosen: Client) => {
    onClient();
    const { phone, name, middlename, surname } = chosen;
    draft.choose(({ choices }) => ({
      client: chosen,
      shipping_address_attributes: { ...choices.shipping_address_attributes, phone, name, middlename, surname },
    }));
  };

  return (
    <CardNB>
      <View style={styles.header}>
        <CustomText type="body-medium" accessibilityRole="header" style={styles.title}>
          {strings.client}
        </CustomText>
        <TextButton
          title={strings.buttons.select}
          spokenText={spokenName(strings.buttons.select, strings.client)}
          onPress={() => navigate("ClientList", { clientChose: take })}
        />
      </View>
      {client?.id && (
        <ClientRow
          item={client}
          disabled={!mayChange}
          withoutBorder
          onPress={() => navigate("CreateClient", { onResult: take, clientAttributes: client, clientErrors })}
        />
      )}
      <FieldError error={error} style={styles.error} />
    </CardNB>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  title: { flex: 1 },
  error: { paddingHorizontal: 16, paddingBottom: 12 },
});
