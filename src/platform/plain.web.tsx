import { type CSSProperties, use } from "react";
import {
  Text as FullText,
  View as FullView,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type ViewProps,
} from "react-native";
import TextAncestorContext from "react-native-web/dist/exports/Text/TextAncestorContext";

// The browser build's own elements are each made ready to be pressed, measured and moved. That is much of the time that a
// screen full of them takes, so these are plain ones, unless they are asked for more.

export function View(props: ViewProps) {
  const { children, style, "aria-hidden": hidden, ...others } = props;
  if (use(TextAncestorContext) || asksFor(others)) return <FullView {...props} />;
  const [className, inline] = resolve([base.view$raw, style]);
  return (
    <div className={className} style={inline} aria-hidden={hidden}>
      {children}
    </div>
  );
}

export function Text(props: TextProps) {
  const { children, style, maxFontSizeMultiplier, allowFontScaling, "aria-hidden": hidden, ...rest } = props;
  const { numberOfLines, selectable, ...others } = rest;
  const isInText = use(TextAncestorContext);
  if ((numberOfLines ?? 1) !== 1 || asksFor(others)) return <FullText {...props} />;
  const [className, inline] = resolve([
    isInText ? base.part$raw : base.text$raw,
    numberOfLines && base.oneLine,
    style,
    selectable && base.selectable,
  ]);
  const Element = isInText ? "span" : "div";
  const hasMoreThanWords = typeof children === "object" && !isInText;
  return (
    <Element dir={isInText ? undefined : "auto"} className={className} style={inline} aria-hidden={hidden}>
      {hasMoreThanWords ? <TextAncestorContext value={true}>{children}</TextAncestorContext> : children}
    </Element>
  );
}

export function asksFor(more: object) {
  for (const name in more) if (more[name as keyof typeof more] !== undefined) return true;
  return false;
}

/** The browser build's sheet itself turns styles into names of classes, and what is left over. */
export const resolve = StyleSheet as unknown as (style: StyleProp<object>) => [string, CSSProperties | undefined];

const reset = {
  backgroundColor: "transparent",
  border: "0 solid black",
  boxSizing: "border-box",
  listStyle: "none",
  margin: 0,
  padding: 0,
  position: "relative",
  textDecoration: "none",
};

const text = {
  ...reset,
  color: "black",
  display: "inline",
  font: "14px System",
  textAlign: "start",
  whiteSpace: "pre-wrap",
  wordWrap: "break-word",
};

// Named so, they give way to any other style.
const base = StyleSheet.create({
  view$raw: {
    ...reset,
    alignContent: "flex-start",
    alignItems: "stretch",
    display: "flex",
    flexBasis: "auto",
    flexDirection: "column",
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    zIndex: 0,
  },
  text$raw: text,
  part$raw: { ...text, color: "inherit", font: "inherit", textAlign: "inherit", whiteSpace: "inherit" },
  oneLine: { maxWidth: "100%", overflow: "hidden", textOverflow: "ellipsis", whiteSpace: "nowrap", wordWrap: "normal" },
  selectable: { userSelect: "text" },
} satisfies Record<string, object> as Record<string, object>);

/** The look that every frame begins with. */
export const frame = base.view$raw;
