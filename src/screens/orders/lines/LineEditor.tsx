import { useRef } from "react";
import { useWatch } from "react-hook-form";
import { ScrollView, StyleSheet, useWindowDimensions } from "react-native";
import { navigate } from "@/core/navigation";
import { selectCurrentAccount } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { Product } from "@/data/catalogue/product";
import { unitByIdSelector } from "@/data/dictionarySelectors";
import type { Decimal, LineChange, Order, OrderLine } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import type { QrCodeScannerHandle } from "@/kit/fields/QrCodeScanner";
import { FormInput, FormNumberInput } from "@/kit/formControlsIndex";
import { changesOf, layListOver } from "@/kit/record/typing";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText, FilledButton, NativeTouchable, QrCodeScanner, TarveloIcon } from "@/kit/uiKitIndex";
import { useTextScale } from "@/platform/textSize";
import { getSymbol } from "@/texts/currency";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { getOrderErrors } from "../card/orderForm";

const { buttons } = strings;

export interface EditedLine {
  line: Partial<OrderLine>;
  /** It isn't in the order yet. */
  isNew?: boolean;
  /** Where the product was just picked. */
  product?: Product;
  /** The product's present price, where it was picked again. It is offered as a change of the line. */
  price?: Decimal;
}

interface LineProps extends InSheet<EditedLine> {
  currencyCode?: string;
  /** Those that are known of the order's products and bundles. */
  products: readonly Product[];
  /** The store has said that there is no such product or variant any more. */
  isRemoved: (line: Partial<OrderLine>) => boolean;
  disableLinesEdit?: boolean;
  /** Loads a stored order as it is now: a colleague may scan marking codes of the same line. */
  currentOrder?: () => Promise<Order>;
  /**
   * Gets the line as it is to be, or with true the one to be deleted, and what was changed of it here. It isn't called for a
   * line without changes. If it gives a promise, the sheet stays until then.
   */
  onChange: (line: LineChange, isDeleted: boolean, changes?: LineChange) => unknown;
}

