import { type ComponentProps, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type Account, updateAccount } from "@/core/accountRequests";
import { selectCurrentAccount } from "@/core/accounts";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { Toast } from "@/core/toast";
import { ActivityIndicatorCustom } from "@/kit/ActivityIndicatorCustom";
import { CustomText } from "@/kit/CustomText";
import { FormScroll } from "@/kit/FormScroll";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { InputBox } from "@/kit/InputBox";
import { KeyboardSpacer } from "@/kit/KeyboardSpacer";
import { strings } from "@/texts/strings";

const texts = strings.accountSettings;

type FieldName = "title" | "phone" | "email" | "name_for_email";

const fields: { name: FieldName; label: string; hint: string; input: Partial<ComponentProps<typeof InputBox>> }[] = [
  { name: "title", label: strings.titleLabel, hint: texts.titleHelper, input: {} },
  {
    name: "phone",
    label: strings.phone,
    hint: texts.phoneHelper,
    input: { keyboardType: "phone-pad", autoComplete: "tel" },
  },
  {
    name: "email",
    label: strings.email,
    hint: texts.emailHelper,
    input: { keyboardType: "email-address", autoCapitalize: "none", autoCorrect: false, autoComplete: "email" },
  },
  { name: "name_for_email", label: texts.emailName, hint: texts.emailNameHelper, input: {} },
];

/** How the store presents itself to its customers. The check in the header saves. */
export function ShopCardSettingsScreen({ navigation }: ScreenProps<AcceptParams>) {
  const { card, change, isSaving, save } = useShopCard();
  useEffect(() => navigation.setParams({ acceptFunction: save, withoutGoingBack: true }), []);

  return (
    <View style={styles.screen}>
      <ActivityIndicatorCustom fetching={isSaving} />
      <FormScroll contentContainerStyle={styles.content}>
        {fields.map(({ name, label, hint, input }) => (
          <View key={name}>
            <InputBox {...input} label={label} value={card[name]} onChange={(text) => change({ [name]: text })} />
            <CustomText type="caption1" color="secondaryText" style={styles.hint}>
              {hint}
            </CustomText>
          </View>
        ))}
      </FormScroll>
      <KeyboardSpacer />
    </View>
  );
}

function useShopCard() {
  const dispatch = useAppDispatch();
  const account = useTypeSelector(selectCurrentAccount);
  const [card, setCard] = useState(() => cardOf(account));
  const [isSaving, runOnce] = useRunOnce();

  const save = useStableCallback(() =>
    runOnce(async () => {
      await dispatch(updateAccount(card));
      Toast.showNormal(strings.texts.successDone);
    }),
  );
  const change = (changes: Partial<Record<FieldName, string>>) => setCard((now) => ({ ...now, ...changes }));

  return { card, change, isSaving, save };
}

const cardOf = (account?: Account): Record<FieldName, string> => ({
  title: account?.title ?? "",
  phone: account?.phone ?? "",
  email: account?.email ?? "",
  name_for_email: account?.name_for_email ?? "",
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  hint: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12, lineHeight: 18 },
});
