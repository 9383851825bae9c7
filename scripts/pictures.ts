// Draws the app's pictures: npx tsx scripts/pictures.ts [part of a file name]
import { execSync } from "node:child_process";
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { type Browser, chromium, type Page } from "@playwright/test";
import { applyPalette, GIFEncoder, quantize } from "gifenc";
import { baseColors } from "../src/theme/palettes";

const { primary, dark_blue, blue_1, blue_2, blue_3, gray_1, gray_2, gray_3, green, orange, yellow, white } = baseColors;

/**
 * A picture is saved at its size times the scale: a sign of 24 by 24 at scale 4 becomes a file of
 * 96 by 96 pixels.
 */
interface Picture {
  width: number;
  height: number;
  /** Device pixels per unit of the drawing. */
  scale?: number;
  /**
   * SVG markup without the outer `svg` element, which `draw` adds with a viewBox of width by
   * height. The markup can therefore also be nested in another picture, as `inRow` does.
   */
  drawing: string;
}

/**
 * Each key becomes a file name under `sales-channels/`, and the order here is the order of the
 * signs in `all.png`.
 */
const channels: Record<string, Picture> = {
  aliexpress: sign("#d9502f", "Al"),
  avito: sign("#4f9a3d", "Av"),
  google_merchant: sign("#4a7bd0", "G"),
  tarvelo_link: sign(primary, "link-simple-bold"),
  instagram: sign("#c2508f", "camera-fill"),
  ok: sign("#e58a2e", "OK"),
  ozon: sign("#2b62d9", "Oz"),
  sbermegamarket: sign("#7b4bc4", "M"),
  site: sign(dark_blue, "globe-simple-bold"),
  vk: sign("#4a76b8", "VK"),
  wildberries: sign("#a1378f", "W"),
  yandex_market: sign("#d9a514", "Y"),
};

/**
 * Keys are paths under `assets`. All drawings are built while the module loads, even those that
 * the command line filters out, so a misspelt icon name stops the script before the browser
 * starts. Offsets centre the 100-unit letter: at scale 7.5 it is 750 wide, and (1024 - 750) / 2 =
 * 137.
 */
