export const activation: typeof import("./activation").activation = {
  isPossible: () => true,
  // `detail` counts the clicks of a pointer, and is 0 for keys and screen readers.
  is: (press) => ((press?.nativeEvent ?? press) as { detail?: number } | undefined)?.detail === 0,
};
