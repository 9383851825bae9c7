import { useRunOnce } from "@/core/hooks/useRunOnce";
import { navigate, type ScreenNavigation } from "@/core/navigation";
import { type CompoundAction, useAppDispatch } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { DocumentAddress } from "@/data/supplies/supplies";

/** Loads a PDF and opens it. Only one at a time, so that a slow answer doesn't replace a newer document. */
export function useDocument(navigation: Pick<ScreenNavigation, "isFocused">) {
  const dispatch = useAppDispatch();
  const [isFetching, runOnce] = useRunOnce();

  const open = (title: string, request: CompoundAction<Promise<DocumentAddress>>, event?: string) =>
    runOnce(async () => {
      const { url } = await dispatch(request);
      if (event) trackEvent(event);
      if (navigation.isFocused()) navigate("Document", { title, source: url });
    });
  return [isFetching, open] as const;
}
