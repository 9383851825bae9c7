/** Runs what may throw on some phones or builds, and gives undefined then: the app works without it. */
export function attempt<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch {
    return undefined;
  }
}

/** The same for async calls; never rejects. */
export async function attemptLater(action: () => unknown): Promise<void> {
  try {
    await action();
  } catch {
    // No toast and no report: the user asked for none of these calls.
  }
}
