import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { DictionaryName } from "@/core/dictionaries";
import { Lockable } from "../basics/Lockable";
import { LoadFailure } from "./LoadFailure";
import { useDictionaries } from "./useDictionaries";

interface WithDictionariesProps {
  names: readonly DictionaryName[];
  /** The parent has a padding already. */
  isPadded?: boolean;
  children?: ReactNode;
}

/** Disables controls that need the store's lists until these are loaded, and offers to retry a failed load. */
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
  // Moved up into the room that a field reserves for its error.
  padded: { marginTop: -24, paddingHorizontal: 0 },
});
