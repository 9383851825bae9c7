import type { ComponentProps } from "react";
import { Controller } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";
import { type Account, getAccount, updateAccount } from "@/core/session/accountRequests";
import { selectCurrentAccount } from "@/core/session/accounts";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { InputBox } from "@/kit/fields/InputBox";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useLoad } from "@/kit/lists/useLoad";
import { RecordForm } from "@/kit/record/RecordForm";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { CustomText } from "@/kit/uiKitIndex";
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

/** The store's name and contact data for its customers. */
export function ShopCardSettingsScreen({ navigation }: ScreenProps<"ShopCardSettings">) {
  const dispatch = useAppDispatch();
  const account = useTypeSelector(selectCurrentAccount);
  // After a lost answer the account tells whether the typing was saved.
  const { renew } = useLoad(() => getAccount({ skipToast: true }));
  useOnSight(renew, useOutdated());
  const form = useRecordForm(cardOf(account), {
    send: (changes) => dispatch(saveCard(changes)),
    always: true,
    toast: strings.texts.successDone,
  });
  useHeaderParams(navigation, { acceptFunction: form.save, withoutGoingBack: true });

  return (
    <RecordForm form={form}>
      {fields.map(({ name, label, hint, input }) => (
        <View key={name}>
          <Controller
            name={name}
            control={form.control}
            render={({ field, fieldState }) => (
              <InputBox {...input} {...field} label={label} error={fieldState.error?.message} />
            )}
          />
          <CustomText type="caption1" color="secondaryText" style={styles.hint}>
            {hint}
          </CustomText>
        </View>
      ))}
    </RecordForm>
  );
}

/** The service expects all fields. Those without typing are loaded first, because a colleague may have changed them. */
const saveCard =
  (changes: Partial<ShopCard>): CompoundAction<Promise<Account>> =>
  async (dispatch) => {
    const { account } = await dispatch(getAccount());
    return dispatch(updateAccount({ ...cardOf(account), ...changes }));
  };

const cardOf = (account?: Account): ShopCard => ({
  title: account?.title ?? "",
  phone: account?.phone ?? "",
  email: account?.email ?? "",
  name_for_email: account?.name_for_email ?? "",
});

const styles = StyleSheet.create({
  hint: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12, lineHeight: 18 },
});
