/*
 * Checks the rules of the questionnaire without rendering it: when a step can be left, which sales
 * channels are offered, and what the request contains. Each case starts from noAnswers or a full
 * set of answers, so a changed default there can change a result here.
 */
import { strings } from "@/texts/strings";
import { type Answers, channelsFor, createPayload, isAnswered, noAnswers } from "./answers";

const { questionMarketplaces: marketplaces } = strings.activationDialog;

// The single space counts as typed text, because only an empty string is refused. In the
// "other_cms" rows a ticked marketplace doesn't help, as that answer asks for platforms instead.
// Messengers alone are enough for the channels step, since they offer no channels to choose from.
test.each<[step: Parameters<typeof isAnswered>[0], answers: Partial<Answers>, isEnough: boolean]>([
  ["experience", {}, true],
  ["experience", { experience: "marketplaces" }, false],
  ["experience", { experience: "marketplaces", content_systems: ["other"] }, false],
  ["experience", { experience: "marketplaces", content_systems: ["other"], content_systems_other: " " }, true],
  ["experience", { experience: "other_cms", content_systems: ["ozon"] }, false],
  ["experience", { experience: "other_cms", platforms: ["wix"] }, true],
  ["channels", {}, false],
  ["channels", { where_to_sell: ["messengers"] }, true],
  ["channels", { where_to_sell: ["messengers", "socials"] }, false],
  ["channels", { where_to_sell: ["socials"], channels_to_sell: ["ozon"] }, false],
  ["channels", { where_to_sell: ["socials"], channels_to_sell: ["vk"] }, true],
  ["products", { product_range: "other" }, false],
  ["products", { product_range: "other", products_other: "Kites" }, true],
  ["settings", {}, true],
])("the step %s with %j can be left: %s", (step, answers, isEnough) => {
  expect(isAnswered(step, { ...noAnswers, ...answers })).toBe(isEnough);
});

// The two groups share one "other", which comes last and appears once even when both places are
// chosen.
test("offers the channels of the chosen places, marketplaces first", () => {
  const offered = (...places: string[]) => channelsFor(places).map(({ id }) => id);
  expect(offered("own_site", "messengers")).toEqual([]);
  expect(offered("socials")).toEqual(["ok", "vk", "other"]);
  expect(offered("socials", "marketplaces")).toEqual([
    ...["aliexpress", "avito", "ozon", "sbermegamarket", "wildberries", "yandex_market"],
    ...["ok", "vk", "other"],
  ]);
});

test("sends labels in the order of ticking, and only what is still asked", () => {
  // Several answers here are stale on purpose. The platforms aren't asked after "marketplaces",
  // and "ozon" isn't offered for social networks, so neither may reach the request.
  const answers: Answers = {
    ...noAnswers,
    experience: "marketplaces",
    content_systems: ["ozon", "other", "avito"],
    content_systems_other: "Fairs",
    platforms: ["wix"],
    where_to_sell: ["socials", "own_site"],
    channels_to_sell: ["ozon", "other", "vk"],
    channels_other: "Street",
    product_range: "other",
    products_other: "Kites",
    title: " Kites ",
    contact_person: "Anna",
    contact_phone: "89991234567",
  };
  // The title keeps its spaces, while the phone number changes from the leading 8 to +7.
  const contact = { title: " Kites ", contact_person: "Anna", contact_phone: "+79991234567" };
  expect(createPayload(answers, true)).toEqual({
    ...contact,
    onboarding_questionnaire_experience: "I sell on social networks or marketplaces",
    onboarding_questionnaire_content_systems: [marketplaces.ozon, marketplaces.avito, "Fairs"],
    onboarding_questionnaire_where_to_sell: ["want_Social networks", "want_Own site"],
    onboarding_questionnaire_channels_to_sell: ["want_VKontakte", "want_Street"],
    onboarding_questionnaire_product_range: "want_Kites",
  });
  // toMatchObject compares only the platforms, so the other fields may differ from the case above.
  expect(createPayload({ ...answers, experience: "other_cms", platforms: ["wix", "bitrix"] }, true)).toMatchObject({
    onboarding_questionnaire_platforms: ["current_Wix", "current_1C Bitrix"],
  });
  // Without the full questionnaire nothing but the contact is sent, even though the other answers
  // are filled in.
  expect(createPayload(answers, false)).toEqual(contact);
});
