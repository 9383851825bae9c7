/** Finds the id in a link to a video. Any other text is returned unchanged, but without angle brackets. */
export function getVideoId(link: string) {
  const text = link.replace(/[<>]/g, "");
  const [, afterMarker] = text.split(/vi\/|v=|\/v\/|youtu\.be\/|\/embed\//);
  return afterMarker === undefined ? text : (/^[\w-]*/.exec(afterMarker)?.[0] ?? "");
}
