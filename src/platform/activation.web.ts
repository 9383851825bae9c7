export const activation: typeof import("./activation").activation = {
  isPossible: () => true,
  // Only a pointer counts its clicks.
  is: (press) => ((press?.nativeEvent ?? press) as { detail?: number } | undefined)?.detail === 0,
};
