/*
 * Creates, edits or deletes one attention zone, depending on whether the route has an id. The form
 * starts from a snapshot of the stored zone or from a blank one with a fresh id, and works on its
 * own copy until it is saved. Saving and deleting both change the presets in the store and then go
 * through leave, which switches off the question about unsaved changes before it goes back.
 */
import { randomUUID } from "expo-crypto";
import { useRef, useState } from "react";
import { useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import {
  type AttentionZone,
  PresetNames,
  removePreset,
  selectPresetByIdSelector,
  upsertPreset,
} from "@/data/analytics/presets";
import {
  haveAnyTags,
  productAnalyticsAbcdOptions,
  productAnalyticsAbcOptions,
  productAnalyticsXyzOptions,
} from "@/data/catalogue/productClasses";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { FormInput, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useLeaveQuestion } from "@/kit/record/useLeaveQuestion";
import { BottomStickyButton, Card, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/**
 * Adds the route to the shared Routes interface by declaration merging, so that its params are
 * checked wherever the screen is opened.
 */
declare module "@/core/navigation" {
  interface Routes {
    AttentionZoneForm: AcceptParams & {
      /** Left out for a new zone. */
      id?: AttentionZone["id"];
    };
  }
}

const { form: texts, errors, alerts } = strings.productAnalytics.attentionZone;
const presetName = PresetNames.ProductAnalytics;

export function ProductAnalyticsAttentionZoneFormScreen({ navigation, route }: ScreenProps<"AttentionZoneForm">) {
  const dispatch = useAppDispatch();
  const { id } = route.params;
  // The default values are also what isDirty compares the fields with, so they must not change
  // while the form is open.
  const { control, handleSubmit, formState } = useForm<AttentionZone>({ defaultValues: useDefaultValues(id) });
  const { isDirty } = formState;
  // A ref and not a state: leave sets it and goes back in the same call, before a new render could
  // bring a changed state to the condition below.
  const isSettled = useRef(false);
  useLeaveQuestion(() => isDirty && !isSettled.current);

  // The flag has to be set before goBack, or an edited form would still count as unsaved at the
  // moment of leaving.
  const leave = useStableCallback(() => {
    isSettled.current = true;
    navigation.goBack();
  });
  // handleSubmit calls this only after the fields pass their own checks, such as the required
  // title.
  const save = handleSubmit((zone) => {
    // The classes are checked together here, because no single list is required by itself. A zone
    // that is turned down is not stored and the form stays open.
    if (!haveAnyTags(zone)) {
      Toast.showError(errors.noTags);
      return;
    }
    // One action serves both cases: a new zone already has its id from the default values, an
    // existing one keeps the id it was loaded with.
    dispatch(upsertPreset({ presetName, data: zone }));
    trackEvent("attention_zone_upsert");
    leave();
  });
  const remove = () =>
    alert(alerts.removeZone, strings.areYouSure, [
      { text: strings.buttons.cancel, style: "cancel" },
      {
        text: strings.buttons.delete,
        style: "destructive",
        // Runs only after the user confirms; the cancel button has no handler and leaves the form
        // as it was.
        onPress: () => {
          // The delete button is drawn only when there is an id; the check narrows the type for
          // removePreset.
          if (id !== undefined) dispatch(removePreset({ presetName, id }));
          leave();
        },
      },
    ]);

  // save leaves the screen by itself, and only when the zone was stored. The header is told not to
  // go back, so that the message about missing classes appears on a form that is still open.
  useHeaderParams(navigation, { acceptFunction: save, withoutGoingBack: true });

  return (
    <View style={styles.screen}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <FormSelectMultiple
            name="abcd"
            control={control}
            label={texts.abcdLabel}
            options={productAnalyticsAbcdOptions}
          />
          <FormSelectMultiple
            name="abc"
            control={control}
            label={texts.abcLabel}
            options={productAnalyticsAbcOptions}
          />
          <FormSelectMultiple
            name="xyz"
            control={control}
            label={texts.xyzLabel}
            options={productAnalyticsXyzOptions}
          />
          <FormInput
            name="title"
            control={control}
            placeholder={strings.descriptionLabel}
            required
            multiline
            numberOfLines={3}
          />
        </Card>
      </FormScroll>
      {id !== undefined && (
        <BottomStickyButton
          buttonText={strings.buttons.delete}
          onPress={remove}
          buttonStyle={{ backgroundColor: colors.gray_5 }}
          buttonTextStyle={{ color: colors.text }}
        />
      )}
      <KeyboardSpacer />
    </View>
  );
}

/** The stored zone as it was when the screen opened, or an empty one with a new id. */
function useDefaultValues(id?: AttentionZone["id"]): AttentionZone {
  // A hook cannot be skipped, so the selector runs for a new zone too, with a placeholder for the
  // id.
  const stored = useTypeSelector(selectPresetByIdSelector(presetName, id ?? ""));
  // The initialiser runs once, at the first render. The random id therefore stays the same over
  // later renders, and a change in the store, such as the removal of this very zone, does not
  // reach the form.
  const [values] = useState(() => {
    // Lists that are missing become empty arrays for the multiple selects: a zone stored with just
    // abc ["A"] gives abcd [], abc ["A"] and xyz [].
    const { abcd, abc, xyz, ...zone } = stored ?? ({ id: randomUUID(), title: "" } as AttentionZone);
    return { ...zone, abcd: abcd ?? [], abc: abc ?? [], xyz: xyz ?? [] };
  });
  return values;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.cardBackground } });
