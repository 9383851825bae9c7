/** The app's text font. On phones it is built in (see app.config.ts), under the name that its files carry. */
export const textFont = "Golos Text";
