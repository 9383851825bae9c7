import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { getClient } from "@/data/clients/clients";
import {
  attachTagToClient,
  type ClientTag,
  deleteTagFromClient,
  tagsOfClientSelector,
  unpinTagFromClient,
} from "@/data/clients/clientTags";
import { getTagColorKey } from "@/kit/basics/tagsColors";
import { Tag } from "@/kit/sharedComponentsIndex";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { ActionSheet, CardNB, CustomText, NativeTouchable, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { AddClientTagModal, type TagSheetData } from "./AddClientTagModal";

const texts = strings.clientTags;

/** The tags of a client; one of them may be pinned. */
export function ClientTagsCard({ clientId }: { clientId: Client["id"] }) {
  const dispatch = useAppDispatch();
  const tags = useTypeSelector((state) => tagsOfClientSelector(state, clientId));
  const sheet = useRef<SheetHandle<TagSheetData | undefined>>(null);
  const [, runOnce] = useRunOnce();

  /** `name` tells the changes apart: a different one may follow while the first is still being saved. */
  const change = (name: string, action: CompoundAction<Promise<unknown>>) =>
    runOnce(async () => {
      try {
        await dispatch(action);
      } catch {
        return Toast.showError(strings.texts.failedDone);
      }
      Toast.showSuccess(strings.texts.successDone);
      // Updates the lists, which show the pinned tag as well.
      dispatch(getClient(clientId)).catch(() => undefined);
    }, name);

  const askToDelete = (tag: { id: ClientTag["id"]; client_id: Client["id"] }) =>
    alert(`${texts.deleteTag}?`, strings.canNotUndone, [
      { text: strings.buttons.cancel, style: "cancel" },
      {
        text: strings.buttons.delete,
        style: "destructive",
        onPress: () => change(`delete ${tag.id}`, deleteTagFromClient(tag)),
      },
    ]);

  const openMenu = ({ id, text, color, attached }: ClientTag) => {
    const tag = { id, client_id: clientId };
    const commands = [
      attached
        ? { text: strings.buttons.unpin, run: () => change(`unpin ${id}`, unpinTagFromClient(tag)) }
        : { text: strings.buttons.attach, run: () => change(`attach ${id}`, attachTagToClient(tag)) },
      {
        text: strings.buttons.change,
        run: () =>
          sheet.current?.show({
            fromActionSheet: true,
            defaultTagId: id,
            defaultTagText: text,
            defaultTagColor: getTagColorKey(color),
          }),
      },
      { text: texts.deleteTag, run: () => askToDelete(tag) },
    ];
    ActionSheet.show({ options: commands.map((command) => command.text), callback: (index) => commands[index]?.run() });
  };

  return (
    <>
      <View style={styles.header}>
        <CustomText type="h4" accessibilityRole="header">
          {texts.tags}
        </CustomText>
        <NativeTouchable
          onPress={() => sheet.current?.show()}
          accessibilityLabel={texts.addTag}
          hitSlop={8}
          style={styles.add}
        >
          <TarveloIcon name="plus" size={18} color={colors.white} />
        </NativeTouchable>
      </View>
      <CardNB style={styles.tags}>
        {tags?.length === 0 && (
          <CustomText color="secondaryText" style={styles.empty}>
            {texts.noTags}
          </CustomText>
        )}
        {[...(tags ?? [])]
          .sort((one, other) => Number(!!other.attached) - Number(!!one.attached))
          .map((tag) => (
            <Tag key={tag.id} {...tag} onPress={() => openMenu(tag)} />
          ))}
      </CardNB>
      <AddClientTagModal ref={sheet} clientId={clientId} />
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 8,
  },
  add: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.primary,
  },
  // The height of one line of tags, so that nothing below moves when the tags have loaded.
  tags: { minHeight: 57, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12, padding: 16 },
  empty: { flex: 1, textAlign: "center" },
});
