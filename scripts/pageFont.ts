// Packs the text font for pages in web views, which can't use the app's fonts: npx tsx scripts/pageFont.ts
import { readFileSync, writeFileSync } from "node:fs";
import { compress } from "wawoff2";

async function pack(weight: string) {
  const font = readFileSync(`node_modules/@expo-google-fonts/golos-text/${weight}/GolosText_${weight}.ttf`);
  return Buffer.from(await compress(font)).toString("base64");
}

async function run() {
  const fonts = { regular: await pack("400Regular"), medium: await pack("500Medium") };
  writeFileSync("assets/fonts/pageFont.json", `${JSON.stringify(fonts, null, 2)}\n`);
}

run();
