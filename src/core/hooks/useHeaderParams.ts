import type { ScreenNavigation } from "../navigation";
import { useAfterFirstPicture } from "./useAfterFirstPicture";

/** Hands functions to the screen's header. They wait for the screen's first picture: the whole navigator is drawn anew for them. */
export function useHeaderParams<Params extends object>(navigation: ScreenNavigation<Params>, params: Partial<Params>) {
  useAfterFirstPicture(() => navigation.setParams(params));
}
