// Makes the attachments of the demo's chats: npx tsx scripts/samples.ts. Needs ffmpeg and espeak-ng.
import { execSync } from "node:child_process";
import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type Page } from "@playwright/test";
import { drawTable, makePdf, paper } from "../demo/base/pdf";

const folder = "demo/messages/files";
/**
 * Holds only what is needed on the way: video frames, spoken text and raw sound. Finished files go
 * to `folder`.
 */
const temporary = mkdtempSync(join(tmpdir(), "samples-"));

/** A photo-like scene: a table in a room, with light from the upper left. */
const room = (hue: number, thing: string) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="720" height="960" viewBox="0 0 720 960">
    <defs>
      <linearGradient id="wall" x2="1" y2="1">
        <stop offset="0" stop-color="hsl(${hue} 30% 88%)"/><stop offset="1" stop-color="hsl(${hue} 22% 58%)"/>
      </linearGradient>
      <linearGradient id="round"><stop offset="0" stop-color="#fff" stop-opacity=".45"/>
        <stop offset=".35" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".5"/>
      </linearGradient>
      <filter id="wood" x="0" y="0" width="1" height="1">
        <feTurbulence type="fractalNoise" baseFrequency=".006 .16" numOctaves="4" seed="7"/>
        <feColorMatrix values="0 0 0 0 .5  0 0 0 0 .32  0 0 0 0 .18  .9 .6 0 0 -.35"/>
      </filter>
      <filter id="glaze"><feTurbulence type="fractalNoise" baseFrequency=".035" numOctaves="3" seed="3"/>
        <feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  .7 .5 0 0 -.45"/><feComposite in2="SourceGraphic" operator="in"/>
      </filter>
      <filter id="soft"><feGaussianBlur stdDeviation="16"/></filter><filter id="far"><feGaussianBlur stdDeviation="7"/></filter>
    </defs>
    <path fill="url(#wall)" d="M0 0h720v640H0z"/>
    <g filter="url(#far)"><path d="M60-20h250v330H60z" fill="#fdf6df"/><path d="M178-20h12v330h-12zM60 140h250v12H60z" fill="hsl(${hue} 15% 60%)"/></g>
    <path fill="#c08a55" d="M0 600h720v360H0z"/><path filter="url(#wood)" d="M0 600h720v360H0z"/>
    ${thing}
  </svg>`;

/**
 * Paints one outline three times: in flat colour, with a blotchy glaze clipped to the shape, and
 * with light on the left and shade on the right. The gradient and the filter are defined in
 * `room`, so the result works only inside it.
 */
const round = (path: string, colour: string) =>
  `<path d="${path}" fill="${colour}"/><path d="${path}" fill="${colour}" filter="url(#glaze)" opacity=".5"/><path d="${path}" fill="url(#round)"/>`;

/**
 * Painted from back to front: shadow, handle, body, opening, drink. The body hides the ends of the
 * handle. `more` comes last and so lies over the mug, as the chip and the steam need.
 */
const mug = (colour: string, more = "") => `
  <ellipse cx="400" cy="792" rx="210" ry="34" filter="url(#soft)" opacity=".55"/>
  <path d="M500 500h50a80 80 0 0 1 0 190h-66" fill="none" stroke="${colour}" stroke-width="36"/>
  <path d="M500 500h50a80 80 0 0 1 0 190h-66" fill="none" stroke="#000" stroke-width="36" opacity=".25"/>
  ${round("M200 420h310v270q0 100-100 100H300q-100 0-100-100z", colour)}
  <ellipse cx="355" cy="420" rx="155" ry="38" fill="#e9e1d2"/><ellipse cx="355" cy="428" rx="136" ry="29" fill="#3a2418"/>${more}`;

const lamp = (colour: string, more = "") => `
  <ellipse cx="360" cy="812" rx="190" ry="30" filter="url(#soft)" opacity=".5"/>
  <path d="M90 520L250 250h220l160 270 40 200H50z" fill="#fff2b8" opacity=".35" filter="url(#soft)"/>
  ${round("M344 500h32v280h-32z", "#8a6a42")}${round("M250 782h220q26 0 26 26H224q0-26 26-26z", "#8a6a42")}
  ${round("M262 260h196l92 260H170z", colour)}<ellipse cx="360" cy="520" rx="190" ry="22" fill="#fff6d0"/>${more}`;

/**
 * The light copy, shifted by (3, 2), looks like the lit edge of a gap and gives the dark line
 * depth.
 */
const crack = (path: string) => `<path d="${path}" fill="none" stroke="#1d1512" stroke-width="4"/>
  <path d="${path}" fill="none" stroke="#fff" stroke-width="2" opacity=".7" transform="translate(3 2)"/>`;

const pictures = {
  "blue-mug": room(35, mug("#3f7396")),
  "chipped-mug": room(
    200,
    mug(
      "#b4653f",
      `<path d="M286 455l18-12 26 8 14 22-30 8-24-8z" fill="#efe4d3" stroke="#6b3a22" stroke-width="3"/>${crack("M314 480l-10 60 18 46-8 52")}`,
    ),
  ),
  "bedside-lamp": room(28, lamp("#d8894c")),
  "cracked-lamp": room(150, lamp("#5d8a7a", crack("M300 300l24 50-16 44 30 52-8 60"))),
};

/**
 * Keys become the names of the sound files. The voice must fit the language of its text.
 */
const voices = {
  "voice-en": {
    voice: "en-gb+f3",
    text: "Hello! Is the blue one still there? I would take two, if they come before Friday.",
  },
  "voice-ru": {
    voice: "ru+f3",
    text: "Здравствуйте! Подскажите, лампа ещё в наличии? Я бы взяла две, если успеете до пятницы.",
  },
};

async function draw(page: Page, drawing: string, file: string) {
  // Without margins the drawing starts at the corner of the viewport, which has the same 720 by
  // 960 size, so the screenshot holds exactly the picture.
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${drawing}`);
  await page.screenshot({ path: file, type: "jpeg", quality: 72 });
}

