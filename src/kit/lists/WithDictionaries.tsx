import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DictionaryName } from "@/core/dictionaries";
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
      <View pointerEvents={isLoaded ? "auto" : "none"} {...{ inert: !isLoaded }} style={!isLoaded && styles.missing}>
        {children}
      </View>
      {failure && !refreshing && <LoadFailure failure={failure} repeat={refresh} style={isPadded && styles.padded} />}
    </>
  );
}

const styles = StyleSheet.create({
  missing: { opacity: 0.5 },
  // In the room that a field keeps for its error.
  padded: { marginTop: -24, paddingHorizontal: 0 },
});
