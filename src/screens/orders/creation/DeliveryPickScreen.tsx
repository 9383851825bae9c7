import { useEffect, useRef, useState } from "react";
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
  /** Resolves to false if the server has refused the place. */
  onLocationChange: (address: Address) => Promise<boolean>;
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
  const [first] = useState(() => placeOf(order));
  const [place, setPlace] = useState(first);
  /** The last place that the server has accepted. */
  const accepted = useRef(first);
  const countries = useTypeSelector(countriesSelector);
  const [picked, setPicked] = useState<Choice>();
  const { delivery_variant_id: id, delivery_info } = order;
  // In another place nothing is chosen at first.
  const present = id && place === first ? { id, delivery_info } : undefined;
  const { offers, isLoading, failure, refresh } = useOffers(route.params, place, present);
  const current = picked ?? present ?? (place === first ? offers[0] : undefined);
  const selected = current ? indexOf(offers, current) : -1;

  const move = async (next: Address) => {
    setPlace(next);
    setPicked(undefined);
    if (!next.full_locality_name || !onLocationChange) return;
    if (await onLocationChange(next)) accepted.current = next;
    // The shown methods would be those of a place that the order didn't get.
    else setPlace((now) => (now === next ? accepted.current : now));
  };

  const accept = () => {
    const offer = offers[selected];
    if (!offer) {
      Toast.showError(strings.chooseDeliveryType);
      return false;
    }
    onDeliveryChange?.(offer);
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
            onPress={(index) => setPicked(offers[index])}
          />
        </CardNB>
      )}
      {/* Below the methods, which can already be pressed while the prices of outside services load. */}
      {isLoading && <ActivityIndicator size="large" color={colors.loader} style={styles.loader} />}
    </ScrollView>
  );
}

/** A delivery method, or one of the options that its outside service offers. */
type Choice = Pick<DeliveryOffer, "id" | "delivery_info">;

/** The offer that is most like the choice: since then the price may have changed, or the service may have split the offer. */
function indexOf(offers: readonly DeliveryOffer[], { id, delivery_info }: Choice) {
  let alike = offers.filter((offer) => offer.id === id);
  for (const read of [titleOf, dayOf, priceOf]) {
    const closer = alike.filter((offer) => read(offer.delivery_info) === read(delivery_info));
    if (closer.length > 0) alike = closer;
  }
  return alike[0] ? offers.indexOf(alike[0]) : -1;
}

const titleOf = (option?: DeliveryInfo | null) => option?.title ?? "";
const dayOf = (option?: DeliveryInfo | null) => option?.delivery_interval?.description ?? "";
const priceOf = (option?: DeliveryInfo | null) => Number(option?.price);

function placeOf({ shipping_address }: { shipping_address?: Address | null }): Address {
  const { country, kladr_json, zip, full_locality_name } = shipping_address ?? {};
  return { country: country || kladr_json?.country || null, zip, kladr_json, full_locality_name };
}

/**
 * The delivery methods for a locality. Options and prices of outside services are added as they arrive. Until then the
 * order's present option stays.
 */
function useOffers({ getDeliveryMethods, getExternalPrice }: Partial<Params>, place: Address, present?: Choice) {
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
      const held = offer.id === present?.id && outside.includes(offer) ? present.delivery_info : undefined;
      const infos = options[offer.id] ?? (held ? [held] : []);
      const split = infos.map((info) => ({ ...offer, delivery_info: { ...info, delivery_variant_id: offer.id } }));
      return split.length > 0 ? split : offer;
    });
  return { offers, failure, refresh, isLoading: refreshing || outside.some(({ id }) => !options[id]) };
}

const styles = StyleSheet.create({
  content: { paddingVertical: 16 },
  loader: { marginVertical: 16 },
});
