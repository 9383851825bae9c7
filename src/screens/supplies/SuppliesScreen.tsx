import { StyleSheet, View } from "react-native";
import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { suppliesList } from "@/data/supplies/supplies";
import { PagedList } from "@/kit/lists/PagedList";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { usePagedList } from "@/kit/lists/usePagedList";
import { ActionButton, FiltersRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import suppliesPicture from "../../../assets/empty-list/supplies.png";
import { SuppliesStatusesFilter } from "./SuppliesStatusesFilter";
import { SupplyRow } from "./SupplyRow";
import { supplyTitle } from "./supplyState";
import { useMayCreateSupply } from "./useMayCreateSupply";

declare module "@/core/navigation" {
  interface Routes {
    Supplies: undefined;
  }
}

export function SuppliesScreen({ navigation }: ScreenProps<"Supplies">) {
  const dispatch = useAppDispatch();
  const list = usePagedList(suppliesList);
  useDictionaries(["siteCurrencies"]);
  const mayCreate = useMayCreateSupply();
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();
  // Not for the status, which the filters row shows itself.
  const isFiltered = hasFilters(useTypeSelector(suppliesList.filter), ["supply_statuses"]);

  return (
    <View style={styles.screen}>
      <View style={styles.filters}>
        <FiltersRow
          filtersClick={() => navigation.navigate("SuppliesFilters", {})}
          hasFilters={isFiltered}
          rightComponent={<SuppliesStatusesFilter />}
        />
      </View>
      {isButtonVisible && mayCreate && !list.noAccess && (
        <ActionButton label={strings.supplies.createSupply} onPress={() => navigation.navigate("CreateSupply", {})} />
      )}
      <PagedList
        list={list}
        renderItem={(supply, press) => <SupplyRow item={supply} onPress={press} />}
        onPress={(supply) => navigation.navigate("Supply", { id: supply.id, title: supplyTitle(supply) })}
        onScroll={onScroll}
        bottom={96}
        empty={{
          image: suppliesPicture,
          text: strings.supplies.noSupplies,
          secondaryText: strings.supplies.emptyDescription,
          noAccess: list.noAccess,
          hasFilters: isFiltered,
          removeFilters: () => dispatch(resetFilter(FiltersNames.Supplies)),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden", backgroundColor: colors.screenBackground },
  filters: {
    flexDirection: "row",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
});
