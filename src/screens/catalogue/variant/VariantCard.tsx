import { useRef } from "react";
import { useTypeSelector } from "@/core/state";
import { INFINITY_SYMBOL } from "@/data/catalogue/infinitySymbol";
import type { Product } from "@/data/catalogue/product";
import { priceKindsSelector, unitByIdSelector } from "@/data/dictionarySelectors";
import type { Decimal } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RfStyledInput } from "@/kit/record/rfInputsIndex";
import { useCardInput } from "@/kit/record/useCardInput";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { PriceEditor } from "../PriceEditor";
import { QuantityEditor } from "../QuantityEditor";
import { PriceCard } from "./PriceCard";
import { useSitePrice } from "./siteCurrency";

interface VariantCardProps {
  product: Pick<Product, "currency_code" | "unit">;
  editable?: boolean;
  withoutCostPrice?: boolean;
  /** Leaves out the store's additional kinds of prices. */
  withoutCustomPrices?: boolean;
}

/** The prices, stock and measures of a variant, as fields of the surrounding `RecordForm`. */
export function VariantCard({
  product,
  editable = true,
  withoutCostPrice = false,
  withoutCustomPrices = false,
}: VariantCardProps) {
  const kinds = useTypeSelector(priceKindsSelector);
  const unit = useTypeSelector((state) => unitByIdSelector(state, product.unit)?.title);
  const shared = { product, editable };
  useDictionaries(["units", "siteCurrencies", "stockCurrencies"]);

  return (
    <>
      <FieldsCard>
        <Price name="price" title={`${strings.price} *`} {...shared} />
        <Price name="old_price" title={strings.oldPrice} {...shared} />
        {!withoutCostPrice && <Price name="cost_price" title={strings.purchasePrice} {...shared} />}
        {!withoutCustomPrices && (
          <WithDictionaries names={["priceKinds"]}>
            {kinds.map(({ variant_price_method_name: name, title }) => (
              <Price key={name} name={name} title={title} {...shared} />
            ))}
          </WithDictionaries>
        )}
      </FieldsCard>
      <FieldsCard>
        <RfStyledInput name="sku" label={strings.itemId} editMode={editable} />
        <RfStyledInput name="dimensions" label={strings.variantDimensions} editMode={editable} />
        <Quantity
          name="quantity"
          title={strings.quantityAlt}
          unit={unit}
          editable={editable}
          emptyText={INFINITY_SYMBOL}
        />
        <Quantity name="weight" title={strings.weight} unit={strings.weightUnit} editable={editable} isText />
      </FieldsCard>
    </>
  );
}

interface FigureProps {
  name: string;
  title: string;
  editable: boolean;
}

function Price({ name, title, product, editable }: FigureProps & Pick<VariantCardProps, "product">) {
  const { value, error, change } = useCardInput<Decimal | null>({ name });
  const sheet = useRef<SheetHandle<{ sale_price?: Decimal | null; title?: string }>>(null);
  const toSitePrice = useSitePrice(product);

  return (
    <>
      <PriceCard
        name={title}
        value={`${readNumber(value) ?? "-"} ${getSymbol(product.currency_code)}`}
        converted={toSitePrice?.(value)}
        error={error}
        onPress={editable ? () => sheet.current?.show({ sale_price: value, title }) : undefined}
      />
      <PriceEditor ref={sheet} onChange={({ sale_price }) => change(sale_price)} />
    </>
  );
}

interface QuantityProps extends FigureProps {
  unit?: string;
  /** Shown for a missing value. */
  emptyText?: string;
  /** The server stores the value as a string. */
  isText?: boolean;
}

function Quantity({ name, title, unit = "", editable, emptyText = "-", isText = false }: QuantityProps) {
  const { value, error, change } = useCardInput<Decimal | null>({ name });
  const sheet = useRef<SheetHandle<{ quantity?: Decimal | null; unit?: string }>>(null);

  return (
    <>
      <PriceCard
        name={title}
        value={`${readNumber(value) ?? emptyText} ${unit}`}
        color={!isText && readNumber(value) === 0 ? "danger" : undefined}
        error={error}
        onPress={editable ? () => sheet.current?.show({ quantity: value, unit }) : undefined}
      />
      <QuantityEditor
        ref={sheet}
        placeholder={title}
        emptyText={emptyText}
        onChange={({ quantity }) => change(isText && quantity !== null ? String(quantity) : quantity)}
      />
    </>
  );
}
