import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { navigate } from "@/core/navigation";
import type { Product, Variant } from "@/data/catalogue/product";
import { strings } from "@/texts/strings";

/** Returns a function that opens the catalogue. `onPicked` gets the chosen variant after the way back. */
export function useProductPicker(onPicked: (variant: Variant, quantity: number, product: Product) => void) {
  const navigation = useNavigation();
  const { key, name, params } = useRoute();

  return () =>
    navigate("ProductsInOrder", {
      title: strings.products,
      keyToReturn: key,
      choiseMode: true,
      hideSettingsButton: true,
      choiceCallback: (variant, quantity, _, product) => {
        const { id } = (params ?? {}) as { id?: unknown };
        navigation.dispatch(StackActions.popTo(name, id ? { id } : {}, { merge: true }));
        onPicked(variant, quantity, product);
      },
    });
}
