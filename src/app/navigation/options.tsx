import type { BottomTabNavigationOptions } from "@react-navigation/bottom-tabs";
import { Header, type StackHeaderProps, type StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet } from "react-native";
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
import { framed } from "./ScreenFrame";

/** What all stacks share. The screen below stays as it is, so that its list need not be laid out again. */
export const stackOptions = (background: string): StackNavigationOptions => ({
  animation: "none",
  detachPreviousScreen: false,
  headerMode: "screen",
  header: framed(StandardHeader),
  cardStyle: { flex: 1, backgroundColor: background },
});

/** As high as the headers that screens draw by themselves. */
function StandardHeader({ options, ...props }: StackHeaderProps) {
  const { top } = useSafeAreaInsets();
  const headerStyle = [options.headerStyle, { height: top + APPBAR_HEIGHT }] as StackNavigationOptions["headerStyle"];
  return <Header {...props} options={{ ...options, headerStyle }} />;
}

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
  /** "plain" is the kit's own look without a shadow; "flat" keeps our background but no lower edge. */
  look?: "plain" | "flat";
  tooltip?: ComponentProps<typeof HeaderTitle>["tooltip"];
  /** Whether a swipe goes back. */
  gesture?: boolean;
}

/** The standard header: title at the left after the back button, at most one button at the right. */
export const header =
  (title: Title, { right, look, tooltip, gesture }: HeaderSettings = {}) =>
  (given: { route: unknown; navigation: unknown }): StackNavigationOptions => {
    const { route, navigation } = given as Given;
    const text = typeof title === "string" ? title : (title(route.params) ?? "");
    return {
      title: text,
      headerTitle: () => <HeaderTitle title={text} tooltip={tooltip} style={{ maxWidth: "100%" }} />,
      headerTitleAlign: "left",
      headerLeft: HeaderBackButton,
      headerRight: () => right?.({ route, navigation }),
      gestureEnabled: gesture,
      headerShadowVisible: false,
      headerStyle: [
        look !== "plain" && { backgroundColor: colors.screenBackground },
        look === undefined && headerShadow,
      ] as StackNavigationOptions["headerStyle"],
      // A long title is cut before the button, however wide that is.
      headerTitleContainerStyle: { flexShrink: 1, maxWidth: "100%", marginHorizontal: 0 },
      headerRightContainerStyle: { flexBasis: "auto", flexShrink: 0, paddingLeft: 8 },
    };
  };

export const titleOfParams = ({ title }: Params) => title;

export const accept = (given: Given) => <AcceptButton {...given} />;
export const acceptWhileSet = (given: Given) => given.route.params.acceptFunction && accept(given);
export const acceptForEditors = (given: Given) => given.route.params.accessProductEdit && accept(given);

export const edit = (given: Given) => <EditButton {...given} containerStyle={styles.edit} />;

export const reset = ({ route }: Given) => <ResetFiltersButton route={route} />;
export const print = ({ route }: Given) => <PrintButton route={route} />;

export const filtersHeader = header(strings.refine, { right: reset });

/** A second card of the same kind opens beside the first, not in its place. */
export const idOfParams = ({ params }: { params: object }) => {
  const { id, clientId } = params as { id?: unknown; clientId?: unknown };
  return id || clientId ? String(id || clientId) : undefined;
};

export const noHeader = { headerShown: false } satisfies StackNavigationOptions & BottomTabNavigationOptions;

const styles = StyleSheet.create({
  edit: { marginHorizontal: 16, justifyContent: "center", alignItems: "center" },
});
