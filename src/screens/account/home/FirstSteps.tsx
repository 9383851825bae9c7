/*
 * Shows the suggested steps from the Redux store as cards, each with a button that follows its
 * link and a menu that skips it. Skipping one step and skipping all of them go through the same
 * action, told apart only by the handle. The steps aren't requested here: the home screen loads
 * them, and this block draws whatever the selector returns.
 */
import { StyleSheet, View } from "react-native";
import { navigateByText } from "@/core/navigation";
import { hasHttpProtocol, SITE_PICTURES_DOMAIN } from "@/core/requests/addresses";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type FirstStep, firstStepsSelector, skipFirstStep } from "@/data/account/firstSteps";
import { HtmlText } from "@/kit/html/HtmlText";
import { ActionSheet, CustomText, FilledButton, NativeTouchable, TarveloIcon, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { openUrl } from "@/platform/links";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const texts = strings.firstSteps;

/** The first steps that the platform suggests to a new store. Done and skipped ones disappear. */
export function FirstSteps() {
  const dispatch = useAppDispatch();
  const steps = useTypeSelector(firstStepsSelector);
  // Skipping is disabled during a load, whose answer would bring the skipped step back.
  const isLoading = useTypeSelector(({ firstSteps }) => firstSteps.fetching);
  // Without steps the header and the footer go too. The return stands below the hooks, which must
  // run in the same order on each render.
  if (!steps.length) return null;

  // Takes a step's own handle, or "all_steps" from the footer. A failure shows no message here,
  // and the catch keeps it from becoming an unhandled rejection.
  const skip = (handle: string) => {
    dispatch(skipFirstStep(handle)).catch(() => undefined);
  };

  // The steps are copied before sorting, because sort changes its array in place and this one
  // comes from the Redux store.
  return (
    <View style={styles.block}>
      <CustomText type="h4" accessibilityRole="header">
        {texts.headerTitle}
      </CustomText>
      {[...steps]
        .sort((one, other) => one.position - other.position)
        .map((step) => (
          <Step key={step.id} step={step} onSkip={() => skip(step.handle)} isLoading={isLoading} />
        ))}
      <View style={styles.footer}>
        <CustomText color="secondaryText">{texts.footerText}</CustomText>
        <TextButton title={texts.footerButton} onPress={() => skip("all_steps")} disabled={isLoading} />
      </View>
    </View>
  );
}

/**
 * One card. The menu button only opens a sheet, and the step is skipped when its single option is
 * chosen, so a stray press loses nothing.
 */
function Step({ step, onSkip, isLoading }: { step: FirstStep; onSkip: () => void; isLoading: boolean }) {
  const { title, description, button, url, image_url } = step;
  // The double negation turns an empty picture or description into false. A bare empty string
  // inside a View could make React Native complain about text outside a Text. The picture's
  // address is a path that is appended to the domain.
  return (
    <View style={styles.step}>
      {!!image_url && (
        <Image source={SITE_PICTURES_DOMAIN + image_url} style={styles.picture} contentFit="contain" aria-hidden />
      )}
      <View style={styles.texts}>
        <CustomText type="body-medium">{title}</CustomText>
        {!!description && <HtmlText html={description} />}
        <View style={styles.actions}>
          <FilledButton
            text={button}
            onPress={() => follow(url)}
            containerStyle={styles.shrinks}
            buttonStyle={styles.button}
          />
          <NativeTouchable
            onPress={() => ActionSheet.show({ options: [texts.actionsSkip], callback: onSkip })}
            disabled={isLoading}
            accessibilityLabel={spokenName(strings.spoken.menu, title)}
            style={styles.menu}
          >
            <TarveloIcon name="dot-horizon" size={24} color={colors.chevron} />
          </NativeTouchable>
        </View>
      </View>
    </View>
  );
}

/** Opens a web page, a screen ("Home") or a screen of a tab ("HomeStack/Users"). */
function follow(url: string | null) {
  // A step may come without a link, and then its button does nothing.
  if (!url) return;
  if (hasHttpProtocol(url)) {
    openUrl(url);
    return;
  }
  // "HomeStack/Users" gives the route "HomeStack" and the screen "Users", while "Home" leaves the
  // screen undefined. Parts after a second slash are dropped.
  const [route = "", screen] = url.split("/");
  navigateByText(route, screen);
}

/**
 * The menu is 44 wide around an icon of 24, which leaves 10 on each side. Its negative margin of
 * 10 therefore lines the icon up with the edge of the text column.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16 },
  step: { flexDirection: "row", gap: 16, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: colors.border },
  picture: { width: 56, height: 56 },
  texts: { flex: 1, gap: 8 },
  actions: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8, marginTop: 4 },
  shrinks: { flexShrink: 1 },
  button: { width: "auto" },
  menu: { width: 44, height: 44, marginRight: -10, alignItems: "center", justifyContent: "center" },
  footer: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", paddingVertical: 8 },
});
