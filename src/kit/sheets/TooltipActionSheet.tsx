/*
 * Shows a help text in a shared sheet, with an optional heading above it and a button that closes
 * it below. The data comes from `Tooltip.show`, and pressed links go straight to the caller's
 * handler without closing the sheet.
 */
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { BottomStickyButton } from "../basics/BottomStickyButton";
import { CustomText } from "../basics/CustomText";
import { HtmlText } from "../html/HtmlText";
import { SheetScroll } from "./SheetScroll";
import type { TooltipDescription } from "./Tooltip";
import { type InSheet, withAnimation } from "./withAnimation";

/** The sheet's content. Only the text scrolls, so that the button stays visible. */
function Help({ data: { title, text, onLinkPress }, closeModal }: InSheet<TooltipDescription>) {
  // The button stands outside the scroll view; inside it, a long text would push it out of sight.
  return (
    <>
      <SheetScroll>
        {title && (
          <CustomText type="h4" accessibilityRole="header" style={{ marginBottom: 16 }}>
            {title}
          </CustomText>
        )}
        <HtmlText html={text} onLinkPress={onLinkPress} style={{ lineHeight: 22 }} />
      </SheetScroll>
      <BottomStickyButton
        withSafeArea
        buttonText={strings.buttons.agree}
        onPress={closeModal}
        buttonStyle={{ backgroundColor: colors.gray_5 }}
        buttonTextStyle={{ color: colors.text }}
      />
    </>
  );
}

/**
 * The wrapper's own scroll view is off because the content brings one for the text alone. The
 * sheet is named after its title, or by a general word for help when there is none.
 */
export const TooltipActionSheet = withAnimation(Help, ({ data }) => data.title ?? strings.spoken.help, {
  withoutScrollView: true,
  isShared: true,
});
