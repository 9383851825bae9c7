/*
 * Fills each store with 3000 invented clients and defines the shape they have. `clientMaker`
 * prepares what depends on the store once and returns a function that makes one client per id from
 * random choices. A few hand-written oddities are then laid over clients near the end of the list,
 * to give the app unusual data to show. Names, phones and field values follow the store's
 * language, currency and own fields.
 */
import { many, records, type Seeding } from "../base/collection";
import { clientTags } from "./clientTags";
import { valueMaker } from "./fieldValues";
import { homeAddress } from "./homeAddress";
import type { FieldValue, ShippingAddress } from "./order";
import { blankAddress, changeAddress } from "./shippingAddress";

export interface Client {
  id: number;
  /**
   * Either "Client::Individual" or "Client::Juridical". It decides which of the store's fields
   * apply to the client.
   */
  type: string;
  /** A person's first name, or the full name of a company. */
  name: string;
  surname: string;
  middlename: string;
  /**
   * The person to ask for at a company; the generated individuals have an empty one.
   */
  contact_name: string;
  /** Companies only. */
  inn?: string;
  juridical_address?: string | null;
  phone: string | null;
  email: string | null;
  /** Whether the client has an account on the store's site. */
  registered: boolean;
  consent_to_personal_data: boolean;
  bonus_points: number;
  default_address: ShippingAddress | null;
  fields_values: FieldValue[];
  tag_ids: number[];
  /** The tag that is shown beside the name. */
  attached_tag_id: number | null;
}

export const clients = records<Client>("clients", (seeding) => {
  // The seven oddities land on every second client from the end: the first at -2, the next at -4,
  // the last at -14, with ordinary clients between them. Only the keys an oddity lists are
  // replaced, so the rest of that client stays as generated.
  const list = many(3000, clientMaker(seeding));
  // The app shows the newest clients first, so these are near the top of its list.
  for (const [index, oddity] of oddOnes(seeding).entries()) Object.assign(list.at(-2 - index * 2) ?? {}, oddity);
  return list;
});

function clientMaker({ store, random, text }: Seeding) {
  const tagIds = clientTags.all(store).map(({ id }) => id);
  // The numbers are the destinies of fields: 6 for all clients, 2 for individuals, 5 for
  // companies. They have to agree with those that `refuseWrong` checks in `clientRoutes.ts`.
  const valuesOf = { person: valueMaker(store, [6, 2]), company: valueMaker(store, [6, 5]) };
  const valuesOfAddress = valueMaker(store, [1]);
  const isKazakh = store.account.currency_unit === "KZT";
  return (id: number): Client => {
    const isRussian = random.chance(store.language === "en" ? 0.3 : 0.9);
    // The name is drawn together with its Latin spelling, so that the mailbox below matches it.
    const [name, latinName] = random.pick(isRussian ? russianNames : englishNames);
    const [surname, latinSurname] = random.pick(isRussian ? russianSurnames : englishSurnames);
    // False for about 95 clients in 100, otherwise the company's name, made from the surname just
    // drawn. Each name maker returns the English form first and the Russian one second.
    const company = random.chance(0.05) && random.pick(companyNames)(surname)[store.language === "en" ? 0 : 1];
    // The id at the end keeps emails apart when names repeat, as in "anna.kim17".
    const mailbox = `${latinName}.${latinSurname}${id}`.toLowerCase();
    const email = random.chance(0.85) ? `${mailbox}@${text("post", "pochta")}.example` : null;
    // Four clients in ten are considered, and each tag then has a chance of one in five, so the
    // list may still be empty.
    const tag_ids = random.chance(0.4) ? tagIds.filter(() => random.chance(0.2)) : [];
    const address = random.chance(0.9) ? homeAddress(store, random) : null;
    if (address && random.chance(0.2)) address.fields_values = valuesOfAddress(random, 0.5);
    // For a company the drawn person becomes the contact and the surname stays empty. Spreading
    // `false` adds nothing, so individuals have no `inn` key at all. A client without an email is
    // never registered, as the site account requires one. The phone is +7 and ten digits,
    // beginning with 70 in stores that trade in tenge and with 90 elsewhere. Bonus points are
    // multiples of 25, up to 1000. The pinned tag is the client's first one, or null if there are
    // no tags.
    return {
      id,
      type: company ? "Client::Juridical" : "Client::Individual",
      name: company || name,
      surname: company ? "" : surname,
      middlename: "",
      contact_name: company ? `${name} ${surname}` : "",
      ...(company && { inn: `77${random.integer(10_000_000, 99_999_999)}`, juridical_address: officeOf(address) }),
      phone: `+7${isKazakh ? 70 : 90}${random.integer(10_000_000, 99_999_999)}`,
      email,
      registered: !!email && random.chance(0.5),
      consent_to_personal_data: random.chance(0.7),
      bonus_points: random.chance(0.4) ? random.integer(1, 40) * 25 : 0,
      default_address: address,
      fields_values: random.chance(0.3) ? valuesOf[company ? "company" : "person"](random, 0.6) : [],
      tag_ids,
      attached_tag_id: random.chance(0.8) ? (tag_ids[0] ?? null) : null,
    };
  };
}

