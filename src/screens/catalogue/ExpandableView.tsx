import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Collapsible } from "@/kit/basics/Collapsible";
import { previewOf } from "@/kit/html/previewOf";
import { RichHtml } from "@/kit/html/RichHtml";
import { cardRowStyles } from "@/kit/record/CardRow";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { openUrl } from "@/platform/links";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface ExpandableViewProps {
  title: string;
  /** HTML */
  content?: string | null;
  editMode?: boolean;
  /** Called by the edit button. */
  onClick?: () => void;
}

/** A long text in a card. A press expands its one-line preview. */
export function ExpandableView({ title, content, editMode = false, onClick }: ExpandableViewProps) {
  const [isOpen, setOpen] = useState(false);
  const preview = previewOf(content ?? "");
  const isShown = isOpen && !!content;

  return (
    <View style={cardRowStyles.row}>
      <View style={styles.content}>
        <NativeTouchable
          onPress={() => setOpen(!isOpen)}
          disabled={!content}
          accessibilityLabel={spokenName(title, preview)}
          accessibilityState={{ expanded: isShown }}
          hitSlop={8}
          style={isShown ? styles.heading : styles.title}
        >
          <CustomText style={cardRowStyles.label}>{title}</CustomText>
          {!isShown && <CustomText numberOfLines={1}>{preview}</CustomText>}
        </NativeTouchable>
        <Collapsible isOpen={isShown}>
          <RichHtml html={content ?? ""} title={title} onLinkPress={(href) => openUrl(href).catch(() => undefined)} />
        </Collapsible>
      </View>
      {editMode && (
        <NativeTouchable
          onPress={onClick}
          accessibilityLabel={spokenName(strings.spoken.edit, title)}
          hitSlop={12}
          style={styles.edit}
        >
          <TarveloIcon name="pencil" size={24} color={colors.primary} />
        </NativeTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingBottom: 10 },
  title: { minHeight: 50, paddingTop: 10 },
  heading: { paddingTop: 10, paddingBottom: 4 },
  edit: { alignSelf: "flex-start", paddingTop: 16 },
});
