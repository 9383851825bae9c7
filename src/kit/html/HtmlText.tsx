import { type StyleProp, type TextStyle, View } from "react-native";
import { Image } from "@/platform/image";
import { CustomText } from "../basics/CustomText";
import { InlineLink } from "./InlineLink";
import { readParagraphs } from "./readParagraphs";

interface Props {
  html: string;
  /** Given a link's address. Without it, links are plain text. */
  onLinkPress?: (href: string) => void;
  style?: StyleProp<TextStyle>;
  /** The room between paragraphs. */
  gap?: number;
}

/**
 * HTML as native text, so with the app's typeface and the phone's text size: paragraphs, headings, lists, bold text, links,
 * pictures, and `green orange red` for these colours. Of other tags only the text stays.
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

/** A picture tells its own height too late: what stands below would jump. */
const PICTURE_HEIGHT = 160;
