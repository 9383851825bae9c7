import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DictionaryName } from "@/core/dictionaries";
import { LoadFailure } from "./LoadFailure";
import { useDictionaries } from "./useDictionaries";

interface WithDictionariesProps {
  names: readonly DictionaryName[];
  children?: ReactNode;
}

/** What offers the store's lists, or is made of them. Until they are there it can't be pressed; a failure offers to try again. */
export function WithDictionaries({ names, children }: WithDictionariesProps) {
  const { isLoaded, refreshing, failure, refresh } = useDictionaries(names);
  return (
    <>
      <View pointerEvents={isLoaded ? "auto" : "none"} {...{ inert: !isLoaded }} style={!isLoaded && styles.missing}>
        {children}
      </View>
      {failure && !refreshing && <LoadFailure failure={failure} repeat={refresh} />}
    </>
  );
}

const styles = StyleSheet.create({ missing: { opacity: 0.5 } });