/**
 * Null for a company without an address, which `juridical_address` allows.
 */
const officeOf = (address: ShippingAddress | null) => address && `${address.zip}, ${address.address_for_gis}`;

/**
 * Each entry lists only what makes the client unusual. An entry that changes the type also sets
 * the names and field values that go with it, because the client underneath may have been
 * generated as the other type.
 */
const oddOnes = ({ store, random, text }: Seeding): Partial<Client>[] => [
  {
    name: "Александра-Виктория",
    surname: "Константинопольская-Преображенская",
    middlename: "Вячеславовна",
    email: "alexandra-victoria.konstantinopolskaya-preobrazhenskaya@post.example",
  },
  { phone: null, email: null, registered: false },
  // An anonymous caller: only the phone is known.
  { name: "", surname: "", email: null, registered: false, default_address: null },
  { tag_ids: clientTags.all(store).map(({ id }) => id), attached_tag_id: 3 },
  {
    type: "Client::Juridical",
    name: text(
      "Society for the Preservation and Promotion of Traditional Tea Drinking in Northern Towns",
      "Некоммерческое партнёрство содействия развитию уличного освещения малых исторических городов",
    ),
    surname: "",
    contact_name: "Ли Ю",
    email: "office@tradition.example",
    inn: "7701234567",
    juridical_address: text("101000, Moscow, Chekhova street, 7, office 14", "101000, г Москва, ул Чехова, 7, оф 14"),
    fields_values: valueMaker(store, [6, 5])(random, 1),
  },
  // All fields of the store are filled in.
  {
    type: "Client::Individual",
    name: text("Grace", "Марина"),
    surname: text("Walker", "Бондаренко"),
    contact_name: "",
    email: "all-about-me@post.example",
    default_address: { ...homeAddress(store, random), fields_values: valueMaker(store, [1])(random, 1) },
    fields_values: valueMaker(store, [6, 2])(random, 1),
    registered: true,
    consent_to_personal_data: true,
    bonus_points: 1250,
  },
  // The address is unknown to the address service.
  {
    default_address: changeAddress(blankAddress(), {
      country: "RU",
      full_locality_name: text("The lighthouse behind the cape", "Маяк за мысом"),
      address: text("Ring the ship's bell", "Позвонить в рынду"),
    }),
  },
];

/**
 * At least one entry is part of the type, so a random pick can't meet an empty list.
 */
type Names = readonly [Name, ...Name[]];
type Name = readonly [name: string, latin: string];

const russianNames: Names = [
  ["Анна", "Anna"],
  ["Ольга", "Olga"],
  ["Марина", "Marina"],
  ["Никита", "Nikita"],
  ["Юлия", "Yulia"],
  ["Илья", "Ilya"],
  ["Саша", "Sasha"],
  ["Женя", "Zhenya"],
  ["Любовь", "Lyubov"],
  ["Тимур", "Timur"],
  ["Зарина", "Zarina"],
  ["Пётр", "Petr"],
];
/** Surnames that are the same for men and women. */
const russianSurnames: Names = [
  ["Ким", "Kim"],
  ["Шевченко", "Shevchenko"],
  ["Короленко", "Korolenko"],
  ["Черных", "Chernykh"],
  ["Седых", "Sedykh"],
  ["Гурвич", "Gurvich"],
  ["Бондаренко", "Bondarenko"],
  ["Мельник", "Melnik"],
  ["Дзюба", "Dzyuba"],
];
const sameInLatin = (name: string): Name => [name, name];
/**
 * The first name stands apart because a mapped array alone doesn't prove to the type checker that
 * it has an entry.
 */
const englishNames: Names = [
  sameInLatin("Emma"),
  ...["Oliver", "Grace", "Henry", "Alexandra", "Noah", "Mia", "Arthur", "Priya", "Leo"].map(sameInLatin),
];
const englishSurnames: Names = [
  sameInLatin("Reed"),
  ...["Featherstonehaugh", "Young", "Price", "Walker", "Hughes", "Okafor", "Novak"].map(sameInLatin),
];

/** In English and in Russian. */
const companyNames: [NameOfCompany, ...NameOfCompany[]] = [
  (surname) => [`${surname} & Co`, `ООО «${surname} и партнёры»`],
  (surname) => [`Café ${surname}`, `Кофейня «${surname}»`],
  (surname) => [`${surname} Interiors`, `Студия интерьера «${surname}»`],
];
/**
 * The order of the pair matters: `clientMaker` takes item 0 for English stores and item 1 for the
 * others.
 */
type NameOfCompany = (surname: string) => [string, string];
