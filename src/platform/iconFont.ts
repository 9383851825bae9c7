/** The app's icons. On phones the font is built in (see app.config.ts), under the name that its file carries. */
export const iconFont = "tarvelo-icons";
