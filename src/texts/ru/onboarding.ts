/*
 * Holds the Russian texts for getting a new shop started: a four-step dialog, tips for the first
 * steps, a contact form and separate questionnaires. Each export is typed with the English table
 * of the same name, so both languages must have the same keys. Two lists of names are shared
 * inside the file, so one edit there can change several questions at once. The option texts of the
 * dialog double as answers, which means that rewording one also changes what the server receives.
 */
import type * as en from "../en/onboarding";
import type { Texts } from "../texts";

/**
 * Spread into questionMarketplaces and questionChannels, so a new entry appears in both questions.
 * The spread comes after `label`, so an entry with the key `label` would replace the question
 * itself. A key that English has and this list lacks doesn't compile, but TypeScript doesn't
 * report extra keys that come in through a spread.
 */
const marketplaces = {
  aliexpress: "AliExpress",
  avito: "Авито",
  ok: "Одноклассники",
  ozon: "OZON",
  sbermegamarket: "СберМегаМаркет",
  vk: "ВКонтакте",
  wildberries: "Wildberries",
  yandex_market: "Яндекс.Маркет",
  other: "Другое",
};

/**
 * Used in two ways: questionCMS spreads it and adds `other`, while content_systems in the
 * questionnaires takes it as it is, without that option.
 */
const websitePlatforms = {
  advantshop: "Advantshop",
  bitrix: "1С Bitrix",
  ecwid: "Ecwid",
  opencart: "Opencart (ocStore)",
  shopscript: "Shop-Script (Webasyst)",
  tilda: "Tilda",
  wix: "Wix",
  wordpress: "WordPress (WooCommerce)",
};

/** The texts of the options are sent to the server as the answers. */
export const activationDialog: Texts<typeof en.activationDialog> = {
  experienceStep: "Шаг 1 из 4",
  experience: "Расскажите о себе",
  experienceSubtitle: "Мы поможем вам настроить магазин",
  questionExperience: {
    label: "Вы уже продаёте в интернете?",
    not_yet: "Ещё нет",
    not_online: "Продаю, но не через интернет",
    marketplaces: "Продаю в соцсетях или на маркетплейсах",
    other_cms: "Продаю через сайт на другой платформе",
  },
  questionMarketplaces: {
    label: "Где вы продаёте?",
    ...marketplaces,
  },
  questionOtherMarketplaces: {
    label: "Где ещё вы продаёте?",
  },
  questionCMS: {
    label: "На какой платформе ваш сайт?",
    ...websitePlatforms,
    other: "Другое",
  },
  questionOtherCMS: {
    label: "Название платформы",
  },
  channelsStep: "Шаг 2 из 4",
  channels: "Каналы продаж",
  questionWhereToSell: {
    label: "Где вы хотите продавать?",
    own_site: "Собственный сайт",
    marketplaces: "Маркетплейсы",
    socials: "Соцсети",
    messengers: "Мессенджеры",
  },
  questionChannels: {
    label: "Где именно?",
    ...marketplaces,
  },
  questionOtherChannels: {
    label: "Где ещё вы хотите продавать?",
  },
  productsStep: "Шаг 3 из 4",
  products: "Товары",
  questionProducts: {
    label: "Что вы хотите продавать?",
    no_thematic: "Без тематики",
    auto: "Авто, мото",
    children: "Детские товары",
    home: "Дом и дача",
    entertainment: "Досуг, развлечения, хобби",
    food: "Еда и продукты",
    health: "Здоровье и медицина",
    pet: "Зоотовары",
    cosmetics: "Косметика, парфюмерия",
    business_equipment: "Оборудование для бизнеса",
    clothes: "Одежда, обувь и аксессуары",
    digital: "Тренинги, виртуальные товары",
    gifts: "Подарки, украшения, цветы",
    sports: "Спорт, туризм, охота, рыбалка",
    construction: "Строительство и ремонт",
    adult: "Товары для взрослых 18+",
    office: "Товары для офиса, канцелярия",
    services: "Услуги",
    electronics: "Электроника и бытовая техника",
    dont_know: "Ещё не знаю",
    other: "Другое",
  },
  questionOtherProducts: {
    label: "Ваши товары",
  },
  settingsStep: "Последний шаг",
  settings: "Магазин и контакты",
  title: {
    label: "Название магазина",
    errors: {
      required: "Необходимо ввести название",
    },
  },
  contactPerson: {
    label: "ФИО",
    errors: {
      required: "Необходимо ввести ФИО",
    },
  },
  contactPhone: {
    label: "Телефон",
    errors: {
      length: "Телефон должен состоять не менее чем из 11 цифр",
      required: "Необходимо ввести телефон",
    },
  },
};

/**
 * The footer is one sentence in two parts: footerText ends with a comma and a space, and
 * footerButton goes on in lower case. Change them together.
 */
export const firstSteps: Texts<typeof en.firstSteps> = {
  headerTitle: "Первые шаги",
  footerText: "Я разберусь самостоятельно, ",
  footerButton: "скрыть советы",
  actionsSkip: "Пропустить",
};

/**
 * The two welcome titles form one phrase, broken before the preposition.
 */
export const contact_form: Texts<typeof en.contact_form> = {
  welcomeTitleTop: "Добро пожаловать",
  welcomeTitleBottom: "в Tarvelo",
  title: "Как с вами связаться?",
  subtitle: "Мы поможем вам настроить магазин",
};

/**
 * The platforms here are a list of their own, with keys such as `beru` that `marketplaces` lacks,
 * so a change there doesn't reach this question.
 */
export const questionnaires: Texts<typeof en.questionnaires> = {
  experience: {
    title: "Вы уже продаёте в интернете?",
    subtitle: "Мы поможем вам настроить магазин",
    options: {
      dont_know: "Ещё не знаю",
      not_online: "Продаю, но не через интернет",
      other_platforms: "Продаю в соцсетях или на маркетплейсах",
      other_cms: "Продаю через сайт на другой платформе",
    },
  },
  platforms: {
    title: "Где вы продаёте?",
    subtitle: "Выберите один вариант или несколько",
    options: {
      vk: "ВКонтакте",
      ok: "Одноклассники",
      ozon: "OZON",
      beru: "Беру",
      avito: "Авито",
      facebook: "Facebook",
      instagram: "Instagram",
      wildberries: "Wildberries",
    },
  },
  content_systems: {
    title: "На какой платформе ваш сайт?",
    subtitle: "Выберите один вариант или несколько",
    options: websitePlatforms,
  },
};