const pictures: Record<string, Picture> = {
  "icon.png": { width: 1024, height: 1024, drawing: fill(1024, 1024, primary) + at(137, 137, 7.5, letterT(white)) },
  "adaptive-icon.png": { width: 1024, height: 1024, drawing: at(262, 262, 5, letterT(white)) },
  "notice-icon.png": { width: 96, height: 96, drawing: at(-7, -7, 1.1, letterT(white)) },
  "background/tarvelo_logo.png": { width: 150, height: 64, scale: 4, drawing: wordMark() },
  "background/image_background.png": { width: 390, height: 844, scale: 3, drawing: background() },
  "pic-placeholder.png": { width: 36, height: 36, scale: 4, drawing: icon("image", 36, gray_3) },
  "video-placeholder.png": {
    width: 320,
    height: 180,
    scale: 2,
    drawing: fill(320, 180, gray_1) + at(130, 60, 1, icon("play-circle-fill", 60, white)),
  },
  "update_app.png": scene("device-mobile", "arrow-down-bold"),

  "empty-list/default.png": scene("tray", "plus-bold"),
  "empty-list/analytics.png": scene("chart-bar", "trend-up-bold"),
  "empty-list/clients.png": scene("users", "heart-fill"),
  "empty-list/dialogs.png": scene("chats", "paper-plane-right-fill"),
  "empty-list/empty_filters.png": scene("funnel", "x-bold"),
  "empty-list/empty_search.png": scene("files", "magnifying-glass-bold"),
  "empty-list/failed.png": scene("cloud-slash", "arrow-clockwise-bold"),
  "empty-list/feedbacks.png": scene("chat-text", "star-fill"),
  "empty-list/no_access.png": scene("lock", "key-fill"),
  "empty-list/notifications.png": scene("bell", "check-bold"),
  "empty-list/orders.png": scene("shopping-cart", "plus-bold"),
  "empty-list/products.png": scene("package", "tag-fill"),
  "empty-list/supplies.png": scene("truck", "package-fill"),
  "empty-list/tasks.png": scene("clipboard-text", "check-bold"),
  "empty-list/tickets.png": scene("lifebuoy", "question-mark-bold"),

  "supplies/box-warning.png": scene("package", "warning-fill", orange),
  "supplies/clock.png": scene("clock", "truck-fill"),
  "supplies/doorstep-delivery.png": scene("house-line", "check-bold", green),

  "marking/request.png": { width: 16, height: 16, scale: 4, drawing: icon("barcode-bold", 16, orange) },
  "marking/complite.png": { width: 16, height: 16, scale: 4, drawing: icon("check-circle-fill", 16, green) },

  "messagers/phone_start_page.png": scene("device-mobile", "chats-fill"),
  "messagers/telegram_logo.png": sign("#3b96d2", "paper-plane-tilt-fill"),
  "messagers/vk_logo.png": sign("#4a76b8", "VK"),
  "messagers/whatsapp_logo.png": sign("#38a869", "phone-fill"),
  "messagers/viber_logo.png": sign("#7d5bc7", "phone-call-fill"),
  "messagers/online_chat_logo.png": sign(primary, "chats-fill"),
  "messagers/email_logo.png": sign("#e0813f", "envelope-simple-fill"),
  "messagers/sms_logo.png": sign("#5d7186", "chat-text-fill"),
  "messagers/avito_logo.png": sign("#4f9a3d", "Av"),
  "messagers/instagram_logo.png": sign("#c2508f", "camera-fill"),

  "sales-channels/all.png": inRow(Object.values(channels)),
  ...Object.fromEntries(Object.entries(channels).map(([name, logo]) => [`sales-channels/${name}.png`, logo])),

  "theme_preview/logo.jpg": {
    width: 55,
    height: 90,
    scale: 3,
    drawing: fill(55, 90, white) + at(7.5, 25, 0.4, letterT(primary)),
  },
  "theme_preview/macbook.png": { width: 300, height: 176, scale: 3, drawing: laptop() },
  "theme_preview/iphone.png": { width: 93, height: 187, scale: 3, drawing: phone() },
};

/** The faces of the rating sheet, with the curve of the mouth. */
const faces = { very_bad: -1, bad: -0.5, normal: 0, good: 0.5, very_good: 1 };

// The argument matches anywhere in the path, folders included: `supplies` draws the three pictures
// of that folder and also `empty-list/supplies.png`.
drawPictures(process.argv[2] ?? "");

async function drawPictures(wanted: string) {
  // Uses the Chromium found on the PATH; `execSync` throws if there is none. Without `trim` the
  // line break at the end of the output would become part of the path.
  const browser = await chromium.launch({
    executablePath: execSync("command -v chromium", { encoding: "utf8" }).trim(),
  });
  for (const [name, picture] of Object.entries(pictures)) {
    if (!name.includes(wanted)) continue;
    const { width, height, scale = 1 } = picture;
    // The device scale is fixed when a page is created, and it differs between pictures, so each
    // gets a page of its own.
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: scale });
    await draw(page, picture);
    const file = `assets/${name}`;
    mkdirSync(dirname(file), { recursive: true });
    // The file extension decides the format. In a PNG, whatever the drawing leaves unpainted stays
    // transparent; JPEG has no transparency, and `logo.jpg` paints its whole area white first.
    await page.screenshot({ path: file, omitBackground: true });
    await page.close();
  }
  for (const [name, mood] of Object.entries(faces)) {
    if (`rate-modal/${name}.gif`.includes(wanted)) await drawFace(browser, `assets/rate-modal/${name}.gif`, mood);
  }
  await browser.close();
}

async function draw(page: Page, { width, height, drawing }: Picture) {
  // The font goes into the page as a data URL, because a page made by `setContent` has no folder
  // from which it could load a relative path.
  const font = readFileSync("node_modules/@expo-google-fonts/golos-text/700Bold/GolosText_700Bold.ttf", "base64");
  await page.setContent(`
    <style>
      @font-face { font-family: Golos; src: url(data:font/ttf;base64,${font}) }
      body { margin: 0 }
      svg { display: block; font-family: Golos }
    </style>
    <svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`);
  // Without this wait the screenshot could show the letters in a fallback font.
  await page.evaluate(() => document.fonts.ready);
}

