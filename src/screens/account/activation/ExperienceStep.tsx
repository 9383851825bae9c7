import { useWatch } from "react-hook-form";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { optionsOf, type StepProps } from "./answers";
import { MultipleChoice } from "./MultipleChoice";
import { SingleChoice } from "./SingleChoice";
import { stepStyles } from "./stepStyles";

const texts = strings.activationDialog;

export function ExperienceStep({ control }: StepProps) {
  const experience = useWatch({ control, name: "experience" });
  return (
    <>
      <CustomText type="h3" accessibilityRole="header" style={stepStyles.title}>
        {texts.experience}
      </CustomText>
      <CustomText color="secondaryText" style={stepStyles.subtitle}>
        {texts.experienceSubtitle}
      </CustomText>
      <SingleChoice control={control} name="experience" question={texts.questionExperience} />
      {experience === "marketplaces" && (
        <MultipleChoice
          control={control}
          name="content_systems"
          text={texts.questionMarketplaces.label}
          options={optionsOf(texts.questionMarketplaces)}
          other={{ name: "content_systems_other", placeholder: texts.questionOtherMarketplaces.label }}
        />
      )}
      {experience === "other_cms" && (
        <MultipleChoice
          control={control}
          name="platforms"
          text={texts.questionCMS.label}
          options={optionsOf(texts.questionCMS)}
          other={{ name: "platforms_other", placeholder: texts.questionOtherCMS.label }}
        />
      )}
    </>
  );
}
