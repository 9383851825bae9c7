import { type Control, useWatch } from "react-hook-form";
import type { Field } from "@/core/dictionaries";
import { useTypeSelector } from "@/core/state";
import { clientRecord } from "@/data/clients/clients";
import {
  SYSTEM_CHECKBOX_FIELD,
  SYSTEM_OBLIGATORY_TEXT,
  SYSTEM_PHONE_FIELD,
  SYSTEM_TEXT_AREA,
  SYSTEM_TEXT_FIELD,
} from "@/data/fields";
import { phoneInternationalMask } from "@/kit/fields/inputMasks";
import { FormCheckboxLine, FormInput } from "@/kit/formControlsIndex";
import { colors } from "@/theme/palettes";
import type { ClientValues } from "./clientForm";

interface SystemAdditionalFieldsProps {
  control: Control<ClientValues>;
  fields: readonly Field[];
  editable?: boolean;
}

/** The built-in fields for clients that this store uses. */
export function SystemAdditionalFields({ control, fields, editable = false }: SystemAdditionalFieldsProps) {
  const [id, registered] = useWatch({ control, name: ["id", "registered"] });
  const hasConsented = useTypeSelector((state) =>
    id ? clientRecord.select(state, id)?.consent_to_personal_data : false,
  );

  return fields.map(({ id: key, type, system_name, office_title, obligatory = false }) => {
    const field = { name: system_name ?? "", control, required: obligatory };
    const input = { ...field, placeholder: office_title, editable };

    if (type === SYSTEM_CHECKBOX_FIELD) {
      const isGiven = system_name === "consent_to_personal_data" && hasConsented;
      return (
        <FormCheckboxLine key={key} {...field} label={office_title} disabled={!editable || isGiven} withBorderBottom />
      );
    }
    if (!textKinds.includes(type)) return null;
    if (system_name === "email") {
      return (
        <FormInput
          key={key}
          {...input}
          required={obligatory || registered}
          textColor={colors.buttonText}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
        />
      );
    }
    if (type === SYSTEM_PHONE_FIELD) {
      return (
        <FormInput
          key={key}
          {...input}
          textColor={colors.buttonText}
          keyboardType="phone-pad"
          createMask={phoneInternationalMask}
          onChangeText={({ onChange }) =>
            (text) =>
              onChange(text.replace(/[^\d+]/g, ""))
            }
        />
      );
    }
    return <FormInput key={key} {...input} multiline={type === SYSTEM_TEXT_AREA} />;
  });
}

const textKinds = [SYSTEM_OBLIGATORY_TEXT, SYSTEM_TEXT_FIELD, SYSTEM_TEXT_AREA, SYSTEM_PHONE_FIELD];
