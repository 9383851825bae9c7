import { useEffect, useRef, useState } from "react";
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "@/core/navigation";
import { TARVELO_WEBSITE_DOMAIN } from "@/core/requests/addresses";
import { enterWithToken } from "@/core/session/enterStore";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { LOGIN_QR_CODE_MATCH, type QrCodeScannerHandle } from "@/kit/fields/QrCodeScanner";
import { CustomText, FilledButton, NativeTouchable, QrCodeScanner, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { Image } from "@/platform/image";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import background from "../../../assets/background/image_background.png";
import logo from "../../../assets/background/tarvelo_logo.png";

const isIos = device.os === "ios";

declare module "@/core/navigation" {
  interface Routes {
    Main: undefined;
  }
}

/** The first screen while nobody is signed in, with all ways to sign in. */
export function MainScreen({ navigation }: ScreenProps<"Main">) {
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const hasSavedUsers = useTypeSelector((state) => state.credentials.users.ids.length > 0);
  const scanner = useRef<QrCodeScannerHandle>(null);
  const appearance = useAppearance();
  const coversRoot = useDelay(200);

  // The logo starts exactly over the one in `RootBackground` and moves up from there.
  const rise = { translateY: Animated.multiply(appearance, -height * (isIos ? 0.05 : 0.08)) };
  const logoSize = isIos ? { width: width * 0.4, height: height * 0.08 } : { width: 150, height: 64 };

  const acceptQrCallback = (text: string) => {
    const oneTimeToken = LOGIN_QR_CODE_MATCH.exec(text)?.[1];
    if (oneTimeToken) dispatch(enterWithToken(oneTimeToken));
    else Toast.showError(strings.errors.qrCodeInvalid);
  };

  return (
    <View style={styles.screen}>
      <QrCodeScanner ref={scanner} successCallback={acceptQrCallback} />
      {coversRoot && <Image source={background} style={StyleSheet.absoluteFill} contentFit="fill" aria-hidden />}
      <Animated.View style={[styles.centre, { transform: [rise] }]}>
        <NativeTouchable onPress={openWebsite} accessibilityRole="link" accessibilityLabel="Tarvelo">
          <Image source={logo} style={logoSize} contentFit="contain" />
        </NativeTouchable>
        {hasSavedUsers && (
          <Animated.View
            style={[styles.savedUsers, { top: "50%", marginTop: 32 + height * 0.05, opacity: appearance }]}
          >
            <NativeTouchable onPress={() => navigation.navigate("Users")} style={styles.link}>
              <CustomText type="h4-normal" color="buttonText">
                {strings.authorization.savedUsers}
              </CustomText>
              <TarveloIcon name="arrow-right" size={20} color={colors.buttonText} />
            </NativeTouchable>
          </Animated.View>
        )}
      </Animated.View>
      <Animated.View style={[styles.buttons, { paddingBottom: bottom + 24, opacity: appearance }]}>
        <FilledButton text={strings.authorization.login} onPress={() => navigation.navigate("Login")} />
        <FilledButton
          text={strings.authorization.loginWithQr}
          iconName="qr"
          onPress={() => scanner.current?.openScanner()}
          buttonStyle={{ backgroundColor: colors.cardBackground }}
          textStyle={{ color: colors.text }}
          iconStyle={{ color: colors.text }}
        />
      </Animated.View>
    </View>
  );
}

function useAppearance() {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(value, { toValue: 1, duration: 500, delay: 500, useNativeDriver: Platform.OS !== "web" }).start();
  }, [value]);
  return value;
}

/** True after the given time. `RootBackground` stays visible until this screen's logo covers the one in it. */
function useDelay(milliseconds: number) {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isOver;
}

const openWebsite = () =>
  openUrl(
    `${TARVELO_WEBSITE_DOMAIN}/?utm_source=tarvelo_app&utm_medium=link&utm_campaign=${isIos ? "ios" : "android"}`,
  );

const styles = StyleSheet.create({
  screen: { flex: 1 },
  centre: { ...StyleSheet.absoluteFill, justifyContent: "center", alignItems: "center" },
  savedUsers: { position: "absolute" },
  link: { flexDirection: "row", alignItems: "center", gap: 4, minHeight: 44 },
  buttons: { position: "absolute", bottom: 0, left: 0, right: 0, gap: 12, alignItems: "center" },
});
