/** Questions and notices about unsaved changes. */
export const saving = {
  leaveQuestion: "Leave without saving?",
  uploadsLeft: "Some photos haven’t arrived yet.",
  changesLeft: "Your last change hasn’t been saved yet.",
  leave: "Leave",
  stay: "Stay",
  mayExist: "No answer came: it may have been created already. We’ll look for it before it is sent again.",
};
