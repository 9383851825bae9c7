/*
 * Makes a `FontFace` from the icon font's asset URL and hands it to `showPageWith` on import.
 */
import { Asset } from "expo-asset";
import file from "../../assets/fonts/TarveloIcons.ttf";
import { showPageWith } from "./showPageWith.web";

export const iconFont = "tarvelo-icons";

showPageWith([new FontFace(iconFont, `url(${Asset.fromModule(file).uri})`)]);
