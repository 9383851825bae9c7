import type { ReactElement, ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT } from "@/theme/sizes";
import { headerShadow } from "../header/ShadowLine";
import { LoadFailure } from "../lists/LoadFailure";
import { NoRows } from "../lists/PagedList";
import { RefreshControl } from "../lists/RefreshControl";
import { searchBarHeight } from "../lists/SearchBar";
import type { LoadedFigures } from "./useFigures";

interface FiguresScreenProps {
  filtersRow: ReactElement;
  /** The main figures: if they fail to load, the screen shows only the failure. */
  figures: LoadedFigures;
  /** Other loads, which pull to refresh also starts. */
  beside?: readonly Pick<LoadedFigures, "refresh" | "refreshing">[];
  children: ReactNode;
}

/** Cards of figures below their filter. Figures of the previous filter are pale until the new ones have loaded. */
export function FiguresScreen({ filtersRow, figures, beside = [], children }: FiguresScreenProps) {
  const { failure, noAccess, isKnown, isCurrent } = figures;
  const loads = [figures, ...beside];
  const refresh = () => {
    for (const load of loads) load.refresh();
  };

  return (
    <View style={styles.screen}>
      <View style={styles.filtersRow}>{filtersRow}</View>
      <ScrollView
        refreshControl={<RefreshControl refreshing={loads.some(({ refreshing }) => refreshing)} onRefresh={refresh} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {noAccess || (failure && !isCurrent) ? (
          <View style={styles.empty}>
            <NoRows list={{ ...figures, refresh, failure: noAccess ? undefined : failure }} empty={{ noAccess }} />
          </View>
        ) : (
          <>
            {failure && <LoadFailure failure={failure} repeat={refresh} />}
            <View style={isKnown && !isCurrent && styles.old}>{children}</View>
          </>
        )}
      </ScrollView>
    </View>
  );
}

const FILTERS_ROW = FILTERSBAR_HEIGHT + 5;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  filtersRow: {
    ...headerShadow,
    zIndex: 1,
    height: FILTERS_ROW,
    paddingHorizontal: 16,
    flexDirection: "row",
    justifyContent: "space-between",
    backgroundColor: colors.screenBackground,
  },
  content: { flexGrow: 1, paddingBottom: 16 },
  // At the same height as in lists with a search bar, so that it doesn't jump from tab to tab.
  empty: { flexGrow: 1, paddingTop: searchBarHeight(true) - FILTERS_ROW },
  old: { opacity: 0.4 },
});
