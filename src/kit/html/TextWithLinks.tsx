import { openUrl } from "@/platform/links";
import { redesignColors } from "@/theme/palettes";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { findLinks } from "./findLinks";
import { InlineLink } from "./InlineLink";

interface Props extends Omit<CustomTextProps, "children"> {
  children: string;
}

/** A text of people's own, in which web and e-mail addresses can be pressed. */
export function TextWithLinks({ children, ...props }: Props) {
  const pieces = findLinks(children);
  if (!pieces.some(({ url }) => url)) return <CustomText {...props}>{children}</CustomText>;
  return (
    <CustomText {...props}>
      {pieces.map(({ key, text, url }) =>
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
}
