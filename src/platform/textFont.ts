/** The font of the app's texts. On phones app.config.ts builds it in, and it goes by the name inside the font files. */
export const textFont = "Golos Text";
