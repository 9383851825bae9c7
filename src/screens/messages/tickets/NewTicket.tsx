import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { addOnce, isSameText } from "@/core/requests/addOnce";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { draftActions, draftOf, type InputBarState, selectDraft } from "@/data/messages/drafts";
import type { Ticket, TicketCategory, TicketTag } from "@/data/messages/ticket";
import {
  createTicket,
  getTicketCategories,
  getTickets,
  getTicketTags,
  ticketCategoriesSelectors,
  ticketSubcategoriesSelectors,
  ticketsList,
  ticketTagsSelectors,
} from "@/data/messages/tickets";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { useLoad } from "@/kit/lists/useLoad";
import { useLeaveQuestion } from "@/kit/record/useLeaveQuestion";
import { Card, CustomAnimatedInput, CustomText, SelectRow, Toast } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { InputBar } from "../conversation/InputBar";
import { uploadToTicket } from "./uploadToTicket";

/** The form of a new ticket. Its first message creates it. */
export function NewTicket({ onCreated }: { onCreated: (ticket: Ticket) => void }) {
  const dispatch = useAppDispatch();
  const tickets = useTypeSelector(ticketsList.browsed.rows);
  const draft = useTypeSelector(draftOf("ticket/new"));
  const [tag, setTag] = useState<TicketTag>();
  const [category, setCategory] = useState<TicketCategory>();
  const [subcategory, setSubcategory] = useState<TicketCategory>();
  const [subject, setSubject] = useState("");
  const choices = useChoices(tag, category);
  /** Missing fields show an error only after the first try to send. */
  const [isTried, setTried] = useState(false);
  const missing = isTried ? strings.errors.requiredField : undefined;
  useLeaveQuestion(() => subject !== "");
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const chooseTag = (chosen: TicketTag) => {
    setTag(chosen);
    setCategory(undefined);
    setSubcategory(undefined);
  };
  const chooseCategory = (chosen: TicketCategory) => {
    setCategory(chosen);
    setSubcategory(undefined);
  };

  const send = async ({ message, blob_ids }: InputBarState) => {
    keyboard.hide();
    if (!tag || !category || !subject || (choices.subcategories.length && !subcategory)) {
      setTried(true);
      Toast.showError(strings.errors.ticketHasErrors);
      throw new Error("The ticket isn't complete");
    }
    const ticket = {
      message,
      subject,
      tag_ids: tag.id,
      category_ids: [category.id, ...(subcategory ? [subcategory.id] : [])],
      file_ids: blob_ids,
      referer: device.os,
    };
    const list = {
      to: "tickets",
      known: tickets.length ? tickets : undefined,
      newest: async () => (await dispatch(getTickets({ page: 1 }))).rows,
      isSame: (one: Ticket) => isSameText(one.subject, subject),
    };
    const send = async () => {
      dispatch(draftActions.requestSent({ draft }));
      return (await dispatch(createTicket(ticket))).ticket;
    };
    const created = await dispatch(addOnce(list, send));
    dispatch(keepRest(created.id, isOpen.current));
    onCreated(created);
  };

  return (
    <View style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {choices.failure && <LoadFailure failure={choices.failure} repeat={choices.refresh} />}
        <Card>
          <Choice
            title={strings.selectTicketTag}
            collection={choices.tags}
            chosen={tag}
            onChange={chooseTag}
            missing={missing}
          />
          {tag && (
            <Choice
              title={strings.selectCategory}
              collection={choices.categories}
              chosen={category}
              onChange={chooseCategory}
              missing={missing}
            />
          )}
          {choices.subcategories.length > 0 && (
            <Choice
              title={strings.selectSubcategory}
              collection={choices.subcategories}
              chosen={subcategory}
              onChange={setSubcategory}
              missing={missing}
            />
          )}
          <CustomAnimatedInput
            value={subject}
            onChangeText={setSubject}
            placeholder={strings.headlinePlaceholder}
            error={subject ? undefined : missing}
            required
            multiline
            fontSize={15}
          />
        </Card>
        <View style={styles.advice}>
          <CustomText type="body-medium">{strings.emptyTicket.toCreateTicket}</CustomText>
          {[strings.selectCategory, strings.headlinePlaceholder, strings.emptyTicket.createDiscription].map((step) => (
            <CustomText key={step} color="secondaryText">{`- ${step}`}</CustomText>
          ))}
        </View>
      </ScrollView>
      <InputBar
        draft={draft}
        onSendMessage={send}
        uploadAttachment={(file) => dispatch(uploadToTicket(file))}
        withAudioRecorder={false}
      />
    </View>
  );
}

/**
 * Moves what was written besides the ticket's first message to the ticket's own input. An earlier request may have created
 * the ticket, with the message as it was then. If the form was left meanwhile, the rest stays for the next ticket.
 */
const keepRest =
  (id: Ticket["id"], isFormOpen: boolean): CompoundAction =>
  (dispatch, getState) => {
    const draft = draftOf("ticket/new")(getState());
    const { sending } = selectDraft(getState(), draft);
    if (sending) dispatch(draftActions.returnedArrived({ draft, arrived: sending.returned ?? sending }));
    if (isFormOpen) dispatch(draftActions.moved({ draft, to: draftOf(`ticket/${id}`)(getState()) }));
    else dispatch(draftActions.messageNotSent({ draft }));
  };

interface ChoiceProps<Item> {
  title: string;
  collection: readonly Item[];
  chosen?: Item;
  onChange: (item: Item) => void;
  /** The error shown while nothing is chosen. */
  missing?: string;
}

const Choice = <Item extends TicketTag | TicketCategory>({ title, chosen, missing, ...row }: ChoiceProps<Item>) => (
  <SelectRow
    {...row}
    currentItemId={chosen?.id}
    // The screen with the options would stay empty if it was opened before they are loaded.
    disabled={!row.collection.length}
    placeholder={title}
    screenTitle={title}
    required
    error={chosen ? undefined : missing}
    fontSize={15}
  />
);

/** The options of each field, which depend on the field before it. */
function useChoices(tag?: TicketTag, category?: TicketCategory) {
  const loads = [useLoad(getTicketTags), useLoad(getTicketCategories)];
  const tags = useTypeSelector(ticketTagsSelectors.selectAll);
  const categories = useTypeSelector(ticketCategoriesSelectors.selectAll);
  const subcategories = useTypeSelector(ticketSubcategoriesSelectors.selectAll);

  return {
    tags,
    categories: categories.filter(({ public_tag_id }) => public_tag_id === tag?.id),
    subcategories: category ? subcategories.filter(({ parent_id }) => parent_id === category.id) : [],
    failure: loads.find(({ failure }) => failure)?.failure,
    refresh: () => {
      for (const load of loads) load.refresh();
    },
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: redesignColors.backgroundCommonColor },
  content: { flexGrow: 1, paddingTop: 16 },
  advice: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
});
