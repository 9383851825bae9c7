import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { DictionaryName } from "@/core/dictionaries";
import { Lockable } from "../basics/Lockable";
import { LoadFailure } from "./LoadFailure";
import { useDictionaries } from "./useDictionaries";

interface WithDictionariesProps {
  names: readonly DictionaryName[];
  /** It stands in a card with a margin of its own. */
  isPadded?: boolean;
  children?: ReactNode;
}

/** What offers the store's lists, or is made of them. Until they are there it can't be pressed; a failure offers to try again. */
export function WithDictionaries({ names, isPadded = false, children }: WithDictionariesProps) {
  const { isLoaded, refreshing, failure, refresh } = useDictionaries(names);
  return (
    <>
      <Lockable isLocked={!isLoaded}>{children}</Lockable>
      {failure && !refreshing && <LoadFailure failure={failure} repeat={refresh} style={isPadded && styles.padded} />}
    </>
  );
}

const styles = StyleSheet.create({
  // In the room that a field keeps for its error.
  padded: { marginTop: -24, paddingHorizontal: 0 },
});
