import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { TarveloIconName } from "@/kit/basics/TarveloIcon";
import type { EditorTool } from "@/kit/html/editor/editorTools";
import type { EditorState } from "@/kit/html/editor/HtmlEditorPage";
import { urlOf } from "@/kit/html/findLinks";
import { InputModal } from "@/kit/sharedComponentsIndex";
import type { InputModalData } from "@/kit/sheets/InputModal";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { ActionSheet, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const texts = strings.editorTools;

const icons: Record<EditorTool, TarveloIconName> = {
  link: "link",
  color: "paint-brush",
  heading: "text-h",
  bold: "text-b",
  italic: "text-italic",
  underline: "text-underline",
  strike: "text-strikethrough",
  code: "code-tags",
  quote: "quotes",
  tasks: "list-checks",
  ordered: "list-numbers",
  bullets: "list-bullets",
  indent: "text-indent",
  outdent: "text-outdent",
  undo: "undo",
  redo: "redo",
};

interface EditorToolbarProps {
  state: EditorState;
  run: (tool: EditorTool, value?: string) => void;
}

export function EditorToolbar({ state, run }: EditorToolbarProps) {
  const [areColorsOpen, setColorsOpen] = useState(false);
  const linkSheet = useRef<SheetHandle<InputModalData>>(null);

  const askForLink = () => {
    if (state.active.includes("link")) run("link");
    else
      linkSheet.current?.show({
        labelText: texts.link,
        onSubmit: (text: string) => text.trim() && run("link", urlOf(text.trim())),
      });
  };
  const askForHeading = () =>
    ActionSheet.show({
      name: texts.heading,
      chosen: state.heading,
      options: [texts.plain, ...levels.map((level) => `${texts.heading} ${level}`)],
      callback: (index) => run("heading", index > 0 ? String(levels[index - 1]) : undefined),
    });

  const press = (tool: EditorTool) => {
    if (tool === "link") askForLink();
    else if (tool === "heading") askForHeading();
    else if (tool === "color") setColorsOpen(!areColorsOpen);
    else run(tool);
  };
  const isDisabled = (tool: EditorTool) => state.disabled.includes(tool);
  const isActive = (tool: EditorTool) => {
    if (tool === "color") return areColorsOpen;
    return tool === "heading" ? state.heading > 0 : state.active.includes(tool);
  };
  const offered = (Object.keys(icons) as EditorTool[]).filter((tool) => tool !== "color" || device.os === "ios");

  return (
    <View style={styles.bar}>
      <ScrollView horizontal keyboardShouldPersistTaps="always" showsHorizontalScrollIndicator={false}>
        {offered.map((tool) => (
          <NativeTouchable
            key={tool}
            onPress={() => press(tool)}
            disabled={isDisabled(tool)}
            accessibilityLabel={texts[tool]}
            accessibilityState={{ selected: isActive(tool) }}
            style={styles.tool}
          >
            <TarveloIcon
              name={icons[tool]}
              size={24}
              color={isDisabled(tool) ? colors.gray_3 : isActive(tool) ? colors.primary : colors.text}
            />
          </NativeTouchable>
        ))}
      </ScrollView>
      {areColorsOpen && (
        <View style={styles.colors}>
          {textColors.map((color) => (
            <NativeTouchable
              key={color}
              onPress={() => run("color", color)}
              accessibilityLabel={`${texts.color} ${color}`}
              style={[styles.color, { backgroundColor: color }]}
            />
          ))}
        </View>
      )}
      <InputModal ref={linkSheet} />
    </View>
  );
}

const levels = [1, 2, 3, 4, 5, 6];

const { gray_1, gray_2, red, orange, yellow, green, primary } = colors;
const textColors = [gray_1, gray_2, red, orange, yellow, green, primary];

const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
  tool: { width: 44, height: 50, alignItems: "center", justifyContent: "center" },
  colors: { flexDirection: "row", justifyContent: "space-around", padding: 12 },
  color: { width: 36, height: 36, borderRadius: 18 },
});
