import { useRef } from "react";
import { useWatch } from "react-hook-form";
import { ScrollView, StyleSheet, useWindowDimensions } from "react-native";
import { navigate } from "@/core/navigation";
import { askToLeave, isTypingInSheet } from "@/core/navigation/askToLeave";
import { selectCurrentAccount } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { Product } from "@/data/catalogue/product";
import { unitByIdSelector } from "@/data/dictionarySelectors";
import type { Decimal, LineChange, Order, OrderLine } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import type { QrCodeScannerHandle } from "@/kit/fields/QrCodeScanner";
import { FormInput, FormNumberInput } from "@/kit/formControlsIndex";
import { changesOfAny, layListOver } from "@/kit/record/typing";
import { SheetForm } from "@/kit/sheets/SheetForm";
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
  /** The line isn't in the order yet. */
  isNew?: boolean;
  /** The product, if it was just picked in the catalogue. */
  product?: Product;
  /** The present price of a product that was picked again. The sheet offers it as a change of the line. */
  price?: Decimal;
}

interface LineProps extends InSheet<EditedLine> {
  currencyCode?: string;
  /** The loaded products and bundles of the order. */
  products: readonly Product[];
  /** Whether the line's product or variant was deleted. */
  isRemoved: (line: Partial<OrderLine>) => boolean;
  disableLinesEdit?: boolean;
  /** Loads a saved order again, for its marking codes: a colleague may have scanned some meanwhile. */
  currentOrder?: () => Promise<Order>;
  /**
   * Gets the whole line, whether it is to be deleted, and only its changes. It isn't called for an existing line without
   * changes. If it returns a promise, the sheet stays open until that is fulfilled.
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
  // With large texts the whole sheet scrolls: the part for the fields would show less than two of them.
  const areTextsLarge = useTextScale() > 1.2;
  const product = products.find(({ id }) => id === line.product_id) ?? data.product;
  const bundle = products.find(({ id }) => id === line.bundle_id);
  const isGone = !isNew && isRemoved(line);
  const mayEdit = !disableLinesEdit && !isGone;

  const unitKey = line.unit || product?.unit || "";
  const unit = useTypeSelector((state) => unitByIdSelector(state, unitKey));
  const areUnitsKnown = useTypeSelector((state) => !!state.units.isLoaded);
  // It isn't known yet whether the product is sold by weight, so the quantity isn't rounded.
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
      comment,
    };
  };
  const offered = { ...stored, sale_price: readNumber(data.price ?? line.sale_price) };
  const form = useSheetForm(offered, {
    closeModal,
    formatErrors: getOrderErrors,
    report: async (entered, isDeleted, tried) => {
      const { id, variant_id, product_id } = line;
      const values = toSend(entered);
      const before = toSend(stored);
      const failed = tried.map(toSend);
      const changes = changesOfAny(values, [before, ...failed]) as LineChange | undefined;
      if (!isNew && !isDeleted && !changes) return;
      if (changes?.marking_codes && currentOrder && !isDeleted) {
        const present = (await currentOrder()).order_lines?.find((one) => one.id === id)?.marking_codes ?? [];
        // The server may have stored the codes of a failed save, which were corrected since.
        const corrected = failed
          .flatMap((one) => one.marking_codes)
          .filter((code) => !values.marking_codes.includes(code));
        changes.marking_codes = layListOver(present, values.marking_codes, [...before.marking_codes, ...corrected]);
      }
      const comment = values.comment || undefined;
      return onChange({ id, variant_id, product_id, ...values, comment }, isDeleted, changes);
    },
  });
  const { control } = form;
  const pieces = piecesOf(useWatch({ control, name: "quantity" }));

  const openCard = async (card: Product, route: "ProductInOrder" | "BundleInOrder") => {
    // The sheet closes and loses its typing.
    if (isTypingInSheet() && !(await askToLeave())) return;
    closeModal();
    navigate(route, { id: card.id, title: card.title, cachedProduct: card });
  };
  const isBundle = !!product?.product_bundle_components?.length;
  const shownBundle = isBundle ? product : bundle;

  const fields = (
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
        required={mayEdit}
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
  );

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

      {mayEdit ? (
        <SheetForm form={form} acceptText={isNew ? buttons.add : buttons.save} closeModal={closeModal}>
          {fields}
        </SheetForm>
      ) : (
        <>
          {fields}
          <FilledButton
            text={buttons.cancel}
            onPress={closeModal}
            containerStyle={styles.single}
            buttonStyle={styles.quiet}
            textStyle={styles.quietText}
          />
        </>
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

/** The sheet that adds, changes or deletes a line of an order. */
export const LineEditor = withAnimation(Line, ({ data }) => data.line.title ?? strings.cart);

/** A limit for the inputs, since a long number may be typed as the quantity. */
const MOST_CODES = 200;

const placesOf = (pieces: number) => [...Array(Math.min(pieces, MOST_CODES)).keys()];

/** The number of marking codes. Goods by weight have none. */
const piecesOf = (quantity: number | null) => (Number.isInteger(quantity) ? Number(quantity) : 0);

type Control = ReturnType<typeof useSheetForm<{ marking_codes: string[] }>>["control"];

interface MarkingCodeProps {
  place: number;
  control: unknown;
  onScan: (code: string) => void;
}

/** The input for one marking code, which can also be scanned. */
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
