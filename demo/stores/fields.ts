import { dictionary } from "../base/collection";
import { adminRoutes } from "./session";

const addressOf = 1;
const personOf = 2;
const orderOf = 3;
const companyOf = 5;
const clientOf = 6;

/** The form fields of orders, addresses and clients, each kind at least once. */
export const fields = dictionary("fields", ({ store, text }) => {
  // One store asks for the address in one line, the other in parts.
  const inOneLine = { active: store.language === "en", obligatory: true };
  const inParts = { active: !inOneLine.active };
  return [
    field(addressOf, "SystemTextField", "full_locality_name", text("Town", "Населённый пункт"), { obligatory: true }),
    field(addressOf, "SystemTextField", "address", text("Address", "Адрес"), inOneLine),
    field(addressOf, "SystemTextField", "street", text("Street", "Улица"), { ...inParts, obligatory: true }),
    field(addressOf, "SystemTextField", "house", text("House", "Дом"), inParts),
    field(addressOf, "SystemTextField", "flat", text("Flat", "Квартира"), inParts),
    field(addressOf, "SystemTextField", "zip", text("Postcode", "Почтовый индекс")),
    field(addressOf, "Country", "country", text("Country", "Страна")),
    field(addressOf, "TextField", null, text("Entry code", "Код домофона")),
    field(addressOf, "Select", null, text("Lift", "Лифт"), {
      options: [text("None", "Нет"), text("For people", "Пассажирский"), text("For goods", "Грузовой")],
    }),

    field(orderOf, "TextArea", null, text("Text for the engraving", "Текст гравировки")),
    field(orderOf, "Checkbox", null, text("Wrap as a present", "Подарочная упаковка")),
    field(orderOf, "DateField", null, text("Needed by", "Нужен к дате")),
    field(orderOf, "Select", null, text("How did you find us?", "Как вы о нас узнали?"), {
      options: [text("From friends", "От друзей"), text("Search", "Из поиска"), text("An advert", "Из рекламы")],
    }),
    field(orderOf, "Delivery", null, text("Wishes about the delivery", "Пожелания к доставке")),
    field(orderOf, "TextField", null, text("Only for the staff", "Служебная пометка"), { hidden: true }),

    field(clientOf, "SystemTextField", "email", "E-mail"),
    field(clientOf, "Phone", "phone", text("Phone", "Телефон"), { obligatory: true }),
    field(
      clientOf,
      "SystemCheckbox",
      "consent_to_personal_data",
      text("Agrees to data processing", "Согласие на обработку данных"),
    ),
    field(clientOf, "DateField", null, text("Birthday", "День рождения")),

    field(personOf, "ObligatoryTextField", "name", text("Name", "Имя"), { obligatory: true }),
    field(personOf, "SystemTextField", "surname", text("Surname", "Фамилия")),
    field(personOf, "SystemTextField", "middlename", text("Middle name", "Отчество")),

    field(companyOf, "ObligatoryTextField", "name", text("Company", "Название организации"), { obligatory: true }),
    field(companyOf, "SystemTextField", "contact_name", text("Contact person", "Контактное лицо")),
    field(companyOf, "SystemTextField", "inn", text("Tax number", "ИНН")),
    field(companyOf, "SystemTextArea", "juridical_address", text("Registered address", "Юридический адрес")),
  ].map((one, index) => ({ id: index + 1, position: index + 1, ...one }));
});

function field(
  destiny: number,
  kind: string,
  systemName: string | null,
  title: string,
  { active = true, obligatory = false, hidden = false, options = [] as string[] } = {},
) {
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
  };
}

export const fieldRoutes = adminRoutes();

fieldRoutes.get("/fields.json", ({ var: { store }, json }) => json(fields.all(store)));
