import { FlashList } from "@shopify/flash-list";
import type { ReactElement, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { NoRows } from "@/kit/lists/PagedList";
import type { PagedRows } from "@/kit/lists/usePagedList";
import { ActionButton } from "@/kit/sharedComponentsIndex";
import { ActivityIndicatorCustom, CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { Named } from "./useChosen";

interface Props {
  rows: readonly Named[];
  searchText: string;
  renderItem: (item: Named) => ReactElement;
  header: ReactElement;
  isBusy: boolean;
  /** The state of the load, if the rows are loaded. */
  list?: Pick<PagedRows<unknown>, "refreshing" | "failure" | "refresh">;
  /** Called by the floating button, which is missing without it. */
  add?: () => void;
  children: ReactNode;
}

/** A list of options, properties or values, which can be searched by title. */
export function NamedList({ rows, searchText, renderItem, header, isBusy, list, add, children }: Props) {
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();
  const isMissing = rows.length === 0 && (list?.refreshing || list?.failure);

  return (
    <View style={styles.screen}>
      <ActivityIndicatorCustom fetching={isBusy || (rows.length === 0 && !!list?.refreshing)} />
      {add && isButtonVisible && <ActionButton label={strings.buttons.add} onPress={add} />}
      <FlashList
        data={search(rows, searchText)}
        renderItem={({ item }) => renderItem(item)}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={header}
        ListEmptyComponent={
          isMissing && list ? (
            <NoRows list={list} empty={{}} />
          ) : (
            <CustomText color="secondaryText" style={styles.noResults}>
              {strings.noResults}
            </CustomText>
          )
        }
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
      />
      <KeyboardSpacer />
      {children}
    </View>
  );
}

function search(rows: readonly Named[], text: string) {
  if (text.length < 2) return rows;
  const wanted = text.toLowerCase();
  return rows.filter(({ title }) => title.toLowerCase().includes(wanted));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  // Room for the floating button below the last row.
  content: { paddingBottom: 96 },
  noResults: { padding: 16 },
});
