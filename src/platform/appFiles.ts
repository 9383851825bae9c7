/** The app's own files. On phones all of them are in the bundle. */
export const appFiles = {
  /** Tells whether they can be reached. */
  canReach: async () => true,
  /** Starts the app anew, with the files that are there now. */
  startAnew: () => {},
};
