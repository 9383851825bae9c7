/*
 * Draws what stands in for the rows of an empty list: a picture, a title, an explanation and, if
 * `onPress` is given, a button. `EmptyList` passes its flags and texts to `chooseVariant`, which
 * settles on one variant, and sizes the picture by the window, so that a rotation lays it out
 * anew. While `showText` is false the texts and the button are left out together.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import standardPicture from "../../../assets/empty-list/default.png";
import filtersPicture from "../../../assets/empty-list/empty_filters.png";
import searchPicture from "../../../assets/empty-list/empty_search.png";
import noAccessPicture from "../../../assets/empty-list/no_access.png";
import { CustomText } from "../basics/CustomText";
import { FilledButton } from "../basics/FilledButton";

export interface EmptyListProps {
  /** The list's own title, explanation and picture, used when none of the three flags below is set. */
  text?: string;
  secondaryText?: string;
  /**
   * The number by which React Native refers to an imported picture file.
   */
  image?: number;
  buttonText?: string;
  /** Adds the button. */
  onPress?: () => void;
  /** False while the list loads: only the picture is shown. */
  showText?: boolean;
  searchMode?: boolean;
  hasFilters?: boolean;
  noAccess?: boolean;
}

/** The empty state of a list. */
export function EmptyList({ buttonText = strings.documentation, onPress, showText = true, ...props }: EmptyListProps) {
  // A window of 400 by 800 gives a picture of 220 by 165 with 92 above it. At 320 by 568 the
  // height decides instead: 124 by 93, with the least padding of 8.
  const { width, height } = useWindowDimensions();
  const { title, explanation, picture } = chooseVariant(props);
  // On a low screen the picture shrinks in favour of the texts.
  const pictureWidth = Math.min(width * 0.55, height * 0.5 - 160);

  return (
    <View style={[styles.block, { paddingTop: Math.max(8, height * 0.4 - 228) }]}>
      <Image
        source={picture}
        style={{ width: pictureWidth, height: pictureWidth * 0.75 }}
        contentFit="contain"
        aria-hidden
      />
      {showText && (
        <>
          <CustomText type="h3" accessibilityRole="header" style={[styles.text, styles.title]}>
            {title}
          </CustomText>
          <CustomText color="secondaryText" style={[styles.text, styles.explanation]}>
            {explanation}
          </CustomText>
          {onPress && (
            <FilledButton text={buttonText} onPress={onPress} buttonStyle={styles.button} textStyle={styles.label} />
          )}
        </>
      )}
    </View>
  );
}

function chooseVariant({ noAccess, hasFilters, searchMode, text, secondaryText, image }: EmptyListProps) {
  const { emptyList } = strings;
  // The order of these checks is their precedence: a refusal hides filters, and filters hide a
  // search. Only a real `true` counts, so another truthy value falls through to the list's own
  // texts.
  if (noAccess === true)
    return { title: emptyList.noAccess, explanation: emptyList.getAccess, picture: noAccessPicture };
  if (hasFilters === true) {
    return { title: emptyList.emptySearch, explanation: emptyList.changeFilters, picture: filtersPicture };
  }
  if (searchMode === true) {
    return { title: emptyList.emptySearch, explanation: emptyList.changeSearch, picture: searchPicture };
  }
  // Each part falls back by itself: a list that gives just a `text` still gets the explanation for
  // a search and the standard picture.
  return {
    title: text ?? emptyList.emptySearch,
    explanation: secondaryText ?? emptyList.changeSearch,
    picture: image ?? standardPicture,
  };
}

const styles = StyleSheet.create({
  // Not centred, so that the picture doesn't move when the texts appear.
  block: { flexGrow: 1, alignItems: "center" },
  text: { paddingHorizontal: 16, textAlign: "center" },
  title: { marginTop: 24, marginBottom: 8 },
  explanation: { marginBottom: 24, lineHeight: 22 },
  button: { width: "auto", minWidth: 140, marginHorizontal: 16, backgroundColor: colors.filledButtonDisabled },
  label: { color: colors.text },
});
