import { mailUrl } from "@/core/contacts";

interface Piece {
  key: number;
  text: string;
  /** Where it leads, if it is an address. */
  url?: string;
}

/** Cuts a text at the web and e-mail addresses in it. They read without what every address begins and ends with. */
export function findLinks(text: string): Piece[] {
  if (!mayHoldAddress.test(text)) return text ? [{ key: 0, text }] : [];
  address ??= new RegExp(kinds.join("|"), "giu");
  const pieces: Omit<Piece, "key">[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(address)) {
    const link = withoutSentenceEnd(found);
    pieces.push(
      { text: text.slice(end, index) },
      { text: link.replace(/^(https?:\/\/)?(www\.)?|\/$/gi, ""), url: urlOf(link) },
    );
    end = index + link.length;
  }
  pieces.push({ text: text.slice(end) });
  return pieces.filter((piece) => piece.text).map((piece, key) => ({ key, ...piece }));
}

const word = String.raw`[\p{L}\d_+-]+`;
/** Else a pasted key of thousands of letters would be searched anew from each of them. */
const start = String.raw`(?<![\p{L}\d_+-])`;
/** What people type without a protocol counts only with an ending that is no word of a sentence. */
const endings = "com|net|org|info|biz|pro|shop|store|site|online|ru|su|рф|kz|by|ua|uz|de|eu|io|me";
const kinds = [
  String.raw`https?:\/\/\S+`,
  String.raw`${start}${word}(?:\.${word})*@${word}(?:\.${word})+`,
  String.raw`${start}(?<![@.])(?:${word}\.)+(?:${endings})(?![\p{L}\d])(?:[/?#]\S*)?`,
];
/** Made when first needed: phones take milliseconds for it, and most texts hold no address. */
let address: RegExp | undefined;
const mayHoldAddress = /\S[.@]\S|:\/\//;

/** "See site.example/a (or site.example/b)." */
function withoutSentenceEnd(link: string): string {
  const shorter = link.replace(/[.,:;!?'"»”…]+$/u, "");
  const closesMore = shorter.endsWith(")") && shorter.split(")").length > shorter.split("(").length;
  return closesMore ? withoutSentenceEnd(shorter.slice(0, -1)) : shorter;
}

function urlOf(link: string): string {
  if (/^https?:/i.test(link)) return link;
  return link.includes("@") && !link.includes("/") ? mailUrl(link) : `https://${link}`;
}
