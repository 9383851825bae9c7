import { openUrl } from "@/platform/links";
import { redesignColors } from "@/theme/palettes";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { findLinks } from "./findLinks";
import { InlineLink } from "./InlineLink";

interface Props extends Omit<CustomTextProps, "children"> {
  children: string;
}

/** Plain text that somebody typed. Web and e-mail addresses in it can be pressed. */
export const TextWithLinks = ({ children, ...props }: Props) => (
  <CustomText {...props}>
    {findLinks(children).map(({ key, text, url }) =>
      url ? (
        <InlineLink
          key={key}
          type={props.type}
          style={[props.style, { color: redesignColors.accentColor }]}
          onPress={() => openUrl(url).catch(() => undefined)}
        >
          {text}
        </InlineLink>
      ) : (
        text
      ),
    )}
  </CustomText>
);