/** A video of a steaming mug that turns a little. */
async function film(page: Page) {
  // At 25 frames a second this makes 3 seconds.
  const frames = 75;
  for (let frame = 0; frame < frames; frame += 1) {
    // One full turn over the film. The movements below use the sine of `time` or of twice `time`,
    // so they end where they began and the video can loop without a jump.
    const time = (frame / frames) * 2 * Math.PI;
    const steam = [300, 360, 410].map((x, index) => {
      // The shift by `index` keeps the three wisps from swaying in step.
      const sway = 24 * Math.sin(time * 2 + index * 2);
      return `<path d="M${x} 400q${sway} -60 0 -120t0 -120" fill="none" stroke="#fff" stroke-width="18" opacity=".4" filter="url(#soft)"/>`;
    });
    // Turns by up to 3 degrees about (355, 790), the middle of the mug's bottom, so that it stays
    // on the table. Colour and room are those of `blue-mug`.
    const turned = `<g transform="rotate(${3 * Math.sin(time)} 355 790)">${mug("#3f7396", steam.join(""))}</g>`;
    // Three digits, `000` to `074`, to match the `%03d` by which ffmpeg finds the frames.
    await draw(page, room(35, turned), join(temporary, `${String(frame).padStart(3, "0")}.jpg`));
  }
  run(
    `ffmpeg -framerate 25 -i ${temporary}/%03d.jpg -vf scale=360:480 -c:v libx264 -crf 30 -preset veryslow -pix_fmt yuv420p -movflags +faststart ${folder}/steaming-mug.mp4`,
  );
}

/**
 * `-y` lets ffmpeg overwrite files of an earlier run; otherwise it would stop to ask. Other
 * commands pass unchanged. A command that fails throws and ends the script.
 */
const run = (command: string) =>
  execSync(command.replace(/^ffmpeg/, "ffmpeg -y -loglevel error"), { stdio: "inherit" });

const priceLists = {
  "prices.pdf": ["Wholesale prices", "Porcelain mug, 350 ml", "Teapot, 800 ml", "Tea bowl, 120 ml"],
  "price-list-ru.pdf": ["Оптовый прайс-лист", "Настольная лампа, 40 см", "Торшер, 150 см", "Ночник"],
};

/**
 * The first line is the title, the others are goods. Prices are made up from the position: 490,
 * 670, 850.
 */
async function print([title = "", ...goods]: string[], file: string) {
  const pdf = await makePdf(paper, (document) => {
    document.addPage().font("bold").fontSize(18).text(title).fontSize(10).moveDown();
    const rows = goods.map((one, index) => [one, String(490 + index * 180)]);
    drawTable(document, [400, 100], rows);
  });
  // `writeFileSync` doesn't take a bare ArrayBuffer, hence the byte view.
  writeFileSync(file, new Uint8Array(await pdf.arrayBuffer()));
}

async function main() {
  const browser = await chromium.launch({ executablePath: execSync("command -v chromium").toString().trim() });
  const page = await browser.newPage({ viewport: { width: 720, height: 960 } });
  for (const [name, drawing] of Object.entries(pictures)) await draw(page, drawing, `${folder}/${name}.jpg`);
  await film(page);
  await browser.close();
  for (const [name, lines] of Object.entries(priceLists)) await print(lines, `${folder}/${name}`);
  for (const [name, { voice, text }] of Object.entries(voices)) {
    // The text goes through a file, so its punctuation needs no quoting for the shell. Both voices
    // can share the temporary names because `run` waits until each command is done.
    writeFileSync(join(temporary, "text"), text);
    run(`espeak-ng -v ${voice} -s 150 -f ${temporary}/text -w ${temporary}/voice.wav`);
    run(`ffmpeg -i ${temporary}/voice.wav -c:a libopus -b:a 16k ${folder}/${name}.ogg`);
  }
}

main();
