/*
 * Checks how a mixed list of notices becomes titled sections, and that an empty list gives none.
 */
import { noticeSections } from "./noticeSections";

test("alerts come first, and notices of one day stay together where the day first appears", () => {
  // Days of the current year are titled without a year, so the dates are built from it; the 2020
  // notice shows the long title.
  const year = new Date().getFullYear();
  const notice = (id: number, created_at: string) => ({ id, text: "", created_at });
  const alert = { text: "Pay", created_at: "" };
  const sections = noticeSections([
    notice(1, `${year}-03-05T12:00:00`),
    alert,
    notice(2, `${year}-03-04T12:00:00`),
    notice(3, `${year}-03-05T08:00:00`),
    notice(4, "2020-03-05T12:00:00"),
  ]);
  expect(sections.map(({ title, data }) => [title, data.map(({ id }) => id)])).toEqual([
    ["Urgent", [undefined]],
    ["05.03", [1, 3]],
    ["04.03", [2]],
    ["05.03.2020", [4]],
  ]);
  expect(noticeSections([])).toEqual([]);
});
