import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "@/core/navigation";
import { selectSiteUrl } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import HtmlEditorPage, { type EditorHandle, type EditorState } from "@/kit/html/editor/HtmlEditorPage";
import { useWebTextSize } from "@/kit/html/useWebTextSize";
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

/** Edits formatted text. The check in the header passes it to the screen that opened this one. */
export function WysiwygScreen({ navigation, route }: ScreenProps<"Wysiwyg">) {
  const { saveChanges } = route.params;
  const [content] = useState(route.params.content ?? "");
  const [state, setState] = useState<EditorState>({
    html: content,
    active: [],
    heading: 0,
    lost: [],
    disabled: ["undo", "redo"],
  });
  const editor = useRef<EditorHandle>(null);
  const base = useTypeSelector(selectSiteUrl);
  const textSize = useWebTextSize(16);
  const { bottom } = useSafeAreaInsets();
  const hasChanges = state.html !== content;
  useAcceptance(navigation, { accept: () => saveChanges?.(state.html), hasChanges });

  const [page, setPage] = useState({ count: 1, html: content });
  /** When memory is short, phones end a web view's process. A new page then continues with the last reported text. */
  const restart = () => {
    // Expo sets only an empty ref: otherwise the toolbar would send its commands to the page that has ended.
    editor.current = null;
    setPage({ count: page.count + 1, html: state.html });
  };

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      {state.lost.length > 0 && (
        <FormNotice text={strings.editorLoses(state.lost.map((name) => `<${name}>`).join(", "))} />
      )}
      <View style={styles.text}>
        <HtmlEditorPage
          key={page.count}
          ref={editor}
          html={encodeURIComponent(page.html)}
          base={base}
          textSize={textSize}
          placeholder={strings.dialogInputPlaceholder}
          taskStates={strings.spoken.task}
          onState={async (next) => setState(next)}
          dom={{
            // Expo's own web view can't open an iPhone's keyboard without a touch.
            useExpoDOMWebView: device.os !== "ios",
            hideKeyboardAccessoryView: true,
            keyboardDisplayRequiresUserAction: false,
            onContentProcessDidTerminate: restart,
            onRenderProcessGone: restart,
          }}
        />
      </View>
      {/* Expo's ref has no `run` before the page has loaded. */}
      <EditorToolbar state={state} run={(tool, value) => editor.current?.run?.(tool, value ?? null)} />
      <KeyboardSpacer />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  text: { flex: 1, overflow: "scroll" },
});
