import { mailUrl } from "@/core/contacts";

interface Piece {
  key: number;
  text: string;
  /** Where it leads, if it is an address. */
  url?: string;
}

/** Cuts a text at the web and e-mail addresses in it. They read without what every address begins and ends with. */
export function findLinks(text: string): Piece[] {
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
/** What people type without a protocol counts only with an ending that is no word of a sentence. */
const endings = "com|net|org|info|biz|pro|shop|store|site|online|ru|su|рф|kz|by|ua|uz|de|eu|io|me";
const address = new RegExp(
  [
    String.raw`https?:\/\/\S+`,
    String.raw`${word}(?:\.${word})*@${word}(?:\.${word})+`,
    String.raw`(?<![\p{L}\d@.])(?:${word}\.)+(?:${endings})(?![\p{L}\d])(?:[/?#]\S*)?`,
  ].join("|"),
  "giu",
);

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
