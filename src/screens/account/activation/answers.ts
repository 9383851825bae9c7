import type { Control } from "react-hook-form";
import { phoneInternationalFormat } from "@/kit/fields/inputMasks";
import { strings } from "@/texts/strings";

const texts = strings.activationDialog;

/** Choices are stored as their keys in `strings.activationDialog`, multiple ones in the order of ticking. */
export type Answers = typeof noAnswers;

export const noAnswers = {
  experience: "not_yet",
  content_systems: [] as string[],
  content_systems_other: "",
  platforms: [] as string[],
  platforms_other: "",
  where_to_sell: [] as string[],
  channels_to_sell: [] as string[],
  channels_other: "",
  product_range: "no_thematic",
  products_other: "",
  title: "",
  contact_person: "",
  contact_phone: "",
};

export interface StepProps {
  control: Control<Answers>;
}

/** The steps in their order. Outside Russia only the last one is shown. */
export const ActivationSteps = ["experience", "channels", "products", "settings"] as const;
export type ActivationStep = (typeof ActivationSteps)[number];

type Question = Record<string, string>;

/** The options of a question, in the order of its texts. */
export const optionsOf = (question: Question) =>
  Object.entries(question).flatMap(([id, label]) => (id === "label" ? [] : { id, label }));

/** The sales channels for the chosen places: marketplaces first, then social networks. Other places have none. */
export function channelsFor(places: string[]) {
  const { ok, vk, other, ...marketplaces } = texts.questionChannels;
  const withMarketplaces = places.includes("marketplaces");
  const withSocials = places.includes("socials");
  return optionsOf({
    ...(withMarketplaces && marketplaces),
    ...(withSocials && { ok, vk }),
    ...((withMarketplaces || withSocials) && { other }),
  });
}

/** Whether the step is complete. */
export function isAnswered(step: ActivationStep, answers: Answers): boolean {
  if (step === "experience") {
    if (answers.experience === "marketplaces") return hasChoice(answers.content_systems, answers.content_systems_other);
    return answers.experience !== "other_cms" || hasChoice(answers.platforms, answers.platforms_other);
  }
  if (step === "channels") {
    const { where_to_sell, channels_other } = answers;
    if (channelsFor(where_to_sell).length) return hasChoice(shownChannels(answers), channels_other);
    return where_to_sell.length > 0;
  }
  return step !== "products" || answers.product_range !== "other" || answers.products_other !== "";
}

/** The request's body. The server expects the options as their visible texts. */
export function createPayload(answers: Answers, isFull: boolean) {
  const { title, contact_person, contact_phone, experience, where_to_sell, product_range } = answers;
  const contact = { title, contact_person, contact_phone: phoneInternationalFormat(contact_phone) };
  if (!isFull) return contact;

  const { questionExperience, questionMarketplaces, questionCMS, questionWhereToSell, questionChannels } = texts;
  return {
    ...contact,
    onboarding_questionnaire_experience: labelsOf(questionExperience, [experience])[0],
    ...(experience === "marketplaces" && {
      onboarding_questionnaire_content_systems: labelsOf(
        questionMarketplaces,
        answers.content_systems,
        answers.content_systems_other,
      ),
    }),
    ...(experience === "other_cms" && {
      onboarding_questionnaire_platforms: current(labelsOf(questionCMS, answers.platforms, answers.platforms_other)),
    }),
    onboarding_questionnaire_where_to_sell: withWantPrefix(labelsOf(questionWhereToSell, where_to_sell)),
    onboarding_questionnaire_channels_to_sell: withWantPrefix(
      labelsOf(questionChannels, shownChannels(answers), answers.channels_other),
    ),
    onboarding_questionnaire_product_range: withWantPrefix(
      labelsOf(texts.questionProducts, [product_range], answers.products_other),
    )[0],
  };
}

const current = (labels: string[]) => labels.map((label) => `current_${label}`);
const withWantPrefix = (labels: string[]) => labels.map((label) => `want_${label}`);

/** The text typed for "other" comes last. */
function labelsOf(question: Question, keys: string[], other = ""): string[] {
  const labels = keys.flatMap((key) => (key === "other" ? [] : (question[key] ?? [])));
  return keys.includes("other") && other ? [...labels, other] : labels;
}

const hasChoice = (keys: string[], other: string) => keys.length > 0 && (!keys.includes("other") || other !== "");

/** Leaves out ticked channels whose place was unticked afterwards. */
function shownChannels({ where_to_sell, channels_to_sell }: Answers): string[] {
  const shown = channelsFor(where_to_sell).map(({ id }) => id);
  return channels_to_sell.filter((key) => shown.includes(key));
}
