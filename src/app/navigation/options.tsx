import type { ComponentProps, ComponentType, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { HeaderProps } from "@/core/navigation";
import { AcceptButton, type AcceptParams } from "@/kit/header/AcceptButton";
import { EditButton, type EditParams } from "@/kit/header/EditButton";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { HeaderTitle } from "@/kit/header/HeaderTitle";
import { PrintButton, type PrintParams } from "@/kit/header/PrintButton";
import { ResetFiltersButton, type ResetParams } from "@/kit/header/ResetFiltersButton";
import { headerShadow } from "@/kit/header/ShadowLine";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import type { ScreenOptions } from "./ScreenFrame";

type Params = AcceptParams &
  EditParams &
  PrintParams &
  ResetParams & {
    title?: string;
    screenTitle?: string;
    accessProductEdit?: boolean;
    id?: unknown;
    searchMode?: boolean;
  };
type Given = HeaderProps<Params>;
type Title = string | ((params: Params) => string | undefined);

interface HeaderSettings {
  right?: (header: Given) => ReactNode;
  /** No shadow below the header, for screens that begin with a bar of their own. */
  isFlat?: boolean;
  tooltip?: ComponentProps<typeof HeaderTitle>["tooltip"];
}

/** The standard header: the back button, the title, and at most one button at the right. */
export function header(title: Title, settings: HeaderSettings = {}) {
  const titleOf = ({ params }: Given["route"]) => (typeof title === "string" ? title : (title(params) ?? ""));
  const draw = (given: Given) => <StandardHeader title={titleOf(given.route)} given={given} {...settings} />;
  return ({ route }: Given): ScreenOptions => ({ title: titleOf(route), header: draw });
}

function StandardHeader({ title, given, right, isFlat, tooltip }: HeaderSettings & { title: string; given: Given }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, !isFlat && headerShadow, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
      <View style={styles.title}>
        <HeaderTitle title={title} tooltip={tooltip} style={styles.text} />
      </View>
      {right?.(given)}
    </View>
  );
}

/** For screens with a header of their own. */
export const ownHeader = <Props extends object>(getHeader: () => ComponentType<Props>): ScreenOptions => ({
  header: (given) => {
    const Header = getHeader();
    return <Header {...(given as unknown as Props)} />;
  },
});

export const titleOfParams = ({ title }: Params) => title;
/** For records that notifications open: the screen sets the title only once the record has been loaded. */
export const titleOr =
  (kind: string) =>
  ({ title }: Params) =>
    title || kind;

export const accept = (given: Given) => <AcceptButton {...given} />;
export const acceptWhileSet = (given: Given) => given.route.params.acceptFunction && accept(given);
export const acceptForEditors = (given: Given) => given.route.params.accessProductEdit && accept(given);

export const edit = (given: Given) => <EditButton {...given} containerStyle={styles.edit} />;

export const reset = ({ route }: Given) => <ResetFiltersButton route={route} />;
export const print = ({ route }: Given) => <PrintButton route={route} />;

export const filtersHeader = header(strings.refine, { right: reset });

/** The param that names a card's record. */
interface IdParams {
  id?: unknown;
  clientId?: unknown;
  feedbackId?: unknown;
  variantId?: unknown;
}

/** Keeps two records of the same kind as two screens in a stack, instead of replacing the first one. */
export const idOfParams = ({ params = {} }: { params?: IdParams }) => {
  const id = params.id || params.clientId || params.feedbackId || params.variantId;
  return id ? String(id) : undefined;
};

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", backgroundColor: colors.screenBackground },
  // A long title is cut off before the button, whatever the button's width.
  title: { flex: 1 },
  text: { maxWidth: "100%" },
  edit: { marginHorizontal: 16, justifyContent: "center", alignItems: "center" },
});
