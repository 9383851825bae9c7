import { useWatch } from "react-hook-form";
import { View } from "react-native";
import { FormInput } from "@/kit/formControlsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import type { StepProps } from "./answers";
import { SingleChoice } from "./SingleChoice";
import { stepStyles } from "./stepStyles";

const texts = strings.activationDialog;

export function ProductsStep({ control }: StepProps) {
  const isOther = useWatch({ control, name: "product_range" }) === "other";
  return (
    <>
      <CustomText type="h3" accessibilityRole="header" style={stepStyles.title}>
        {texts.products}
      </CustomText>
      <SingleChoice control={control} name="product_range" question={texts.questionProducts}>
        {isOther && (
          <View style={stepStyles.inset}>
            <FormInput name="products_other" control={control} placeholder={texts.questionOtherProducts.label} />
          </View>
        )}
      </SingleChoice>
    </>
  );
}