/** A GIF that loops a blinking and nodding face. */
async function drawFace(browser: Browser, file: string, mood: number) {
  const size = 160;
  const steps = 20;
  // This page stays blank. It only lends its browser to `pixelsOf`, which paints on a canvas off
  // the screen.
  const page = await browser.newPage();
  const gif = GIFEncoder();
  // The time runs from 0 to 0.95 and never reaches 1, since that frame would equal the first and
  // make the loop stutter. Twenty frames of 80 ms give 1.6 seconds.
  for (let step = 0; step < steps; step++) {
    // The namespace is required here, unlike in `draw`: the SVG is loaded as an image by itself,
    // not as part of an HTML page.
    const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 64 64">${face(mood, step / steps)}</svg>`;
    // Playwright sends the source of `pixelsOf` to the page, so that function can use nothing else
    // from this module. The result is a plain array of 160 × 160 × 4 = 102,400 numbers, packed
    // into bytes again for the encoder.
    const pixels = Uint8Array.from(await page.evaluate(pixelsOf, { drawing, size }));
    // Each frame has its own palette of up to 32 colours, written along with it.
    const palette = quantize(pixels, 32);
    gif.writeFrame(applyPalette(pixels, palette), size, size, { palette, delay: 80 });
  }
  mkdirSync(dirname(file), { recursive: true });
  // Writes the end mark of the GIF, so it must come after the last frame and before `bytes`.
  gif.finish();
  writeFileSync(file, gif.bytes());
  await page.close();
}

/** Runs in the browser. Renders an SVG and returns its pixels. */
async function pixelsOf({ drawing, size }: { drawing: string; size: number }) {
  const image = new Image();
  // The colours contain `#`, which would cut the URL short if it weren't encoded.
  image.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  // An image that isn't decoded yet would leave the canvas empty.
  await image.decode();
  const canvas = new OffscreenCanvas(size, size).getContext("2d");
  canvas?.drawImage(image, 0, 0);
  return [...(canvas?.getImageData(0, 0, size, size).data ?? [])];
}

/**
 * `time` is the part of the loop that has passed, from 0 up to 1. The mood scales both shape and
 * movement: at 0 the mouth is a straight line and the head moves up and down by 1.5 units without
 * tilting, while at 1 or -1 it also tilts by up to 5 degrees.
 */
function face(mood: number, time: number) {
  const wave = Math.sin(time * 2 * Math.PI);
  // With 20 steps only 0.85 and 0.9 fall between the limits, so the eyes are shut for two frames,
  // 160 ms.
  const eye = time > 0.8 && time < 0.95 ? 0.6 : 3.4;
  // Only the sad moods have brows. Their inner ends are raised, by 4 units at -1 and by 2 at -0.5.
  const brow = mood < 0 ? `<path d="M16 21l9 ${mood * 4}M48 21l-9 ${mood * 4}"/>` : "";
  // A good mood lifts the corners and bends the middle down, a bad one does the reverse. At 1 the
  // corners are at y 38 and the bend swings between 11 and 15; at -1 they are at 46 and it swings
  // between -15 and -11. Only at 1 is the mouth closed and filled, as an open laugh.
  const [corner, bend] = [42 - mood * 4, mood * 13 + wave * mood * 2];
  const mouth = `<path d="M21 ${corner}q11 ${bend} 22 0${mood === 1 ? "Z" : ""}" fill="${mood === 1 ? dark_blue : "none"}"/>`;
  return `${fill(64, 64, white)}
    <g transform="translate(0 ${wave * 1.5}) rotate(${wave * 5 * mood} 32 32)">
      <circle cx="32" cy="32" r="28" fill="${yellow}"/>
      <ellipse cx="22.5" cy="28" rx="3.2" ry="${eye}" fill="${dark_blue}"/>
      <ellipse cx="41.5" cy="28" rx="3.2" ry="${eye}" fill="${dark_blue}"/>
      <g stroke="${dark_blue}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" fill="none">${brow}${mouth}</g>
    </g>`;
}

