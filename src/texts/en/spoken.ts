/** What screen readers say for icons and marks. */
export const spoken = {
  help: "Help",
  menu: "Menu",
  edit: "Edit",
  select: "Select",
  unread: "unread items",
  filtersSet: "filters are set",
  print: "Print",
  less: "Less",
  more: "More",
  up: "up",
  down: "down",
  moveUp: "Move up",
  moveDown: "Move down",
  moveLeft: "Move left",
  moveRight: "Move right",
  // The place is printed unchanged, so it must count from 1: place 2 and count 5 read "2 of 5".
  place: ({ place, count }: { place: number; count: number }) => `${place} of ${count}`,
  edges: { left: "Left edge", top: "Top edge", right: "Right edge", bottom: "Bottom edge" },
  page: "Page",
  /** A chart as a sentence. */
  chart: {
    // Both ends must be formatted dates, as they are put in unchanged.
    period: ({ from, to }: { from: string; to: string }) => `From ${from} to ${to}`,
    // The day belongs to the highest value, not the last: "10 at first, 25 at last, 40 at most, on
    // 5 March".
    line: ({ first, last, most, day }: { first: string; last: string; most: string; day: string }) =>
      `${first} at first, ${last} at last, ${most} at most, on ${day}`,
    before: "the period before",
  },
  toNewest: "To the newest message",
};
