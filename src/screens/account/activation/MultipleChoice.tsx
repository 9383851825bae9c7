import type { Control } from "react-hook-form";
import { useWatch } from "react-hook-form";
import { View } from "react-native";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { FormCheckboxGroup, FormInput } from "@/kit/formControlsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import type { Answers } from "./answers";
import { stepStyles } from "./stepStyles";

interface Props {
  control: Control<Answers>;
  name: "content_systems" | "platforms" | "where_to_sell" | "channels_to_sell";
  text: string;
  options: { id: string; label: string }[];
  /** The text field for the answer "other". */
  other?: { name: "content_systems_other" | "platforms_other" | "channels_other"; placeholder: string };
}

/** A question with several possible answers. Sales channels have their logos. */
export function MultipleChoice({ control, name, text, options, other }: Props) {
  const isOther = useWatch({ control, name }).includes("other");
  return (
    <>
      <CustomText type="h4" style={stepStyles.question}>
        {text}
      </CustomText>
      <View style={[stepStyles.card, stepStyles.inset]}>
        <FormCheckboxGroup
          name={name}
          control={control}
          options={options.map((option) => ({ ...option, icon: <Logo id={option.id} /> }))}
        />
        {isOther && other && <FormInput {...other} control={control} />}
      </View>
    </>
  );
}

function Logo({ id }: { id: string }) {
  const picture = salesChannelsLogo[id];
  return picture && <Image source={picture} style={{ width: 24, height: 24 }} aria-hidden />;
}