/** An illustration for an empty list: a large icon on a soft background, with a round badge. */
function scene(thing: string, mark: string, markColour: string = primary): Picture {
  // SVG paints in order, so the parts go from back to front. The thing's white area lies under its
  // thin outline and hides the backdrop. The white circle is 4 units wider in radius than the
  // badge and so cuts a ring between badge and icon. The mark of 22 units starts at (161, 111) to
  // be centred on (172, 122).
  const drawing = `
    <path fill="${blue_3}" d="M38 52C60 8 124 2 168 20C216 39 238 84 222 122C205 163 150 172 100 166C44 160 12 106 38 52Z"/>
    <ellipse cx="120" cy="152" rx="54" ry="5" fill="${blue_2}"/>
    <circle cx="44" cy="46" r="5" fill="${blue_1}"/>
    <circle cx="204" cy="52" r="3.5" fill="${blue_1}"/>
    <circle cx="30" cy="118" r="3.5" fill="${blue_2}"/>
    ${at(60, 28, 1, body(thing, 120) + icon(`${thing}-light`, 120, dark_blue))}
    <circle cx="172" cy="122" r="23" fill="${white}"/>
    <circle cx="172" cy="122" r="19" fill="${markColour}"/>
    ${at(161, 111, 1, icon(mark, 22, white))}`;
  return { width: 240, height: 180, scale: 3, drawing };
}

/** A logo for a service, 24 by 24: an icon or a few letters on a coloured square. */
function sign(colour: string, content: string): Picture {
  // Icon names are in lower case, so a capital Latin letter at the start means text. Any other
  // text would be looked up as an icon file and fail.
  const isText = /^[A-Z]/.test(content);
  // Two letters need a smaller font than one to fit the square. Icons ignore this size.
  const size = content.length > 1 ? 11 : 14;
  // The `y` of SVG text is its baseline, so about a third of the font size is added to centre
  // capitals: 15.85 for size 11.
  const text = `<text x="12" y="${12 + size * 0.35}" font-size="${size}" text-anchor="middle" fill="${white}">${content}</text>`;
  const drawing = `<rect width="24" height="24" rx="7" fill="${colour}"/>${isText ? text : at(4.5, 4.5, 1, icon(content, 15, white))}`;
  return { width: 24, height: 24, scale: 4, drawing };
}

function inRow(signs: Picture[]): Picture {
  // The width of a sign and the gap after it. The last gap is taken off the total: 12 signs give
  // 12 × 28 - 4 = 332.
  const step = 24 + 4;
  const drawing = signs.map((one, index) => at(index * step, 0, 1, one.drawing)).join("");
  return { width: signs.length * step - 4, height: 24, scale: 4, drawing };
}

/** An icon of the set that the app's icon font is made from. */
function icon(name: string, size: number, colour: string) {
  // The icon package has a folder for each weight and repeats the weight in the file name, except
  // for regular: `plus-bold` is in `bold`, plain `image` in `regular`.
  const weight = /-(fill|bold|light)$/.exec(name)?.[1] ?? "regular";
  return scaled(size, colour, pathsOf(weight, name).join(""));
}

/** The area inside the outlines of an icon. */
function body(name: string, size: number) {
  // A duotone icon marks its inner area with a path of low opacity. Only that path is kept, and
  // its opacity is removed so that the area covers what lies behind.
  const within = pathsOf("duotone", `${name}-duotone`).filter((path) => path.includes("opacity"));
  return scaled(size, white, within.join("").replaceAll('opacity="0.2"', ""));
}

function pathsOf(weight: string, name: string) {
  const svg = readFileSync(`node_modules/@phosphor-icons/core/assets/${weight}/${name}.svg`, "utf8");
  // Takes only the path elements, without the `svg` element around them, so that the colour and
  // scale of the group in `scaled` apply.
  return svg.match(/<path[^>]*>/g) ?? [];
}

