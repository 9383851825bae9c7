import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { navigate } from "@/core/navigation";
import type { Product, Variant } from "@/data/catalogue/product";
import { strings } from "@/texts/strings";

/** Returns a function that opens the catalogue. `onPicked` gets the chosen variant after the way back. */
export function useProductPicker(onPicked: (variant: Variant, quantity: number, product: Product) => void) {
  const navigation = useNavigation();
  const { key, name, params } = useRoute();
  // The order may have changed since the catalogue was opened.
  const pick = useStableCallback(onPicked);

  return () =>
    navigate("ProductsInOrder", {
      title: strings.products,
      keyToReturn: key,
      choiseMode: true,
      hideSettingsButton: true,
      choiceCallback: (variant, quantity, _, product) => {
        const { id } = (params ?? {}) as { id?: unknown };
        navigation.dispatch(StackActions.popTo(name, id ? { id } : {}, { merge: true }));
        pick(variant, quantity, product);
      },
    });
}
