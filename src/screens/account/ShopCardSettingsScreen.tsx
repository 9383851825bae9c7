import { type ComponentProps, useEffect } from "react";
import { Controller, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { type Account, updateAccount } from "@/core/accountRequests";
import { selectCurrentAccount } from "@/core/accounts";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import type { RequestFailure } from "@/core/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { InputBox } from "@/kit/fields/InputBox";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { FormScroll } from "@/kit/forms/FormScroll";
import { setServerError } from "@/kit/forms/setServerError";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { ActivityIndicatorCustom, CustomText, Toast } from "@/kit/uiKitIndex";
import { generalize, strings } from "@/texts/strings";

const texts = strings.accountSettings;

type ShopCard = Record<"title" | "phone" | "email" | "name_for_email", string>;

const fields: { name: keyof ShopCard; label: string; hint: string; input: Partial<ComponentProps<typeof InputBox>> }[] =
  [
    { name: "title", label: strings.titleLabel, hint: texts.titleHelper, input: {} },
    {
      name: "phone",
      label: strings.phone,
      hint: texts.phoneHelper,
      input: { keyboardType: "phone-pad", autoComplete: "tel" },
    },
    {
      name: "email",
      label: generalize(strings.email),
      hint: texts.emailHelper,
      input: { keyboardType: "email-address", autoCapitalize: "none", autoCorrect: false, autoComplete: "email" },
    },
    { name: "name_for_email", label: texts.emailName, hint: texts.emailNameHelper, input: {} },
  ];

declare module "@/core/navigation" {
  interface Routes {
    ShopCardSettings: AcceptParams & { title: string };
  }
}

/** How the store presents itself to its customers. The check in the header saves. */
export function ShopCardSettingsScreen({ navigation }: ScreenProps<"ShopCardSettings">) {
  const { control, isSaving, save } = useShopCard();
  useEffect(() => navigation.setParams({ acceptFunction: save, withoutGoingBack: true }), []);

  return (
    <View style={styles.screen}>
      <ActivityIndicatorCustom fetching={isSaving} />
      <FormScroll contentContainerStyle={styles.content}>
        {fields.map(({ name, label, hint, input }) => (
          <View key={name}>
            <Controller
              name={name}
              control={control}
              render={({ field, fieldState }) => (
                <InputBox
                  {...input}
                  label={label}
                  value={field.value}
                  onChange={field.onChange}
                  error={fieldState.error?.message}
                />
              )}
            />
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
  const { control, handleSubmit, setError, clearErrors } = useForm({ defaultValues: cardOf(account) });
  const [isSaving, runOnce] = useRunOnce();

  const send = (card: ShopCard) =>
    dispatch(updateAccount(card)).then(
      () => Toast.showNormal(strings.texts.successDone),
      (failure: RequestFailure) => setServerError({}, setError, failure),
    );
  const save = useStableCallback(() => {
    // A message of the server that belongs to no field would keep the form from being sent again.
    clearErrors();
    runOnce(handleSubmit(send));
  });

  return { control, isSaving, save };
}

const cardOf = (account?: Account): ShopCard => ({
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
