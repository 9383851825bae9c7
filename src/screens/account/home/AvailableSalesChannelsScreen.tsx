/*
 * Lists the channels that can still be connected and opens the web page of the pressed one. That
 * page receives reload as its callback, through which the rest of the app catches up with what was
 * done there. The list's rows belong to this screen, whereas the connected channels are in the
 * Redux store, so the two are loaded separately.
 */
import { StyleSheet } from "react-native";
import { type AvailableSalesChannel, getAvailableSalesChannels, getSalesChannels } from "@/core/dictionaries";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch } from "@/core/state";
import { PagedList } from "@/kit/lists/PagedList";
import { useLoadedRows } from "@/kit/lists/useLoadedRows";
import { SalesChannelsThumb } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

declare module "@/core/navigation" {
  interface Routes {
    AvailableSalesChannels: undefined;
  }
}

/** The sales channels that the store doesn't use yet. */
export function AvailableSalesChannelsScreen({ navigation }: ScreenProps<"AvailableSalesChannels">) {
  const dispatch = useAppDispatch();
  const list = useLoadedRows(getAvailableSalesChannels);

  // It may name reload before its declaration, because it runs only on a press, when both
  // constants are set.
  const connect = ({ title, path }: AvailableSalesChannel) =>
    navigation.navigate("WebViewBo", { title, path, unmountedCallback: reload });

  // A newly connected channel has to leave this list and join the store's channels on the home
  // tab, so both are requested.
  const reload = () => {
    // Nothing waits for this request. Its failure is swallowed to avoid an unhandled rejection,
    // and the list is refreshed either way.
    dispatch(getSalesChannels()).catch(() => undefined);
    list.refresh();
  };

  return (
    <PagedList
      list={list}
      renderItem={(channel, press) => (
        <NativeTouchable onPress={() => press(channel)} style={styles.row}>
          <SalesChannelsThumb keys={[channel.id]} />
          <CustomText style={styles.title}>{channel.title}</CustomText>
          <TarveloIcon name="plus-box" size={24} color={colors.primary} />
        </NativeTouchable>
      )}
      onPress={connect}
      // The default second line is about a search, which this list doesn't have.
      empty={{ text: strings.salesChannels.emptyChannels, secondaryText: "" }}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  title: { flex: 1 },
});
