/**
 * Holds the places and streets that the address search knows, each in Russian and English, and
 * builds the record returned for a place. The `town` helper derives the remaining fields from the
 * country and zip code. A town doesn't hold its streets but the name of a shared set, which
 * `streetsOf` looks up. The order of the towns matters, because the search keeps it and cuts the
 * answer after ten.
 */
export interface Town {
  /**
   * Compared exactly with the country in the query, so it must be the two capital letters that the
   * query uses, such as "RU".
   */
  country: string;
  /** The full name of the place, as addresses hold it. */
  ru: string;
  /**
   * Searched word by word like the Russian name, so a region in it also finds the town:
   * "Tatarstan" finds Kazan, and "Moscow" also finds Khimki, Dubna and Pushchino.
   */
  en: string;
  /**
   * A string, because zeros at the start count, as in "050000", and the length differs between
   * countries. `suggestionOf` replaces the last three characters with zeros to get `region_zip`:
   * "141980" gives "141000", and "10115" gives "10000".
   */
  zip: string;
  /**
   * Made from the zip code and seven zeros, so "101000" gives "1010000000000". Two towns with the
   * same zip code would share it.
   */
  kladr_code: string;
  /**
   * A key of `streetNames`. All towns with the same value offer the same streets.
   */
  streets: "russian" | "kazakh" | "german";
}

/**
 * Only "KZ" and "DE" have street sets of their own. Every other country gets the Russian one,
 * which here includes the towns in "BY" and "AM".
 */
const town = (country: string, zip: string, ru: string, en: string): Town => ({
  country,
  zip,
  ru,
  en,
  kladr_code: `${zip}0000000`,
  streets: country === "KZ" ? "kazakh" : country === "DE" ? "german" : "russian",
});

/** The biggest towns come first: most buyers live there. */
export const towns: readonly [Town, ...Town[]] = [
  town("RU", "101000", "г Москва", "Moscow"),
  town("RU", "190000", "г Санкт-Петербург", "Saint Petersburg"),
  town("RU", "630000", "Новосибирская обл, г Новосибирск", "Novosibirsk"),
  town("RU", "620000", "Свердловская обл, г Екатеринбург", "Yekaterinburg"),
  town("RU", "420000", "Респ Татарстан, г Казань", "Kazan, Tatarstan"),
  town("RU", "603000", "Нижегородская обл, г Нижний Новгород", "Nizhny Novgorod"),
  town("RU", "660000", "Красноярский край, г Красноярск", "Krasnoyarsk"),
  town("RU", "454000", "Челябинская обл, г Челябинск", "Chelyabinsk"),
  town("RU", "443000", "Самарская обл, г Самара", "Samara"),
  town("RU", "450000", "Респ Башкортостан, г Уфа", "Ufa, Bashkortostan"),
  town("RU", "344000", "Ростовская обл, г Ростов-на-Дону", "Rostov-on-Don"),
  town("RU", "350000", "Краснодарский край, г Краснодар", "Krasnodar"),
  town("RU", "394000", "Воронежская обл, г Воронеж", "Voronezh"),
  town("RU", "614000", "Пермский край, г Пермь", "Perm"),
  town("RU", "141400", "Московская обл, г Химки", "Khimki, Moscow region"),
  town("RU", "141980", "Московская обл, г Дубна", "Dubna, Moscow region"),
  town("RU", "142290", "Московская обл, г Пущино", "Pushchino, Moscow region"),
  town("RU", "236000", "Калининградская обл, г Калининград", "Kaliningrad"),
  town("RU", "690000", "Приморский край, г Владивосток", "Vladivostok"),
  town("RU", "183000", "Мурманская обл, г Мурманск", "Murmansk"),
  town("RU", "664000", "Иркутская обл, г Иркутск", "Irkutsk"),
  town("RU", "634000", "Томская обл, г Томск", "Tomsk"),
  town("RU", "170000", "Тверская обл, г Тверь", "Tver"),
  town("RU", "300000", "Тульская обл, г Тула", "Tula"),
  town("RU", "150000", "Ярославская обл, г Ярославль", "Yaroslavl"),
  town("RU", "600000", "Владимирская обл, г Владимир", "Vladimir"),
  town("RU", "601293", "Владимирская обл, г Суздаль", "Suzdal, Vladimir region"),
  town("RU", "185000", "Респ Карелия, г Петрозаводск", "Petrozavodsk, Karelia"),
  town("RU", "357500", "Ставропольский край, г Пятигорск", "Pyatigorsk"),
  town("RU", "354000", "Краснодарский край, г Сочи", "Sochi"),
  town(
    "RU",
    "628011",
    "Ханты-Мансийский автономный округ - Югра, г Ханты-Мансийск",
    "Khanty-Mansiysk, Khanty-Mansi Autonomous Okrug",
  ),
  town("KZ", "050000", "г Алматы", "Almaty"),
  town("KZ", "010000", "г Астана", "Astana"),
  town("KZ", "160000", "г Шымкент", "Shymkent"),
  town("KZ", "100000", "Карагандинская обл, г Караганда", "Karaganda"),
  town("KZ", "030000", "Актюбинская обл, г Актобе", "Aktobe"),
  town("KZ", "070000", "Восточно-Казахстанская обл, г Усть-Каменогорск", "Oskemen"),
  town("BY", "220000", "г Минск", "Minsk"),
  town("BY", "224000", "Брестская обл, г Брест", "Brest"),
  town("BY", "230000", "Гродненская обл, г Гродно", "Grodno"),
  town("AM", "0001", "г Ереван", "Yerevan"),
  town("AM", "3101", "Ширакская обл, г Гюмри", "Gyumri"),
  town("DE", "10115", "Берлин", "Berlin"),
  town("DE", "80331", "Бавария, Мюнхен", "Munich, Bavaria"),
  town("DE", "20095", "Гамбург", "Hamburg"),
];

