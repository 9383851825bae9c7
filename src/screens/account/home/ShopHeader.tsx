/*
 * Shows the store's name, a link to its site and a button for the web settings. The account may
 * still be missing while the home screen loads, and then a general name stands in and the link is
 * left out. The link keeps its own busy state, so opening the site doesn't re-render the rest of
 * the row.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { navigate } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { buildUrl } from "@/core/requests/addresses";
import type { Account } from "@/core/session/accountRequests";
import { useAppDispatch } from "@/core/state";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** The store's name, with links to its site and its settings. */
export function ShopHeader({ account }: { account?: Account }) {
  // The texts get 73% of the window, for example 292 of 400. The remaining 108 hold the settings
  // button of 56 and the row's left padding of 16.
  const { width } = useWindowDimensions();
  const title = strings.shopSettings.settings;
  return (
    <View style={styles.row}>
      <View style={{ width: width * 0.73 }}>
        <CustomText type="h4" numberOfLines={1} accessibilityRole="header">
          {account?.title || strings.shop}
        </CustomText>
        {account && <SiteLink account={account} />}
      </View>
      <NativeTouchable
        onPress={() => navigate("WebViewBo", { title, path: "/admin2/settings" })}
        accessibilityLabel={title}
        style={styles.settings}
      >
        <TarveloIcon name="settings" size={24} color={colors.icon} />
      </NativeTouchable>
    </View>
  );
}

/**
 * Needs a loaded account, because both the label and the address come from its host.
 */
function SiteLink({ account: { shop_host, shop_host_protocol } }: { account: Account }) {
  const dispatch = useAppDispatch();
  const [isOpening, runOnce] = useRunOnce();
  // The address is joined from the protocol and the host and opened through a dispatched action.
  // While that is pending, isOpening marks the link as busy.
  const open = () => runOnce(() => dispatch(openBackOfficePath(buildUrl(shop_host_protocol, shop_host), false)));
  // The spinner is as large as the icon it replaces, so the host's text doesn't jump.
  return (
    <NativeTouchable
      onPress={open}
      accessibilityRole="link"
      accessibilityLabel={shop_host}
      accessibilityState={{ busy: isOpening }}
      style={styles.link}
    >
      <CustomText color="buttonText" numberOfLines={1} style={styles.host}>
        {shop_host}
      </CustomText>
      {isOpening ? (
        <ActivityIndicator size={16} color={colors.loader} />
      ) : (
        <TarveloIcon name="external-link" size={16} color={colors.buttonText} />
      )}
    </NativeTouchable>
  );
}

/**
 * The link is only as wide as its content, so the empty space beside it can't be pressed. A long
 * host shrinks and is cut, which keeps the icon in view.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingLeft: 16 },
  link: {
    alignSelf: "flex-start",
    maxWidth: "100%",
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
  },
  host: { flexShrink: 1 },
  settings: { width: 56, height: 56, alignItems: "center", justifyContent: "center" },
});
