import { cleanHtml } from "./cleanHtml";

test.each([
  ['<p style="color: red">A &amp; <b>B</b><br>C</p>', '<p style="color: red">A &#38; <b>B</b><br>C</p>'],
  [
    '<a href="tarvelo://HomeStack/Notifications" onclick="steal()">here</a>',
    '<a href="tarvelo://HomeStack/Notifications">here</a>',
  ],
  ['<a href=" java\nscript:steal()">here</a>', "<a>here</a>"],
  ['<img src="x" onerror="steal()">', '<img src="x">'],
  [
    '<img src="data:image/png;base64,AA=="><img src="data:text/html,AA">',
    '<img src="data:image/png;base64,AA=="><img>',
  ],
  ["before<script>steal()</script>after", "beforeafter"],
  ["<scr<script></script>ipt>steal()</script>", "ipt&#62;steal()"],
  ['<form action="https://other.site"><input name="password">Sign in</form>', "Sign in"],
  ['<li><input type="checkbox" onclick="steal()"> Rinse</li>', '<li><input type="checkbox" disabled> Rinse</li>'],
  ['<input type="checkbox" checked>', '<input type="checkbox" checked disabled>'],
  ['<iframe src="https://other.site">text</iframe>end', "end"],
  ["</div><p>never closed", "<p>never closed</p>"],
  ["1 < 2", "1 &#60; 2"],
])("%s", (html, clean) => expect(cleanHtml(html)).toBe(clean));
