import { useEffect, useState } from "react";
import { ActivityIndicator, ScrollView, StyleSheet } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import { countriesSelector } from "@/data/dictionarySelectors";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { DeliveryInfo, UnsavedOrder } from "@/data/orders/order";
import type { DeliveryOffer } from "@/data/orders/orderDelivery";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { failureTexts } from "@/kit/lists/LoadFailure";
import { useLoad } from "@/kit/lists/useLoad";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { EmptyList } from "@/kit/sharedComponentsIndex";
import { AutocompleteAddress, Card, CardNB, Select, Toast } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { DeliveryMethodsList } from "./DeliveryMethodsList";

interface Params extends AcceptParams {
  title?: string;
  order: UnsavedOrder;
  onDeliveryChange: (offer: DeliveryOffer) => void;
  onLocationChange: (address: Address) => unknown;
  /** Opens the list of pick-up points. */
  goToOutletPick?: () => void;
  getDeliveryMethods: (place: Address) => Promise<DeliveryOffer[]>;
  getExternalPrice: (url: string) => Promise<DeliveryInfo[]>;
}

declare module "@/core/navigation" {
  interface Routes {
    DeliveryPick: Params;
  }
}

/** Lets the user choose the locality and the delivery method of a new order. */
export function DeliveryPickScreen({ navigation, route }: ScreenProps<"DeliveryPick">) {
  const { order = {}, onDeliveryChange, onLocationChange, goToOutletPick } = route.params;
  const [place, setPlace] = useState<Address>(() => placeOf(order));
  const [isMoved, setMoved] = useState(false);
  const countries = useTypeSelector(countriesSelector);
  const { offers, isLoading, failure, refresh } = useOffers(route.params, place);

  const present = { id: order.delivery_variant_id, option: order.delivery_info?.title };
  const [picked, setPicked] = useState<Choice | undefined>(present.id ? present : undefined);
  // The first method is the default, but not after a change of the locality.
  const current = picked ?? (isMoved ? undefined : offers[0] && choiceOf(offers[0]));
  const selected = current ? indexOf(offers, current) : -1;

  const move = (next: Address) => {
    setPlace(next);
    setMoved(true);
    setPicked(undefined);
    if (next.full_locality_name) onLocationChange?.(next);
  };

  const accept = () => {
    const offer = offers[selected];
    if (!offer) {
      Toast.showError(strings.chooseDeliveryType);
      return false;
    }
    const isSame = offer.id === present.id && (!offer.delivery_info || offer.delivery_info.title === present.option);
    if (isMoved || !isSame) onDeliveryChange?.(offer);
    navigation.goBack();
    if (offer.type === DELIVERY_VARIANT_PICK_UP) goToOutletPick?.();
  };
  useHeaderParams(navigation, { title: strings.chooseDeliveryType, acceptFunction: accept, withoutGoingBack: true });

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <Card>
        <WithDictionaries names={["countries"]} isPadded>
          <Select
            label={strings.country}
            required
            options={countries}
            valueName="code"
            value={place.country}
            onChange={({ code }) =>
              move({ ...place, country: code, full_locality_name: null, zip: null, kladr_json: {} })
            }
          />
        </WithDictionaries>
        <AutocompleteAddress
          label={strings.fullLocalityName}
          value={place.full_locality_name}
          country={place.country ?? undefined}
          screenTitle={strings.enterCity}
          onChange={(found) =>
            move({ ...place, full_locality_name: found.result, zip: found.zip ?? null, kladr_json: found })
          }
        />
      </Card>
      {!isLoading && failure && (
        <EmptyList {...failureTexts[failure]} buttonText={strings.buttons.repeat} onPress={refresh} />
      )}
      {!isLoading && !failure && !!place.full_locality_name && offers.length === 0 && (
        <EmptyList text={strings.emptyList.emptySearch} secondaryText=" " />
      )}
      {offers.length > 0 && (
        <CardNB accessibilityRole="radiogroup">
          <DeliveryMethodsList
            methods={offers}
            selected={selected}
            currency={getSymbol((order as { currency_code?: string }).currency_code)}
            onPress={(index) => offers[index] && setPicked(choiceOf(offers[index]))}
          />
        </CardNB>
      )}
      {/* Below the methods, which can already be pressed while the prices of outside services load. */}
      {isLoading && <ActivityIndicator size="large" color={colors.loader} style={styles.loader} />}
    </ScrollView>
  );
}

interface Choice {
  id?: DeliveryOffer["id"] | null;
  /** The title of one of the options that a delivery service offers. */
  option?: string | null;
}

const choiceOf = ({ id, delivery_info }: DeliveryOffer): Choice => ({ id, option: delivery_info?.title });

/** Falls back to the first option of the offer: the service may have split it after the choice. */
function indexOf(offers: readonly DeliveryOffer[], { id, option }: Choice) {
  const exact = offers.findIndex((offer) => offer.id === id && (offer.delivery_info?.title ?? "") === (option ?? ""));
  return exact >= 0 ? exact : offers.findIndex((offer) => offer.id === id);
}

function placeOf({ shipping_address }: { shipping_address?: Address | null }): Address {
  const { country, kladr_json, zip, full_locality_name } = shipping_address ?? {};
  return { country: country || kladr_json?.country || null, zip, kladr_json, full_locality_name };
}

/** The delivery methods for a locality. Options and prices of outside services are added as they arrive. */
function useOffers({ getDeliveryMethods, getExternalPrice }: Partial<Params>, place: Address) {
  const { answer, failure, refreshing, refresh } = useLoad(
    () => async () => (await getDeliveryMethods?.(place)) ?? [],
    place.full_locality_name ? JSON.stringify(place) : null,
  );
  const [options, setOptions] = useState<Record<DeliveryOffer["id"], DeliveryInfo[]>>({});
  const outside = (answer ?? []).filter(({ external_url, api_version }) => external_url && api_version === "v2");

  useEffect(() => {
    let isWanted = true;
    setOptions({});
    for (const { id, external_url } of outside) {
      const take = (infos: DeliveryInfo[]) => isWanted && setOptions((now) => ({ ...now, [id]: infos }));
      getExternalPrice?.(external_url ?? "").then(
        (infos) => take(Array.isArray(infos) ? infos : []),
        () => take([]),
      );
    }
    return () => {
      isWanted = false;
    };
  }, [answer]);

  const offers = [...(answer ?? [])]
    .sort((one, other) => one.position - other.position)
    .flatMap((offer) => {
      const infos = options[offer.id] ?? [];
      const split = infos.map((info) => ({ ...offer, delivery_info: { ...info, delivery_variant_id: offer.id } }));
      return split.length > 0 ? split : offer;
    });
  return { offers, failure, refresh, isLoading: refreshing || outside.some(({ id }) => !options[id]) };
}

const styles = StyleSheet.create({
  content: { paddingVertical: 16 },
  loader: { marginVertical: 16 },
});
