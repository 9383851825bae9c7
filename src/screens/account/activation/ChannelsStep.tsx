import { useWatch } from "react-hook-form";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { channelsFor, optionsOf, type StepProps } from "./answers";
import { MultipleChoice } from "./MultipleChoice";
import { stepStyles } from "./stepStyles";

const texts = strings.activationDialog;

export function ChannelsStep({ control }: StepProps) {
  const channels = channelsFor(useWatch({ control, name: "where_to_sell" }));
  return (
    <>
      <CustomText type="h3" accessibilityRole="header" style={stepStyles.title}>
        {texts.channels}
      </CustomText>
      <MultipleChoice
        control={control}
        name="where_to_sell"
        text={texts.questionWhereToSell.label}
        options={optionsOf(texts.questionWhereToSell)}
      />
      {channels.length > 0 && (
        <MultipleChoice
          control={control}
          name="channels_to_sell"
          text={texts.questionChannels.label}
          options={channels}
          other={{ name: "channels_other", placeholder: texts.questionOtherChannels.label }}
        />
      )}
    </>
  );
}
