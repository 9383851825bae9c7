import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import HtmlEditorPage, { type EditorHandle, type EditorState } from "@/kit/html/editor/HtmlEditorPage";
import { FormNotice } from "@/kit/record/FormNotice";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { EditorToolbar } from "./EditorToolbar";

declare module "@/core/navigation" {
  interface Routes {
    Wysiwyg: AcceptParams & {
      title: string;
      /** HTML */
      content?: string | null;
      saveChanges: (content: string) => void;
    };
  }
}

/** Edits a formatted text. The check hands it back to the screen that asked for it. */
export function WysiwygScreen({ navigation, route }: ScreenProps<"Wysiwyg">) {
  const { saveChanges } = route.params;
  const [content] = useState(route.params.content ?? "");
  const [state, setState] = useState<EditorState>({
    html: content,
    active: [],
    heading: 0,
    lost: [],
    canUndo: false,
    canRedo: false,
  });
  const editor = useRef<EditorHandle>(null);
  const hasChanges = state.html !== content;
  useAcceptance(navigation, { accept: () => hasChanges && saveChanges?.(state.html), hasChanges });

  return (
    <View style={styles.screen}>
      {state.lost.length > 0 && (
        <FormNotice text={strings.editorLoses(state.lost.map((name) => `<${name}>`).join(", "))} />
      )}
      <View style={styles.text}>
        <HtmlEditorPage
          ref={editor}
          html={encodeURIComponent(content)}
          placeholder={strings.dialogInputPlaceholder}
          onState={async (next) => setState(next)}
          dom={{
            // Expo's own web view never opens an iPhone's keyboard by itself.
            useExpoDOMWebView: device.os !== "ios",
            hideKeyboardAccessoryView: true,
            keyboardDisplayRequiresUserAction: false,
          }}
        />
      </View>
      <EditorToolbar state={state} run={(tool, value) => editor.current?.run(tool, value ?? null)} />
      <KeyboardSpacer />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  text: { flex: 1, overflow: "scroll" },
});
