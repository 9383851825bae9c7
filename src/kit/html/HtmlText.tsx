import { Parser } from "htmlparser2";
import { Platform, type StyleProp, type TextStyle, View } from "react-native";
import { CustomText } from "../basics/CustomText";

interface Props {
  html: string;
  /** Given a link's address. Without it, links are plain text. */
  onLinkPress?: (href: string) => void;
  style?: StyleProp<TextStyle>;
  /** The room between paragraphs. */
  gap?: number;
}

/** Simple HTML as native text: `div p b br a`, and `green orange red` for these colours. Of other tags only the text stays. */
export function HtmlText({ html, onLinkPress, style, gap = 12 }: Props) {
  return (
    <View style={{ gap }}>
      {readParagraphs(html).map(({ key, pieces }) => (
        <CustomText key={key} style={style}>
          {pieces.map(({ key, text, isBold, color, href }) => {
            const link = href !== undefined && onLinkPress;
            if (!isBold && !color && !link) return text;
            return (
              <CustomText
                key={key}
                type={isBold ? "body-medium" : "body"}
                color={link ? "link" : color}
                style={style}
                {...(link && { onPress: () => link(href), accessibilityRole: "link", ...pressOnEnter })}
              >
                {text}
              </CustomText>
            );
          })}
        </CustomText>
      ))}
    </View>
  );
}

/** The browser build hears the Enter key on buttons only. */
const pressOnEnter = Platform.OS === "web" && {
  onKeyDown: ({ key, currentTarget }: KeyboardEvent) => key === "Enter" && (currentTarget as HTMLElement).click(),
};

type Colour = "green" | "orange" | "red";

interface Look {
  isBold?: boolean;
  color?: Colour;
  href?: string;
}

interface Piece extends Look {
  key: number;
  text: string;
}

interface Paragraph {
  key: number;
  pieces: Piece[];
}

const looks: Record<string, (attributes: Record<string, string>) => Look> = {
  b: () => ({ isBold: true }),
  a: ({ href }) => ({ href }),
  green: () => ({ color: "green" }),
  orange: () => ({ color: "orange" }),
  red: () => ({ color: "red" }),
};

const blocks = ["div", "p"];

export function readParagraphs(html: string) {
  const paragraphs: Paragraph[] = [];
  const open: Look[] = [{}];
  let pieces: Piece[] = [];

  const endParagraph = () => {
    const last = pieces.at(-1);
    if (last) last.text = last.text.trimEnd();
    if (pieces.some(({ text }) => text)) paragraphs.push({ key: paragraphs.length, pieces });
    pieces = [];
  };
  const add = (text: string) => {
    if (text) pieces.push({ ...open.at(-1), key: pieces.length, text });
  };

  const parser = new Parser({
    onopentag(name, attributes) {
      if (blocks.includes(name)) endParagraph();
      if (name === "br") add("\n");
      open.push({ ...open.at(-1), ...looks[name]?.(attributes) });
    },
    onclosetag(name) {
      open.pop();
      if (blocks.includes(name)) endParagraph();
    },
    ontext(data) {
      // No-break spaces stay.
      const text = data.replace(/[ \t\r\n]+/g, " ");
      const before = pieces.at(-1)?.text ?? " ";
      add(/[ \n]$/.test(before) ? text.replace(/^ /, "") : text);
    },
  });
  parser.end(html);
  endParagraph();
  return paragraphs;
}
