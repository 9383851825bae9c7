import { mailUrl, phoneUrl } from "@/core/contacts";

interface Piece {
  key: number;
  text: string;
  /** Only links have one. */
  url?: string;
}

/** Splits a text into plain text and links. A link is shown without `https://`, `www.` and the slash at its end. */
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
/** Where a word starts: otherwise a pasted key of thousands of letters is searched again from each letter. */
const start = String.raw`(?<![\p{L}\d_+-])`;
/** Without a protocol only these endings make a link: "Thanks.Bye" lacks a space, and is none. */
const endings = "com|net|org|info|biz|pro|shop|store|site|online|ru|su|рф|kz|by|ua|uz|de|eu|io|me";
const kinds = [
  String.raw`https?:\/\/\S+`,
  String.raw`${start}${word}(?:\.${word})*@${word}(?:\.${word})+`,
  String.raw`${start}(?<![@.])(?:${word}\.)+(?:${endings})(?![\p{L}\d])(?:[/?#]\S*)?`,
];
/** Compiled lazily: phones take milliseconds for it, and most texts contain no address. */
let address: RegExp | undefined;
const mayHoldAddress = /\S[.@]\S|:\/\//;

/** Removes the punctuation around a link, as in "See site.example/a (or site.example/b)." */
function withoutSentenceEnd(link: string): string {
  const shorter = link.replace(/[.,:;!?'"»”…]+$/u, "");
  const closesMore = shorter.endsWith(")") && shorter.split(")").length > shorter.split("(").length;
  return closesMore ? withoutSentenceEnd(shorter.slice(0, -1)) : shorter;
}

/** The URL of an address as people write it: "mugs.example/a", "anna@mail.example", "+7 999 123-45-67", or already a URL. */
export function urlOf(link: string): string {
  if (/^([a-z]+:|[/#])/i.test(link)) return link;
  if (/^\+?[\d\s()-]+$/.test(link)) return phoneUrl(link);
  return link.includes("@") && !link.includes("/") ? mailUrl(link) : `https://${link}`;
}
