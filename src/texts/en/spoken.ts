/** What screen readers say for icons and marks. */
export const spoken = {
  help: "Help",
  menu: "Menu",
  edit: "Edit",
  select: "Select",
  unread: "unread items",
  filtersSet: "filters are set",
  print: "Print",
  up: "up",
  down: "down",
  moveUp: "Move up",
  moveDown: "Move down",
  moveLeft: "Move left",
  moveRight: "Move right",
  place: ({ place, count }: { place: number; count: number }) => `${place} of ${count}`,
  edges: { left: "Left edge", top: "Top edge", right: "Right edge", bottom: "Bottom edge" },
  page: "Page",
};
