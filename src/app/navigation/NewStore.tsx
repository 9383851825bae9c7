import { StyleSheet, View } from "react-native";
import { selectCurrentAccount } from "@/core/accounts";
import { startLogout } from "@/core/signOut";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { CustomText } from "@/kit/CustomText";
import { FilledButton } from "@/kit/FilledButton";
import { strings } from "@/texts/strings";

/** Stands where the questionnaire of a new store is still to come. */
export function NewStore() {
  const dispatch = useAppDispatch();
  const account = useTypeSelector(selectCurrentAccount);
  return (
    <View style={styles.screen}>
      <CustomText type="h4">{account?.title}</CustomText>
      <FilledButton text={strings.back} onPress={() => dispatch(startLogout())} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 24, padding: 24, justifyContent: "center", alignItems: "center" },
});
