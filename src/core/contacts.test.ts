import { mailUrl, phoneUrl, searchedPhone } from "./contacts";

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
])("a letter to %p goes to %s", (email, url) => {
  expect(mailUrl(email)).toBe(url);
});

test.each([
  ["+7 (902) 918-82-69", "9029188269"],
  ["8 902 918 82 69", "9029188269"],
  ["918-82", "91882"],
  ["+81 90 1234 5678", "819012345678"],
  ["7-11", "7-11"],
  ["Anna 918-82", "Anna 918-82"],
])("%p is searched as %p", (text, searched) => {
  expect(searchedPhone(text)).toBe(searched);
});
