/*
 * Runs previewOf on small HTML texts and checks decoded entities, skipped styles and the
 * five-piece limit.
 */
import { previewOf } from "./previewOf";

test.each([
  ["", ""],
  ["<p>Mugs &amp; cups</p>\n<p> </p><p>by <b>hand</b></p>", "Mugs & cups by hand"],
  ["<style>p { color: red }</style><p>Mugs</p>", "Mugs"],
  ["<i>1</i><i>2</i><i>3</i><i>4</i><i>5</i><i>6</i>", "1 2 3 4 5"],
])("%j reads %j", (html, preview) => expect(previewOf(html)).toBe(preview));
