import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, type TextInput, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useBack } from "@/core/navigation/useBack";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { goToAuthorizationPage, goToOfferPage, goToPrivacyPolicyPage } from "@/core/requests/addresses";
import { OneTimeCodeKinds } from "@/core/session/signIn";
import { twoFactorCodeMask } from "@/kit/fields/inputMasks";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { FormInput } from "@/kit/formControlsIndex";
import { InlineLink } from "@/kit/html/InlineLink";
import { CustomText, FilledButton, TextButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { isEmail, validateEmail } from "./identifier";
import { LoginSteps, useSignIn } from "./useSignIn";

const texts = strings.authorization;

declare module "@/core/navigation" {
  interface Routes {
    /** Set by the screen itself, for the header's back button. */
    Login: { backFunc?: () => void };
  }
}

/** Signs in with a one-time code, in up to three steps on one screen. */
export function LoginScreen({ navigation }: ScreenProps<"Login">) {
  const login = useSignIn(navigation);
  const backToIdentifier = login.step === LoginSteps.Identifier ? undefined : login.changeIdentifier;
  useBack(backToIdentifier);
  useHeaderParams(navigation, { backFunc: backToIdentifier });
  // The form has been reset to its first step: its `autoFocus` would open the keyboard over the list of stores.
  if (!useIsFocused()) return null;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {login.step === LoginSteps.Identifier && <IdentifierStep {...login} />}
        {login.step === LoginSteps.OneTimeCode && <OneTimeCodeStep {...login} />}
        {login.step === LoginSteps.TwoFactorCode && <TwoFactorStep {...login} />}
      </ScrollView>
      <KeyboardSpacer />
    </View>
  );
}

type Login = ReturnType<typeof useSignIn>;

function IdentifierStep({ control, fetching, submitIdentifier }: Login) {
  return (
    <>
      <CustomText type="h4">{texts.needIdentifierText}</CustomText>
      <FormInput
        name={LoginSteps.Identifier}
        control={control}
        placeholder={texts.identifier}
        required
        validateRules={{ validate: (text: string) => !isEmail(text) || validateEmail(text.trim()) }}
        editable={!fetching}
        inputRef={useFocus(fetching)}
        autoFocus
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        returnKeyType="done"
        onSubmitEditing={submitIdentifier}
      />
      <FilledButton
        text={texts.getCode}
        onPress={submitIdentifier}
        fetching={fetching}
        containerStyle={styles.button}
      />
      <CustomText type="caption1" color="secondaryText" style={styles.footer}>
        {`${texts.acceptOffer} `}
        <Link text={texts.offer} onPress={goToOfferPage} />
        {` ${strings.and} `}
        <Link text={texts.privacy_policy} onPress={goToPrivacyPolicyPage} />
      </CustomText>
    </>
  );
}

function OneTimeCodeStep(login: Login) {
  const { control, fetching, maskedIdentifier, kind, retryTime, resetLogin } = login;
  const byEmail = isEmail(maskedIdentifier);
  return (
    <>
      <View style={styles.title}>
        <CustomText type="h4" style={styles.sentCode}>
          {texts.sentCode[variantOf(kind, byEmail)] + maskedIdentifier}
        </CustomText>
        <TextButton title={strings.buttons.change} onPress={login.changeIdentifier} />
      </View>
      <FormInput
        name={LoginSteps.OneTimeCode}
        control={control}
        placeholder={texts.enterOneTimeCode}
        required
        onChangeText={() => login.typeOneTimeCode}
        editable={!fetching}
        rightComponent={fetching && <ActivityIndicator size="small" color={colors.loader} />}
        inputRef={useFocus(fetching)}
        autoFocus
        keyboardType="number-pad"
        autoComplete={byEmail ? "off" : "one-time-code"}
        onSubmitEditing={login.sendCode}
      />
      <UnsentCode {...login} />
      {retryTime === null ? (
        <View style={styles.over}>
          <CustomText color="secondaryText">{texts.attemptsAreOver}</CustomText>
          <TextButton title={byEmail ? texts.loginByPhone : texts.loginByEmail} onPress={resetLogin} />
        </View>
      ) : (
        <TextButton
          title={texts.requestAgain}
          onPress={login.requestAgain}
          disabled={fetching}
          initialTimerSeconds={retryTime}
          onTimerEnd={login.allowRetry}
        />
      )}
      <WebSignIn />
    </>
  );
}

function TwoFactorStep(login: Login) {
  const { control, fetching, typeTwoFactorCode } = login;
  return (
    <>
      <CustomText type="h4">{texts.enterTwoFactorCode}</CustomText>
      <FormInput
        name={LoginSteps.TwoFactorCode}
        control={control}
        placeholder={texts.codeFromApp}
        required
        createMask={twoFactorCodeMask}
        onChangeText={() => (_text: string, digits?: string) => typeTwoFactorCode(digits ?? "")}
        editable={!fetching}
        rightComponent={fetching && <ActivityIndicator size="small" color={colors.loader} />}
        inputRef={useFocus(fetching)}
        autoFocus
        keyboardType="number-pad"
        onSubmitEditing={login.sendCode}
      />
      <UnsentCode {...login} />
      <WebSignIn />
    </>
  );
}

const UnsentCode = ({ isUnsent, sendCode }: Login) =>
  isUnsent && <FilledButton text={strings.buttons.tryAgain} onPress={sendCode} />;

const WebSignIn = () => (
  <CustomText type="caption1" color="secondaryText" style={styles.footer}>
    {`${texts.haveProblems} `}
    <Link text={texts.webAuth} onPress={goToAuthorizationPage} />
  </CustomText>
);

/** Returns the focus to the field after a request, during which it was disabled. */
function useFocus(fetching: boolean) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!fetching) field.current?.focus();
  }, [fetching]);
  return field;
}

const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <InlineLink type="caption1-medium" onPress={onPress}>
    {text}
  </InlineLink>
);

function variantOf(kind: OneTimeCodeKinds | undefined, byEmail: boolean): keyof typeof texts.sentCode {
  if (kind === OneTimeCodeKinds.Push) return "push";
  if (kind === OneTimeCodeKinds.Email && !byEmail) return "phoneToEmail";
  if (kind === OneTimeCodeKinds.Phone && byEmail) return "emailToPhone";
  return "base";
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, paddingTop: 24, gap: 16 },
  // With large texts the button wraps below the title. A long address can't push it off the screen.
  title: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", columnGap: 12, rowGap: 8 },
  sentCode: { flex: 1, flexBasis: "60%", minWidth: 0 },
  button: { marginTop: 8 },
  footer: { marginTop: 8, lineHeight: 24 },
  over: { gap: 12, alignItems: "flex-start" },
});
