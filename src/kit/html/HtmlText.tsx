import { type StyleProp, type TextStyle, View } from "react-native";
import { Image } from "@/platform/image";
import { CustomText } from "../basics/CustomText";
import { InlineLink } from "./InlineLink";
import { readParagraphs } from "./readParagraphs";

interface Props {
  html: string;
  /** Gets the address of a pressed link. Without it, links are plain text. */
  onLinkPress?: (href: string) => void;
  style?: StyleProp<TextStyle>;
  /** The space between paragraphs. */
  gap?: number;
}

/**
 * Renders HTML as native text, with the app's font and the phone's text size: paragraphs, headings, lists, bold text,
 * links, pictures, and the tags `green`, `orange` and `red` for these colours. Other tags are dropped, their text stays.
 */
export function HtmlText({ html, onLinkPress, style, gap = 12 }: Props) {
  return (
    <View style={{ gap }}>
      {readParagraphs(html).map(({ key, pieces, picture }) =>
        picture ? (
          <Image key={key} source={picture} style={{ height: PICTURE_HEIGHT }} contentFit="contain" aria-hidden />
        ) : (
          <CustomText key={key} style={style}>
            {pieces.map(({ key, text, isBold, color, href }) => {
              const look = { type: isBold ? "body-medium" : "body", style } as const;
              if (href !== undefined && onLinkPress) {
                return (
                  <InlineLink key={key} {...look} onPress={() => onLinkPress(href)}>
                    {text}
                  </InlineLink>
                );
              }
              if (!isBold && !color) return text;
              return (
                <CustomText key={key} {...look} color={color}>
                  {text}
                </CustomText>
              );
            })}
          </CustomText>
        ),
      )}
    </View>
  );
}

/** Fixed: the height of a picture is known only once it has loaded, and the text below would jump. */
const PICTURE_HEIGHT = 160;
