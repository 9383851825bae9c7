import { useState } from "react";
import { hasHttpProtocol, removeUrlParams } from "../requests/addresses";

/** Keeps a picture's URL while only its query changes, so that a new signature doesn't load the picture again. */
export function useMemoizedUri<Uri extends string | null | undefined>(uri: Uri): Uri {
  const key = uri && hasHttpProtocol(uri) ? removeUrlParams(uri) : uri;
  const [held, setHeld] = useState({ key, uri });
  if (held.key === key) return held.uri;
  setHeld({ key, uri });
  return uri;
}
