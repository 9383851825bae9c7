/*
 * Defines the fields of the forms for addresses, orders, clients, people and companies, and serves
 * them to the app. `field` turns a short description into a full record with defaults, and the
 * finished list is then numbered by place. Fields known to the system have a system name, while
 * the store's own have null there. `valueMaker` fills the store's own active fields from their
 * `examples`, which the route holds back.
 */
import { dictionary } from "../base/collection";
import { daysAgo } from "../base/random";
import { adminRoutes } from "./session";

/**
 * These numbers are the values of `destiny`, which ties a field to one form. `valueMaker` selects
 * by the same numbers, so a number changed here has to change in what is passed to it as well.
 */
const addressOf = 1;
const personOf = 2;
const orderOf = 3;
const companyOf = 5;
const clientOf = 6;

/** The fields of the forms for orders, addresses and clients, with at least one of each type. */
export const fields = dictionary("fields", ({ store, text }) => {
  // English stores ask for the address in one line, Russian ones in parts.
  const inOneLine = { active: store.language === "en", obligatory: true };
  // The opposite of the one-line setting, so exactly one of the two ways to enter an address is
  // active. Both stay in the list in every store, which keeps the ids equal across languages. An
  // inactive field can still be obligatory, as the street is in an English store, so look at
  // `active` first.
  const inParts = { active: !inOneLine.active };
  // The order matters: a field's place gives both its id and its position. The first is 1, and a
  // field put in the middle moves up the ids of all that follow, to which stored values refer by
  // `field_id`. New fields are best added at the end.
  return [
    field(addressOf, "SystemTextField", "full_locality_name", text("Town", "Населённый пункт"), { obligatory: true }),
    field(addressOf, "SystemTextField", "address", text("Address", "Адрес"), inOneLine),
    field(addressOf, "SystemTextField", "street", text("Street", "Улица"), { ...inParts, obligatory: true }),
    field(addressOf, "SystemTextField", "house", text("House", "Дом"), inParts),
    field(addressOf, "SystemTextField", "flat", text("Flat", "Квартира"), inParts),
    field(addressOf, "SystemTextField", "zip", text("Postcode", "Почтовый индекс")),
    field(addressOf, "Country", "country", text("Country", "Страна")),
    field(addressOf, "TextField", null, text("Entry code", "Код домофона"), { examples: ["24#", "К7 1805", "108В"] }),
    field(addressOf, "Select", null, text("Lift", "Лифт"), {
      options: [text("None", "Нет"), text("For people", "Пассажирский"), text("For goods", "Грузовой")],
    }),
    field(addressOf, "Checkbox", null, text("A pass is needed", "Нужен пропуск")),
    field(addressOf, "TextArea", null, text("How to find the door", "Как найти вход"), {
      examples: [
        text("Through the arch, second door on the left", "Через арку, вторая дверь слева"),
        text(
          "The house stands in the yard behind the bakery. The green door is the right one, the bell hides under the ivy.",
          "Дом во дворе за пекарней. Нужна зелёная дверь, звонок спрятан под плющом.",
        ),
      ],
    }),

    field(orderOf, "TextArea", null, text("Text for the engraving", "Текст гравировки"), {
      examples: [text("For Rosamund", "Любимой бабушке"), text("Anna & Mark\n12.06.2010", "Анна и Марк\n12.06.2010")],
    }),
    field(orderOf, "Checkbox", null, text("Wrap as a present", "Подарочная упаковка")),
    field(orderOf, "DateField", null, text("Needed by", "Нужен к дате"), { examples: [dayAhead(4), dayAhead(11)] }),
    field(orderOf, "Select", null, text("How did you find us?", "Как вы о нас узнали?"), {
      options: [text("From friends", "От друзей"), text("Search", "Из поиска"), text("An advert", "Из рекламы")],
    }),
    field(orderOf, "Delivery", null, text("Wishes about the delivery", "Пожелания к доставке"), {
      examples: [
        text("Leave it with the neighbours in flat 12", "Можно оставить соседям в квартире 12"),
        text("After six in the evening", "После шести вечера"),
      ],
    }),
    field(orderOf, "TextField", null, text("Name on the card", "Подпись на открытке"), {
      examples: [text("Your Emma", "Твоя Маша")],
    }),
    field(orderOf, "TextField", null, text("Only for the staff", "Служебная пометка"), { hidden: true }),

    field(clientOf, "SystemTextField", "email", "E-mail"),
    field(clientOf, "Phone", "phone", text("Phone", "Телефон"), { obligatory: true }),
    field(
      clientOf,
      "SystemCheckbox",
      "consent_to_personal_data",
      text("Agrees to data processing", "Согласие на обработку данных"),
    ),
    field(clientOf, "DateField", null, text("Birthday", "День рождения"), {
      examples: ["14.03.1984", "02.11.1991", "29.02.1976"],
    }),
    field(clientOf, "Select", null, text("Likes to be reached by", "Как лучше связаться"), {
      options: [text("Phone", "Звонок"), text("Messenger", "Мессенджер"), text("Letter", "Письмо")],
    }),
    field(clientOf, "Checkbox", null, text("Gets the catalogue on paper", "Присылать бумажный каталог")),
    field(clientOf, "TextArea", null, text("Taste and habits", "Вкусы и привычки"), {
      examples: [
        text("Collects everything blue. Never on Mondays.", "Собирает всё синее. По понедельникам не звонить."),
        text("Buys for a café, wants them all to match", "Берёт для кафе, важна одинаковая партия"),
      ],
    }),

    field(personOf, "ObligatoryTextField", "name", text("Name", "Имя"), { obligatory: true }),
    field(personOf, "SystemTextField", "surname", text("Surname", "Фамилия")),
    field(personOf, "SystemTextField", "middlename", text("Middle name", "Отчество")),
    field(personOf, "TextField", null, text("Size of the favourite mug", "Любимый объём кружки"), {
      active: store.language === "en",
      examples: ["350 ml"],
    }),

    field(companyOf, "ObligatoryTextField", "name", text("Company", "Название организации"), { obligatory: true }),
    field(companyOf, "SystemTextField", "contact_name", text("Contact person", "Контактное лицо")),
    field(companyOf, "SystemTextField", "inn", text("Tax number", "ИНН")),
    field(companyOf, "SystemTextArea", "juridical_address", text("Registered address", "Юридический адрес")),
    field(companyOf, "TextField", null, text("Number of the contract", "Номер договора"), {
      examples: ["2026/14", "2025/108-K"],
    }),
  ].map((one, index) => ({ id: index + 1, position: index + 1, ...one }));
});

