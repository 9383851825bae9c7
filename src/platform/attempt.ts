/** What the phone refuses is left out: the app goes on without. */
export function attempt<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch {
    return undefined;
  }
}

/** The same for something whose end nobody waits for. */
export async function attemptLater(action: () => unknown): Promise<void> {
  try {
    await action();
  } catch {
    // Nobody is told: these are services beside the user's work.
  }
}
