import { mailUrl, phoneUrl } from "./contacts";

test.each([
  ["+7 (999) 123-45-67", "tel:+79991234567"],
  [" 8 999 123 45 67", "tel:89991234567"],
  ["112;postd=1", "tel:1121"],
])("the phone %p is dialled as %s", (phone, url) => {
  expect(phoneUrl(phone)).toBe(url);
});

test.each([
  ["anna+shop@mail.example ", "mailto:anna%2Bshop@mail.example"],
  ["anna@mail.example?bcc=all@mail.example", "mailto:anna@mail.example%3Fbcc%3Dall%40mail.example"],
])("an e-mail to %p opens %s", (email, url) => {
  expect(mailUrl(email)).toBe(url);
});