/**
 * Follows from what `field` returns plus the id and position, so a property added there appears
 * here by itself.
 */
export type Field = ReturnType<typeof fields.get>;

/** A day in the format of the forms: "24.12.2026". */
const dayAhead = (days: number) => daysAgo(-days).slice(0, 10).split("-").reverse().join(".");

/**
 * What differs from an ordinary field. Whatever is left out gets its default in `field`: active,
 * not obligatory, not hidden and without options.
 */
interface Settings {
  active?: boolean;
  obligatory?: boolean;
  hidden?: boolean;
  /**
   * The choices of a "Select", as plain texts; the record holds them as objects with a `value`.
   */
  options?: string[];
  /** Sample values. */
  examples?: string[];
}

/**
 * `destiny` is one of the numbers above. `kind` is given without the "Field::" that the record's
 * type begins with. A `systemName` of null makes it one of the store's own fields, which can get
 * sample values.
 */
function field(destiny: number, kind: string, systemName: string | null, title: string, settings: Settings = {}) {
  // `examples` falls back to `options` and therefore has to come after it. The field "Lift" is
  // sampled from its three options this way. A field with neither, such as "Only for the staff",
  // ends up with an empty list, and `valueMaker` passes over it.
  const { active = true, obligatory = false, hidden = false, options = [], examples = options } = settings;
  // A "Checkbox" gets the sample "1" whatever the settings say. The comparison is exact, so a
  // "SystemCheckbox" gets none.
  return {
    type: `Field::${kind}`,
    destiny,
    system_name: systemName,
    office_title: title,
    obligatory,
    active,
    show_in_checkout: !hidden,
    hide_in_backoffice: hidden,
    field_options: options.map((value) => ({ value })),
    examples: kind === "Checkbox" ? ["1"] : examples,
  };
}

export const fieldRoutes = adminRoutes();

// Sample values serve to fill the demo orders and clients and are no part of a field for the app.
// Inactive fields are sent too, marked by `active`.
fieldRoutes.get("/fields.json", ({ var: { store }, json }) =>
  json(fields.all(store).map(({ examples: _, ...one }) => one)),
);