/**
 * The search reads the name in the language of the query, so a street needs both.
 */
interface Street {
  /**
   * Starts or ends with the kind of street as a separate word. Each word can be matched, so "лен"
   * finds "ул Ленина" without the "ул".
   */
  ru: string;
  en: string;
}

export const streetsOf = ({ streets }: Town) => streetNames[streets];

/**
 * The type demands a list with at least one street for each value of `Town["streets"]`, so a new
 * value there doesn't compile until its streets are added here.
 */
const streetNames: Record<Town["streets"], readonly [Street, ...Street[]]> = {
  russian: [
    { ru: "ул Ленина", en: "Lenina street" },
    { ru: "ул Гагарина", en: "Gagarina street" },
    { ru: "ул Садовая", en: "Sadovaya street" },
    { ru: "ул Набережная", en: "Naberezhnaya street" },
    { ru: "пр-кт Мира", en: "Mira avenue" },
    { ru: "ул Пушкина", en: "Pushkina street" },
    { ru: "ул Чехова", en: "Chekhova street" },
    { ru: "пер Тихий", en: "Tikhy lane" },
    { ru: "ул Большая Никитская", en: "Bolshaya Nikitskaya street" },
    { ru: "б-р Академика Королёва", en: "Akademika Korolyova boulevard" },
  ],
  kazakh: [
    { ru: "пр-кт Абая", en: "Abay avenue" },
    { ru: "ул Толе би", en: "Tole Bi street" },
    { ru: "ул Достык", en: "Dostyk street" },
    { ru: "ул Сатпаева", en: "Satpayev street" },
    { ru: "ул Кабанбай батыра", en: "Kabanbay Batyr street" },
  ],
  german: [
    { ru: "Лесная улица", en: "Waldstraße" },
    { ru: "Садовая улица", en: "Gartenstraße" },
    { ru: "Вокзальная улица", en: "Bahnhofstraße" },
  ],
};

/** A place as the address service returns it. Orders store the whole record. */
export const suggestionOf = (place: Town, language: "en" | "ru") => ({
  result: place[language],
  zip: place.zip,
  region_zip: `${place.zip.slice(0, -3)}000`,
  country: place.country,
  kladr_code: place.kladr_code,
});