function scaled(size: number, colour: string, paths: string) {
  // The icons are drawn on a grid of 256 units, so a size of 120 is a scale of about 0.47.
  return `<g fill="${colour}" transform="scale(${size / 256})">${paths}</g>`;
}

/** A frame for a screenshot of 230 by 163 at (35, 7). */
function laptop() {
  // The even-odd rule turns the inner outline into a transparent hole, from (35, 7) to (265, 164).
  // The base begins at 164, so it overlaps the last 6 units of the screenshot's height.
  return `
    <path fill="${gray_1}" fill-rule="evenodd" d="M37 0H263a9 9 0 0 1 9 9V168H28V9A9 9 0 0 1 37 0ZM35 7V164H265V7Z"/>
    <path fill="${gray_3}" d="M0 164H300V168a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8Z"/>
    <path fill="${gray_2}" d="M122 164H178a5 5 0 0 1-5 5H127a5 5 0 0 1-5-5Z"/>`;
}

/** A frame for a screenshot of 83 by 180 at (5, 4). */
function phone() {
  // The hole is made as in `laptop`, with corners of radius 10 to the outer 14. The small bar lies
  // over the screen near its top.
  return `
    <path fill="${gray_1}" fill-rule="evenodd" d="M14 0H79A14 14 0 0 1 93 14V173A14 14 0 0 1 79 187H14A14 14 0 0 1 0 173V14A14 14 0 0 1 14 0ZM15 4A10 10 0 0 0 5 14V173A10 10 0 0 0 15 183H78A10 10 0 0 0 88 173V14A10 10 0 0 0 78 4Z"/>
    <rect x="34" y="7" width="25" height="6" rx="3" fill="${gray_1}"/>`;
}

function fill(width: number, height: number, colour: string) {
  return `<rect width="${width}" height="${height}" fill="${colour}"/>`;
}

function at(x: number, y: number, scale: number, drawing: string) {
  // The scale applies before the shift, so `x` and `y` are in units of the outer drawing: with
  // `at(137, 137, 7.5, …)` the point (10, 10) lands on (212, 212).
  return `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;
}

/** The app's logo, 100 by 100: a T made of the stripes of a shop's awning. */
function letterT(colour: string) {
  // A stripe is 24 wide and ends in a half circle. It starts at 24, two units inside the bar,
  // which ends at 26, so no seam shows. Bar and stripes all run clockwise; a stripe in the
  // opposite direction would punch a hole where they overlap.
  const stripe = (x: number, length: number) => `M${x + 24} 24v${length}a12 12 0 0 1-24 0v-${length}Z`;
  return `<path fill="${colour}" d="M18 10h64a8 8 0 0 1 8 8v8H10v-8a8 8 0 0 1 8-8Z${stripe(10, 18)}${stripe(38, 54)}${stripe(66, 18)}"/>`;
}

function wordMark() {
  const name = `<text x="33.5" y="44" font-size="36" letter-spacing="-0.7" fill="${dark_blue}">arvelo</text>`;
  // The letter stands for the T, so the text leaves it out. Its foot is at 14 + 90 × 0.333 ≈ 44,
  // the baseline of the text.
  return at(2, 14, 0.333, letterT(primary)) + name;
}

function background() {
  // Two waves hang from the top edge and two rise from the bottom. The translucent ones must
  // follow the solid ones that they tint.
  return `${fill(390, 844, white)}
    <path fill="${blue_3}" d="M0 0H390V230C300 330 240 190 130 250C70 283 40 340 0 330Z"/>
    <path fill="${blue_2}" opacity=".6" d="M0 0H390V96C310 190 250 70 150 118C90 147 50 190 0 176Z"/>
    <path fill="${blue_3}" d="M0 844H390V560C330 540 300 620 210 640C110 662 70 600 0 650Z"/>
    <path fill="${blue_1}" opacity=".35" d="M0 844H390V700C330 680 290 760 200 770C110 780 60 730 0 770Z"/>`;
}
