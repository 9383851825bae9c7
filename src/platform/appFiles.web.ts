export const appFiles: typeof import("./appFiles").appFiles = {
  canReach: () =>
    fetch(location.href, { method: "HEAD", cache: "no-store" }).then(
      ({ ok }) => ok,
      () => false,
    ),
  startAnew: () => location.reload(),
};
