import { VIDEO_SITE } from "@/core/requests/addresses";
import { createThunk } from "@/core/requests/requests";

/** The oEmbed data of a video. */
export const [getVideo] = createThunk<string, { thumbnail_url?: string }>("show/video", (id) => ({
  url: `${VIDEO_SITE}/oembed`,
  params: { url: `${VIDEO_SITE}/watch?v=${encodeURIComponent(id)}`, format: "json" },
  meta: { skipToast: true },
}));
