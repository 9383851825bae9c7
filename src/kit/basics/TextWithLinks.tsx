import { openUrl } from "@/platform/links";
import { redesignColors } from "@/theme/palettes";
import { CustomText, type CustomTextProps } from "./CustomText";

interface Props extends Omit<CustomTextProps, "children"> {
  children: string;
}

/** A text of people's own, in which web and e-mail addresses can be pressed. */
export const TextWithLinks = ({ children, ...props }: Props) => (
  <CustomText {...props}>
    {splitLinks(children).map(({ text, url }, index) =>
      url ? (
        <CustomText
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text stay in their places
          key={index}
          {...props}
          accessibilityRole="link"
          onPress={() => openUrl(url).catch(() => undefined)}
          style={[props.style, { color: redesignColors.accentColor }]}
        >
          {text}
        </CustomText>
      ) : (
        text
      ),
    )}
  </CustomText>
);

interface Piece {
  text: string;
  /** What a press opens. */
  url?: string;
}

/** Links read without what every address begins and ends with. */
export function splitLinks(text: string): Piece[] {
  const pieces: Piece[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(/\b(?:https?:\/\/|www\.)\S+|[\w.+-]+@[\w-]+(?:\.[\w-]+)+/gi)) {
    const address = found.replace(/[.,:;!?)\]»"']+$/, "");
    if (index > end) pieces.push({ text: text.slice(end, index) });
    pieces.push({ text: address.replace(/^(https?:\/\/)?(www\.)?|\/$/gi, ""), url: urlOf(address) });
    end = index + address.length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}

function urlOf(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return address.includes("@") && !/^www\./i.test(address) ? `mailto:${address}` : `https://${address}`;
}
