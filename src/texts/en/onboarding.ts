/**
 * Supplies the wording for the first steps of a store owner: a four-step activation dialog, tips,
 * a contact form and a separate set of questionnaires. The dialog builds its option lists from two
 * shared tables, this one for marketplaces and the next for website platforms. This table is
 * spread into both "Where do you sell?" and "Where exactly?", so an edit here changes both
 * questions. The spread comes after `label`, so a key named `label` in this table would replace
 * the question itself.
 */
const marketplaces = {
  aliexpress: "AliExpress",
  avito: "Avito",
  ok: "Odnoklassniki",
  ozon: "OZON",
  sbermegamarket: "SberMegaMarket",
  vk: "VKontakte",
  wildberries: "Wildberries",
  yandex_market: "Yandex.Market",
  other: "Other",
};

/**
 * The activation dialog spreads this table into its platform question and adds `other` there,
 * while `questionnaires.content_systems` uses this very object as its options. A platform added
 * here therefore appears in both, and an `other` added here would also appear in the
 * questionnaire.
 */
const websitePlatforms = {
  advantshop: "Advantshop",
  bitrix: "1C Bitrix",
  ecwid: "Ecwid",
  opencart: "Opencart (ocStore)",
  shopscript: "Shop-Script (Webasyst)",
  tilda: "Tilda",
  wix: "Wix",
  wordpress: "WordPress (WooCommerce)",
};

/** The questions to the owner of a new store. The texts of the options are sent to the server as answers. */
export const activationDialog = {
  experienceStep: "Step 1 of 4",
  experience: "Tell us about yourself",
  experienceSubtitle: "We will help you set up your store",
  questionExperience: {
    label: "Do you already sell online?",
    not_yet: "Not yet",
    not_online: "I sell, but not online",
    marketplaces: "I sell on social networks or marketplaces",
    other_cms: "I sell through a website on another platform",
  },
  questionMarketplaces: {
    label: "Where do you sell?",
    ...marketplaces,
  },
  questionOtherMarketplaces: {
    label: "Where else do you sell?",
  },
  questionCMS: {
    label: "What platform is your website on?",
    ...websitePlatforms,
    other: "Other",
  },
  questionOtherCMS: {
    label: "Platform name",
  },
  channelsStep: "Step 2 of 4",
  channels: "Sales channels",
  questionWhereToSell: {
    label: "Where do you want to sell?",
    own_site: "Own site",
    marketplaces: "Marketplaces",
    socials: "Social networks",
    messengers: "Messengers",
  },
  questionChannels: {
    label: "Where exactly?",
    ...marketplaces,
  },
  questionOtherChannels: {
    label: "Where else do you want to sell?",
  },
  productsStep: "Step 3 of 4",
  products: "Products",
  questionProducts: {
    label: "What do you want to sell?",
    no_thematic: "Without a theme",
    auto: "Car, motorcycle",
    children: "Children's goods",
    home: "Home and cottage",
    entertainment: "Leisure, entertainment, hobbies",
    food: "Food and groceries",
    health: "Health and medicine",
    pet: "Pet supplies",
    cosmetics: "Cosmetics, perfumery",
    business_equipment: "Business equipment",
    clothes: "Clothes, shoes and accessories",
    digital: "Trainings, virtual goods",
    gifts: "Gifts, decorations, flowers",
    sports: "Sports, tourism, hunting, fishing",
    construction: "Construction and repair",
    adult: "Adult goods 18+",
    office: "Office supplies, stationery",
    services: "Services",
    electronics: "Electronics and household appliances",
    dont_know: "I don't know yet",
    other: "Other",
  },
  questionOtherProducts: {
    label: "Your products",
  },
  settingsStep: "Final step",
  settings: "Store and contacts",
  title: {
    label: "Store name",
    errors: {
      required: "You need to enter a name",
    },
  },
  contactPerson: {
    label: "Full name",
    errors: {
      required: "You need to enter a full name",
    },
  },
  contactPhone: {
    label: "Phone",
    errors: {
      length: "The phone must consist of at least 11 digits",
      required: "You need to enter a phone",
    },
  },
};

export const firstSteps = {
  headerTitle: "First steps",
  footerText: "I'll figure it out on my own, ",
  footerButton: "hide tips",
  actionsSkip: "Skip",
};

/**
 * The two welcome titles are halves of one sentence, "Welcome" and "to Tarvelo", so they have to
 * be reworded together.
 */
export const contact_form = {
  welcomeTitleTop: "Welcome",
  welcomeTitleBottom: "to Tarvelo",
  title: "How can we reach you?",
  subtitle: "We will help you set up your store",
};

export const questionnaires = {
  experience: {
    title: "Do you already sell online?",
    subtitle: "We will help you set up your store",
    options: {
      dont_know: "I don't know yet",
      not_online: "I sell, but not online",
      other_platforms: "I sell on social networks or marketplaces",
      other_cms: "I sell through a website on another platform",
    },
  },
  platforms: {
    title: "Where do you sell?",
    subtitle: "Select one or more",
    options: {
      vk: "VKontakte",
      ok: "Odnoklassniki",
      ozon: "OZON",
      beru: "Beru",
      avito: "Avito",
      facebook: "Facebook",
      instagram: "Instagram",
      wildberries: "Wildberries",
    },
  },
  content_systems: {
    title: "What platform is your website on?",
    subtitle: "Select one or more",
    options: websitePlatforms,
  },
};
