/*
 * Loads both weights of the font on import, while `showPageWith` hides the page.
 */
import { GolosText_400Regular as regular } from "@expo-google-fonts/golos-text/400Regular";
import { GolosText_500Medium as medium } from "@expo-google-fonts/golos-text/500Medium";
import { Asset } from "expo-asset";
import { showPageWith } from "./showPageWith.web";

/**
 * The system's font takes over where this one fails to load.
 */
export const textFont = '"Golos Text", system-ui, sans-serif';

showPageWith([
  new FontFace("Golos Text", `url(${Asset.fromModule(regular).uri})`, { weight: "400" }),
  new FontFace("Golos Text", `url(${Asset.fromModule(medium).uri})`, { weight: "500" }),
]);
