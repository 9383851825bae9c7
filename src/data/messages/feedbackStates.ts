export const FeedbackStates = { NEW: "new", VIEWED: "viewed", COMPLETED: "completed" } as const;
export type FeedbackStates = (typeof FeedbackStates)[keyof typeof FeedbackStates];
