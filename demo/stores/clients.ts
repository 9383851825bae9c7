import { many, records, type Seeding } from "../base/collection";
import { clientTags } from "./clientTags";
import { fields } from "./fields";
import { homeAddress } from "./homeAddress";
import type { FieldValue, ShippingAddress } from "./order";

export interface Client {
  id: number;
  type: string;
  /** A person's first name, or a company's whole one. */
  name: string;
  surname: string;
  middlename: string;
  contact_name: string;
  phone: string | null;
  email: string | null;
  /** Has an account on the store's site. */
  registered: boolean;
  consent_to_personal_data: boolean;
  bonus_points: number;
  default_address: ShippingAddress | null;
  fields_values: FieldValue[];
  tag_ids: number[];
  /** The one of them that is shown beside the name. */
  attached_tag_id: number | null;
}

export const clients = records<Client>("clients", (seeding) => {
  const list = many(3000, clientMaker(seeding));
  // The app shows the newest first, so these are seen at once.
  for (const [index, oddity] of oddOnes(seeding).entries()) Object.assign(list.at(-2 - index * 2) ?? {}, oddity);
  return list;
});

function clientMaker({ store, random, text }: Seeding) {
  const tagIds = clientTags.all(store).map(({ id }) => id);
  const birthday = fields.all(store).find(({ destiny, type }) => destiny === 6 && type === "Field::DateField");
  return (id: number): Client => {
    const [name, surname] = random.chance(store.language === "en" ? 0.3 : 0.9)
      ? [random.pick(russianNames), random.pick(russianSurnames)]
      : [random.pick(englishNames), random.pick(englishSurnames)];
    const company = random.chance(0.05) && text(`${surname} & Co`, `ООО «${surname} и партнёры»`);
    const email = random.chance(0.85) ? `client${id}@${text("post", "pochta")}.example` : null;
    const tag_ids = random.chance(0.4) ? tagIds.filter(() => random.chance(0.2)) : [];
    return {
      id,
      type: company ? "Client::Juridical" : "Client::Individual",
      name: company || name,
      surname: company ? "" : surname,
      middlename: "",
      contact_name: company ? `${name} ${surname}` : "",
      phone: `+79${random.integer(100_000_000, 999_999_999)}`,
      email,
      registered: !!email && random.chance(0.5),
      consent_to_personal_data: random.chance(0.7),
      bonus_points: random.chance(0.4) ? random.integer(1, 40) * 25 : 0,
      default_address: random.chance(0.9) ? homeAddress(store, random) : null,
      fields_values: birthday && random.chance(0.2) ? [{ id, field_id: birthday.id, value: "14.03.1984" }] : [],
      tag_ids,
      attached_tag_id: random.chance(0.8) ? (tag_ids[0] ?? null) : null,
    };
  };
}

const oddOnes = ({ store, text }: Seeding): Partial<Client>[] => [
  { name: "Александра-Виктория", surname: "Константинопольская-Преображенская", middlename: "Вячеславовна" },
  { phone: null, email: null, registered: false },
  // Only asked on the phone.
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
  },
];

const russianNames = ["Анна", "Ольга", "Марина", "Никита", "Юлия", "Илья", "Саша", "Женя", "Любовь"] as const;
const russianSurnames = ["Ким", "Шевченко", "Короленко", "Черных", "Седых", "Гурвич", "Бондаренко"] as const;
const englishNames = ["Emma", "Oliver", "Grace", "Henry", "Alexandra", "Noah", "Mia"] as const;
const englishSurnames = ["Reed", "Featherstonehaugh", "Young", "Price", "Walker", "Hughes"] as const;
