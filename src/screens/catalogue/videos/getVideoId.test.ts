/*
 * Checks that the id is cut out after a marker such as `v=` or `/embed/` and ends before the next
 * `&`, `?` or `/`, and that links without a marker lose only their angle brackets.
 */
import { getVideoId } from "./getVideoId";

test.each([
  ["https://www.youtube.com/watch?v=a-B_9&t=42s", "a-B_9"],
  ["https://youtu.be/a-B_9?si=share", "a-B_9"],
  ["<https://www.youtube.com/embed/a-B_9?start=10>", "a-B_9"],
  ["https://www.youtube.com/v/a-B_9", "a-B_9"],
  ["https://img.youtube.com/vi/a-B_9/0.jpg", "a-B_9"],
  ["https://www.youtube.com/watch?dev=1&v=a-B_9", "1"],
  ["https://www.youtube.com/watch?V=a-B_9", "https://www.youtube.com/watch?V=a-B_9"],
  ["<https://www.youtube.com/@mugs>", "https://www.youtube.com/@mugs"],
  ["https://www.youtube.com/watch?v=", ""],
])("%s leads to the video %s", (link, id) => expect(getVideoId(link)).toBe(id));
