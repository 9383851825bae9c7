/*
 * Computes shared layout sizes in density-independent pixels once, at import, so a later change of
 * pixel ratio does not reach them.
 */
import { PixelRatio } from "react-native";
import { device } from "@/platform/device";

/**
 * Any `os` other than "ios" takes the second value in the choices below, so the status bar height
 * becomes 0.
 */
const isIos = device.os === "ios";

export const APPBAR_HEIGHT = isIos ? 44 : 56;
export const STATUSBAR_HEIGHT = isIos ? 20 : 0;
export const SEARCHBAR_HEIGHT = 50;
export const FILTERSBAR_HEIGHT = 46;
export const BOTTOM_TAB_HEIGHT = 62;

/** The thinnest visible line: one physical pixel. */
export const standardBorderWidth = 1 / Math.max(1, Math.round(PixelRatio.get()));

/** For `KeyboardAvoidingView`. */
export const keyboardBehavior = isIos ? "padding" : "height";
