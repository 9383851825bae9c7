/** The video's id in a link as people copy it; a text that is no such link comes back whole. */
export function getVideoId(link: string) {
  const text = link.replace(/[<>]/g, "");
  const [, afterMarker] = text.split(/vi\/|v=|\/v\/|youtu\.be\/|\/embed\//);
  return afterMarker === undefined ? text : (/^[\w-]*/.exec(afterMarker)?.[0] ?? "");
}
