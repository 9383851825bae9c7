import { Platform, type StyleProp, type TextStyle, View } from "react-native";
import { Image } from "@/platform/image";
import { CustomText } from "../basics/CustomText";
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
        ),
      )}
    </View>
  );
}

/** A picture tells its own height too late: what stands below would jump. */
const PICTURE_HEIGHT = 160;

/** The browser build hears the Enter key on buttons only. */
const pressOnEnter = Platform.OS === "web" && {
  onKeyDown: ({ key, currentTarget }: KeyboardEvent) => key === "Enter" && (currentTarget as HTMLElement).click(),
};