function Line({
  data,
  currencyCode,
  products,
  isRemoved,
  disableLinesEdit = false,
  currentOrder,
  onChange,
  closeModal,
}: LineProps) {
  const { line, isNew = false } = data;
  const { height } = useWindowDimensions();
  // Then the whole sheet scrolls: the fields would have room for less than two.
  const areTextsLarge = useTextScale() > 1.2;
  const product = products.find(({ id }) => id === line.product_id) ?? data.product;
  const bundle = products.find(({ id }) => id === line.bundle_id);
  const isGone = !isNew && isRemoved(line);
  const mayEdit = !disableLinesEdit && !isGone;

  const unitKey = line.unit || product?.unit || "";
  const unit = useTypeSelector((state) => unitByIdSelector(state, unitKey));
  const areUnitsKnown = useTypeSelector((state) => !!state.units.isLoaded);
  // Nobody knows yet whether it is sold by weight.
  const isUnitOpen = unitKey ? !areUnitsKnown : !product && !isGone;
  const hasComments = useTypeSelector(selectCurrentAccount)?.order_line_comments_enabled;

  const needsCodes = !isNew && !!line.requires_marking;
  const stored = {
    sale_price: readNumber(line.sale_price),
    quantity: readNumber(line.quantity),
    comment: line.comment ?? "",
    marking_codes: line.marking_codes ?? [],
  };
  const toSend = ({ sale_price, quantity, comment, marking_codes }: typeof stored) => {
    const pieces = mayEdit && needsCodes ? piecesOf(quantity) : 0;
    return {
      sale_price,
      quantity: quantity === null || isUnitOpen ? quantity : Number(quantity.toFixed(unit?.precision ?? 0)),
      marking_codes: (pieces ? marking_codes.slice(0, pieces) : marking_codes).filter(Boolean),
      comment: comment || line.comment ? comment : undefined,
    };
  };
  const offered = { ...stored, sale_price: readNumber(data.price ?? line.sale_price) };
  const form = useSheetForm(offered, {
    closeModal,
    formatErrors: getOrderErrors,
    report: async (entered, isDeleted) => {
      const { id, variant_id, product_id } = line;
      const values = toSend(entered);
      const before = toSend(stored);
      const changes = changesOf(values, before) as LineChange | undefined;
      if (!isNew && !isDeleted && !changes) return;
      if (changes?.marking_codes && currentOrder && !isDeleted) {
        const present = (await currentOrder()).order_lines?.find((one) => one.id === id)?.marking_codes ?? [];
        changes.marking_codes = layListOver(present, values.marking_codes, before.marking_codes);
      }
      return onChange({ id, variant_id, product_id, ...values }, isDeleted, changes);
    },
  });
  const { control } = form;
  const pieces = piecesOf(useWatch({ control, name: "quantity" }));

  const openCard = (card: Product, route: "ProductInOrder" | "BundleInOrder") => {
    closeModal();
    navigate(route, { id: card.id, title: card.title, cachedProduct: card });
  };
  const isBundle = !!product?.product_bundle_components?.length;
  const shownBundle = isBundle ? product : bundle;

  return (
    <>
      <CustomText type="body-medium" style={styles.title}>
        {line.title}
      </CustomText>
      {!isNew && !isGone && (shownBundle ?? product) && (
        <FilledButton
          text={shownBundle ? strings.goToBundle : strings.goToProduct}
          onPress={() =>
            shownBundle ? openCard(shownBundle, "BundleInOrder") : product && openCard(product, "ProductInOrder")
          }
          containerStyle={styles.card}
          buttonStyle={styles.quiet}
          textStyle={styles.quietText}
        />
      )}
      {isGone && <CustomText color="danger">{strings.texts.productOrVariantWasDelete}</CustomText>}

      <ScrollView
        style={!areTextsLarge && { maxHeight: height * 0.4 }}
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
      >
        <FormNumberInput
          name="sale_price"
          control={control}
          placeholder={`${strings.price} ${getSymbol(currencyCode)}`}
          min={0}
          editable={mayEdit}
          required={mayEdit}
        />
        <FormNumberInput
          name="quantity"
          control={control}
          placeholder={unit ? `${strings.quantity} (${unit.title})` : strings.quantity}
          min={0}
          withSteps={mayEdit}
          editable={mayEdit}
        />
        {hasComments && (
          <FormInput name="comment" control={control} placeholder={strings.comment} multiline editable={mayEdit} />
        )}
        {mayEdit &&
          needsCodes &&
          placesOf(pieces).map((place) => (
            <MarkingCode
              key={place}
              place={place}
              control={control}
              onScan={(code) => {
                form.setValue(`marking_codes.${place}`, code);
                trackEvent("scan_qr_in_order");
              }}
            />
          ))}
      </ScrollView>

      {mayEdit ? (
        <SheetButtons
          cancel={{ text: buttons.cancel, onPress: closeModal }}
          accept={{ text: isNew ? buttons.add : buttons.save, onPress: form.accept, fetching: form.isSaving }}
        />
      ) : (
        <FilledButton
          text={buttons.cancel}
          onPress={closeModal}
          containerStyle={styles.single}
          buttonStyle={styles.quiet}
          textStyle={styles.quietText}
        />
      )}
      {!isNew && !disableLinesEdit && (
        <FilledButton
          text={buttons.delete}
          onPress={form.remove}
          disabled={form.isSaving}
          containerStyle={styles.single}
          buttonStyle={styles.delete}
        />
      )}
    </>
  );
}

/** Lets a line of an order be changed, or a new one be added. */
export const LineEditor = withAnimation(Line, ({ data }) => data.line.title ?? strings.cart);

/** More pieces than anyone marks with a phone: a long number being typed must not fill the sheet. */
const MOST_CODES = 200;

const placesOf = (pieces: number) => [...Array(Math.min(pieces, MOST_CODES)).keys()];

/** Only whole pieces have codes. */
const piecesOf = (quantity: number | null) => (Number.isInteger(quantity) ? Number(quantity) : 0);

type Control = ReturnType<typeof useSheetForm<{ marking_codes: string[] }>>["control"];

interface MarkingCodeProps {
  place: number;
  control: unknown;
  onScan: (code: string) => void;
}

/** The code of one piece, typed or read with the camera. */
function MarkingCode({ place, control, onScan }: MarkingCodeProps) {
  const scanner = useRef<QrCodeScannerHandle>(null);
  const label = `${strings.marking_code} ${place + 1}`;
  return (
    <>
      <FormInput
        name={`marking_codes.${place}`}
        control={control as Control}
        placeholder={label}
        autoCapitalize="none"
        autoCorrect={false}
        enablesReturnKeyAutomatically
        rightComponent={
          <NativeTouchable
            onPress={() => scanner.current?.openScanner()}
            accessibilityLabel={spokenName(buttons.camera, label)}
            style={styles.scan}
          >
            <TarveloIcon name="qr" size={24} color={colors.primary} />
          </NativeTouchable>
        }
      />
      <QrCodeScanner ref={scanner} successCallback={onScan} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  quiet: { width: "100%", backgroundColor: colors.filledButtonDisabled },
  quietText: { color: colors.text },
  card: { marginBottom: 16 },
  single: { marginTop: 12 },
  delete: { width: "100%", backgroundColor: colors.danger },
  scan: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
