/*
 * Runs a sheet with two steps that share one text. The search step filters the stored tags by it
 * and collects the chosen ids; if nothing is found, a row leads to the form step, where the same
 * text becomes the name of a new tag. With `data` the sheet starts in the form and changes that
 * tag. `accept` picks the task for the current step and `run` carries it out: a success closes the
 * sheet and reloads the client, a failure leaves it open for another try.
 */
import { useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { getClient } from "@/data/clients/clients";
import {
  addTagToClient,
  type ClientTag,
  clientTagsSelectors,
  createTag,
  getClientTags,
  tagsOfClientSelector,
  updateTag,
} from "@/data/clients/clientTags";
import { Lockable } from "@/kit/basics/Lockable";
import type { TagColorKey } from "@/kit/basics/tagsColors";
import { SearchField } from "@/kit/lists/SearchField";
import { useLeaveQuestion } from "@/kit/record/useLeaveQuestion";
import { SheetList } from "@/kit/sheets/SheetList";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { ActivityIndicatorCustom, CustomAnimatedInput, Toast } from "@/kit/uiKitIndex";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { NewTagRow } from "./NewTagRow";
import { TagColors } from "./TagColors";
import { TagRow } from "./TagRow";
import { TagSheetHeader } from "./TagSheetHeader";

const texts = strings.clientTags;

/** The tag to change. Without it the sheet adds tags to the client. */
export interface TagSheetData {
  fromActionSheet: true;
  defaultTagId: ClientTag["id"];
  defaultTagText: string;
  defaultTagColor: TagColorKey;
}

interface AddClientTagProps extends InSheet<TagSheetData | undefined> {
  clientId: Client["id"];
}

function AddClientTag({ clientId, data, closeModal }: AddClientTagProps) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const tags = useTypeSelector(clientTagsSelectors.selectAll);
  const ownTags = useTypeSelector((state) => tagsOfClientSelector(state, clientId)) ?? [];
  // Adding starts with the search, changing a tag goes straight to the form.
  const [isSearching, setSearching] = useState(!data);
  const [text, setText] = useState(data?.defaultTagText ?? "");
  const [color, setColor] = useState<TagColorKey>(data?.defaultTagColor ?? "orange");
  const [selected, setSelected] = useState<readonly ClientTag["id"][]>([]);
  // The name that the last check found in use, as `nameOf` gives it. It is compared with the
  // current text, so the error goes away as soon as another name is typed.
  const [takenName, setTakenName] = useState<string>();
  /** A tag that was created, but not added to the client because that request failed. */
  const made = useRef<ClientTag>(undefined);
  /** A failed change may have been stored nevertheless. */
  const wasTried = useRef(false);
  const [isBusy, runOnce] = useRunOnce();
  // Leaving counts as a loss once a tag is chosen or the text differs from the one the sheet
  // opened with.
  useLeaveQuestion(() => selected.length > 0 || text !== (data?.defaultTagText ?? ""));

  // An empty text is part of every name, so the whole list shows before anything is typed. The
  // text " vip " finds the tag "VIP guest".
  const found = tags.filter((tag) => nameOf(tag.text).includes(nameOf(text)));
  const error = !text.trim()
    ? strings.errors.cantBeEmpty
    : takenName === nameOf(text)
      ? strings.errors.tagAlreadyExist
      : undefined;

  /** After a failure the sheet stays open, with everything that was chosen and typed. */
  const run = (task: () => Promise<unknown>) => {
    keyboard.hide();
    runOnce(async () => {
      try {
        // The tasks close the sheet and report success themselves. Whatever they throw ends in the
        // one failure message below.
        await task();
      } catch {
        Toast.showError(strings.texts.failedDone);
      }
    });
  };

  const addTag = (id: ClientTag["id"]) => dispatch(addTagToClient({ id, client_id: clientId }));
  const reloadClient = () => dispatch(getClient(clientId));

  const addSelected = async () => {
    const isOwn = (id: ClientTag["id"]) => ownTags.some((tag) => tag.id === id);
    // Each id leaves the selection when its own request succeeds, so another try sends only the
    // rest. If 3, 5 and 8 are new and only 5 fails, 5 alone stays selected. Tags the client
    // already has are not sent.
    await Promise.all(
      selected
        .filter((id) => !isOwn(id))
        .map((id) => addTag(id).then(() => setSelected((ids) => ids.filter((other) => other !== id)))),
    );
    closeModal();
    // `selected` is still the list from the moment of the press, since the removals above only
    // affect later renders. The message therefore depends on whether that list held a tag the
    // client already had.
    if (selected.some(isOwn)) Toast.showError(strings.errors.tagsAlreadyAdded);
    else Toast.showSuccess(strings.texts.successDone);
    // Not awaited, and a failure is dropped: the tags are saved by now, so a failed reload must
    // not be reported as a failed save.
    reloadClient().catch(() => undefined);
  };

  // Returns the created tag or, if creating fails, a tag of the same name from a freshly loaded
  // list.
  const makeTag = async () => {
    const name = text.trim();
    try {
      return (await dispatch(createTag({ text: name, color }))).tag;
    } catch (failure) {
      // The answer may have been lost, or a colleague has just created the same tag.
      const { client_tags } = await dispatch(getClientTags());
      const tag = client_tags.find((one) => nameOf(one.text) === nameOf(name));
      // Nobody has a tag of this name, so the creation did fail and its error goes on to `run`.
      if (!tag) throw failure;
      return tag;
    }
  };

  const saveTag = async () => {
    if (data) {
      wasTried.current = true;
      await dispatch(updateTag({ id: data.defaultTagId, text: text.trim(), color }));
    } else {
      // The tag is kept before it is added to the client, so that another try after a failed
      // adding does not create it twice. If "VIP" was made, the text "vip " uses it again, while
      // "Regular" makes a new tag.
      made.current = made.current && nameOf(made.current.text) === nameOf(text) ? made.current : await makeTag();
      await addTag(made.current.id);
    }
    closeModal();
    Toast.showSuccess(strings.texts.successDone);
    reloadClient().catch(() => undefined);
  };

  const accept = () => {
    if (isSearching) {
      if (selected.length > 0) run(addSelected);
      return;
    }
    // An unchanged tag would overwrite a colleague's newer name or colour.
    const isUnchanged = text === data?.defaultTagText && color === data.defaultTagColor;
    // After a failed try even the initial values are sent. If a change from "A" to "B" was stored
    // but its answer got lost, going back to "A" looks unchanged here although the server holds
    // "B".
    if (isUnchanged && !wasTried.current) return closeModal();
    // The tag being changed, or the one made by an earlier try, must not count as a clash with its
    // own name.
    const ownId = data?.defaultTagId ?? made.current?.id;
    const isTaken = tags.some((tag) => tag.id !== ownId && nameOf(tag.text) === nameOf(text));
    if (isTaken) setTakenName(nameOf(text));
    else run(saveTag);
  };

  // From the form for a new tag this returns to the search and keeps the text. A change has no
  // search step, so there it closes the sheet.
  const back = () => (data || isSearching ? closeModal() : setSearching(true));

  const canAccept = isSearching ? selected.length > 0 : !error;
  // While a search finds nothing the accept button is left out, and NewTagRow is the way on.
  const header = (
    <TagSheetHeader
      back={{ text: isSearching ? strings.buttons.cancel : strings.back, onPress: back }}
      accept={
        !isSearching || found.length > 0
          ? { text: strings.buttons.ready, onPress: accept, disabled: isBusy || !canAccept }
          : undefined
      }
    />
  );

  // The search takes 70% of the window's height, such as 560 of 800, and may shrink below that.
  if (isSearching) {
    return (
      <View style={[styles.search, { height: height * 0.7 }]}>
        {header}
        <ActivityIndicatorCustom fetching={isBusy} />
        <Lockable isLocked={isBusy} style={styles.found}>
          <SearchField
            searchText={text}
            searchIcon="cat-drugie"
            onChangeText={setText}
            onClearText={() => setText("")}
          />
          <SheetList
            data={found}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.list}
            ListEmptyComponent={
              <NewTagRow
                name={text.trim()}
                onPress={() => {
                  // With nothing but spaces typed, the form opens with a default name instead of
                  // an empty one.
                  setText(text.trim() || texts.newTag);
                  setSearching(false);
                }}
              />
            }
            extraData={selected}
            renderItem={({ item }) => (
              <TagRow
                tag={item}
                isSelected={selected.includes(item.id)}
                onPress={(id) =>
                  setSelected((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]))
                }
              />
            )}
          />
        </Lockable>
      </View>
    );
  }

  return (
    <View>
      {header}
      <ActivityIndicatorCustom fetching={isBusy} />
      <Lockable isLocked={isBusy} style={styles.form}>
        <CustomAnimatedInput
          value={text}
          onChangeText={setText}
          placeholder={texts.tagName}
          required
          error={error}
          autoCapitalize="none"
          enablesReturnKeyAutomatically
        />
        <TagColors selected={color} onSelect={setColor} />
      </Lockable>
    </View>
  );
}

/** Tag names are compared without outer spaces and upper case. */
const nameOf = (text: string) => text.trim().toLowerCase();

/** The sheet that adds existing and new tags to a client, or changes one of the client's tags. */
export const AddClientTagModal = withAnimation(AddClientTag, texts.addTag, { withoutScrollView: true });

const styles = StyleSheet.create({
  // Shrinks when the keyboard opens.
  search: { flexShrink: 1 },
  found: { flex: 1 },
  list: { paddingTop: 0 },
  form: { paddingHorizontal: 16, paddingBottom: 32, gap: 16 },
});
