import type { ComponentProps } from "react";
import type { FieldPath, FieldValues } from "react-hook-form";
import { strings } from "@/texts/strings";
import { FormSelect } from "./FormSelect";

type SelectProps<Values extends FieldValues> = ComponentProps<typeof FormSelect<Values, FieldPath<Values>>>;

/** The sales channel of a filter. */
export const FormChannelSelect = <Values extends FieldValues>(props: Omit<SelectProps<Values>, "name" | "label">) => (
  <FormSelect
    {...props}
    name={"sales_channel_id" as FieldPath<Values>}
    // The first letter of the key is Cyrillic.
    label={strings.salesChannels.сhannel}
  />
);
