import { type ReactNode, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { RequestFailure } from "@/core/requests/requests";
import { createAuthorizationCode, isLocked } from "@/core/session/localSettings";
import { startLogoutWithBackend } from "@/core/session/signOut";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { CHANGE_CODE, CHECK_CODE, CREATE_CODE, type EntryCodeMode } from "@/data/account/entryCodeModes";
import { FieldError } from "@/kit/fields/FieldError";
import { ActivityIndicatorCustom, CustomText, TextButton, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { biometrics } from "@/platform/biometrics";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { CodeKeypad } from "./CodeKeypad";

const texts = strings.entrySettings;

const CODE_LENGTH = 4;

export interface CodeUse {
  screenMode?: EntryCodeMode;
  acceptFunction?: (digits: number[]) => void;
}

interface CodeEntryProps extends CodeUse {
  /** Called after the correct code. */
  leave: () => void;
  header?: ReactNode;
}

/** Checks, creates or changes the entry code. */
export function CodeEntry({ leave, header, ...params }: CodeEntryProps) {
  const { top, bottom } = useSafeAreaInsets();
  const code = useCode(params, leave);
  const { kind, askBiometrics } = useBiometrics(code.mode, code.acceptOwner);
  const { isResetting, failure, resetCode } = useReset();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <ActivityIndicatorCustom fetching={isResetting} />
      <View style={styles.header}>{header}</View>
      <ScrollView contentContainerStyle={styles.content} alwaysBounceVertical={false}>
        <View style={styles.texts}>
          <CustomText type="h3" accessibilityRole="header" maxFontSizeMultiplier={1.35} style={styles.centred}>
            {code.title}
          </CustomText>
          {code.mode === CREATE_CODE && (
            <CustomText color="secondaryText" maxFontSizeMultiplier={1.35} style={[styles.centred, styles.description]}>
              {texts.enterNumbers}
            </CustomText>
          )}
          <Dots title={code.title} count={code.typedCount} isWrong={code.isMismatch} />
          <View style={styles.error}>
            <FieldError error={code.isMismatch ? texts.differentCodes : failure} style={styles.centred} />
          </View>
        </View>
        <CodeKeypad onDigit={code.type} onErase={code.erase} biometrics={kind} onBiometrics={askBiometrics} />
        <View style={styles.footer}>
          {code.mode === CHECK_CODE && (
            <TextButton title={texts.forgotCode} onPress={resetCode} disabled={isResetting} />
          )}
        </View>
      </ScrollView>
    </View>
  );
}

/** Compares the typed code with the saved one or, for a new code, with its first entry. */
function useCode({ screenMode = CHECK_CODE, acceptFunction }: CodeUse, leave: () => void) {
  const dispatch = useAppDispatch();
  const storedCode = useTypeSelector(({ localSettings }) => localSettings.authorizationCode);
  const [mode, setMode] = useState(screenMode);
  // First the four digits of the expected code, then the typed ones.
  const [digits, setDigits] = useState(mode === CREATE_CODE ? [] : Array.from(storedCode, Number));

  const code = digits.slice(0, CODE_LENGTH);
  const isRepeating = code.length === CODE_LENGTH;
  const isFull = digits.length === 2 * CODE_LENGTH;
  const isMismatch = isFull && code.some((digit, place) => digit !== digits[CODE_LENGTH + place]);
  const isAccepted = isFull && !isMismatch;

  const accept = () => {
    if (mode === CHANGE_CODE) {
      setMode(CREATE_CODE);
      setDigits([]);
      return;
    }
    if (screenMode === CHANGE_CODE) {
      dispatch(createAuthorizationCode(code.join("")));
      Toast.showSuccess(texts.codeChanged);
    }
    acceptFunction?.(code);
    leave();
  };

  useEffect(() => {
    if (isAccepted) accept();
  }, [isAccepted]);

  const isWrongSince = useRef(0);
  useEffect(() => {
    if (!isMismatch) return;
    isWrongSince.current = Date.now();
    const timer = setTimeout(() => setDigits((now) => now.slice(0, CODE_LENGTH)), 1000);
    return () => clearTimeout(timer);
  }, [isMismatch]);

  const type = (digit: number) => {
    // Right after a wrong code, a digit is probably an extra tap and is ignored. Later it begins a new try.
    const beginsAnew = isMismatch && Date.now() - isWrongSince.current > 300;
    setDigits((now) => {
      if (now.length < 2 * CODE_LENGTH) return [...now, digit];
      return beginsAnew ? [...now.slice(0, CODE_LENGTH), digit] : now;
    });
  };

  return {
    mode,
    title: mode !== CREATE_CODE ? texts.enterCode : isRepeating ? texts.repeatNewCode : texts.enterNewCode,
    typedCount: isRepeating ? digits.length - CODE_LENGTH : digits.length,
    isMismatch,
    type,
    erase: () => setDigits((now) => (now.length === CODE_LENGTH ? now : now.slice(0, -1))),
    /** After successful biometrics: fills in the correct code. */
    acceptOwner: () => setDigits([...code, ...code]),
  };
}

/** Asks for biometrics when the screen opens, and again by the key. Not while a new code is created. */
function useBiometrics(mode: EntryCodeMode, accept: () => void) {
  const isWanted = useTypeSelector(({ localSettings }) => localSettings.entranceByBiometrics) && mode !== CREATE_CODE;
  const [kind, setKind] = useState<Awaited<ReturnType<typeof biometrics.kind>>>();
  const [, runOnce] = useRunOnce();

  const askBiometrics = () =>
    runOnce(async () => {
      if (await biometrics.confirm(texts.confirmBiometrics)) accept();
    });

  useEffect(() => {
    if (!isWanted) return;
    let isLeft = false;
    biometrics.kind().then(
      (found) => {
        if (isLeft || !found) return;
        setKind(found);
        askBiometrics();
      },
      () => undefined,
    );
    return () => {
      isLeft = true;
    };
  }, [isWanted]);

  return { kind: isWanted ? kind : undefined, askBiometrics };
}

/** Resets a forgotten code, which signs out all users of this device. If that fails at the service, the app stays locked. */
function useReset() {
  const dispatch = useAppDispatch();
  // Toasts are hidden below the lock screen.
  const isToldHere = useTypeSelector(isLocked);
  const [failure, setFailure] = useState<string>();
  const [isResetting, runOnce] = useRunOnce();

  const reset = async () => {
    setFailure(undefined);
    try {
      await dispatch(startLogoutWithBackend(true));
    } catch (error) {
      const { response } = error as RequestFailure;
      if (isToldHere) setFailure(response ? strings.serverError : strings.connectionError);
    }
  };

  const resetCode = () =>
    alert(texts.resetCode, texts.haveToAuth, [
      { text: strings.buttons.cancel, style: "cancel" },
      {
        text: strings.buttons.reset,
        style: "destructive",
        onPress: () => runOnce(reset),
      },
    ]);
  return { isResetting, failure, resetCode };
}

const Dots = ({ title, count, isWrong }: { title: string; count: number; isWrong: boolean }) => (
  <View
    accessible
    accessibilityRole="progressbar"
    accessibilityLabel={title}
    aria-valuemin={0}
    aria-valuemax={CODE_LENGTH}
    aria-valuenow={count}
    style={styles.dots}
  >
    {Array.from({ length: CODE_LENGTH }, (_, place) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: the dots differ only by their index
        key={place}
        style={[
          styles.dot,
          { backgroundColor: isWrong ? colors.danger : place < count ? colors.primary : colors.gray_4 },
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  header: { height: APPBAR_HEIGHT, flexDirection: "row" },
  content: { flexGrow: 1, justifyContent: "space-between", paddingHorizontal: 16 },
  texts: { flexGrow: 1, justifyContent: "center", paddingBottom: 8 },
  centred: { textAlign: "center" },
  description: { marginTop: 8, lineHeight: 20 },
  dots: { flexDirection: "row", justifyContent: "center", gap: 20, marginTop: 24, marginBottom: 12 },
  dot: { width: 14, height: 14, borderRadius: 7 },
  error: { minHeight: 20 },
  footer: { minHeight: 56, justifyContent: "center", alignItems: "center" },
});
