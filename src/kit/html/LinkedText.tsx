import { openUrl } from "@/platform/links";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { findLinks } from "./findLinks";
import { InlineLink } from "./InlineLink";

interface LinkedTextProps extends Omit<CustomTextProps, "children"> {
  text: string;
  linkColor?: CustomTextProps["color"];
}

/** A text that somebody typed; the web and e-mail addresses in it can be pressed. */
export const LinkedText = ({ text, linkColor = "link", ...props }: LinkedTextProps) => (
  <CustomText {...props}>
    {findLinks(text).map(({ key, text, url }) =>
      url ? (
        <InlineLink key={key} type={props.type} color={linkColor} style={props.style} onPress={() => openUrl(url)}>
          {text}
        </InlineLink>
      ) : (
        text
      ),
    )}
  </CustomText>
);
