/** The font of the app's icons. On phones app.config.ts builds it in, and it goes by the name inside the font file. */
export const iconFont = "tarvelo-icons";
