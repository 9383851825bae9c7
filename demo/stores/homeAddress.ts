/*
 * Makes up a shipping address: a town, street, house and sometimes a flat are drawn at random, and
 * the result is laid over a blank address.
 */
import { streetsOf, suggestionOf, type Town, towns } from "../addresses/towns";
import type { Random } from "../base/random";
import type { Store } from "../base/store";
import { blankAddress, changeAddress } from "./shippingAddress";

/** A random address in the store's country, mostly in a big town. */
export function homeAddress({ account, language }: Store, random: Random) {
  const near = townsOf[account.currency_unit === "KZT" ? "KZ" : "RU"];
  // The inner draw sets the upper bound of the outer one, so low indexes come up more often: index
  // 0 fits every bound, the last index only the highest.
  const town = near[random.integer(0, random.integer(0, near.length - 1))] ?? towns[0];
  const street = random.pick(streetsOf(town))[language];
  const house = String(random.integer(1, 120));
  const flat = random.chance(0.8) ? String(random.integer(1, 240)) : "";
  return changeAddress(blankAddress(), {
    country: town.country,
    full_locality_name: town[language],
    zip: town.zip,
    address: [street, house, flat].filter(Boolean).join(", "),
    street,
    house,
    flat,
    kladr_json: suggestionOf(town, language),
  });
}

const inCountry = (code: string): Town[] => towns.filter(({ country }) => country === code);
const townsOf = { RU: inCountry("RU"), KZ: inCountry("KZ") };
