/** The tabs' names, and texts that any screen can use. */
export const app = {
  home: "Home",
  analytics: "Analytics",
  traffic: "Traffic",
  back: "Back",

  ticketFailure: "An error occurred",
  ticketFailureMany: "Errors occurred",
  connectionError: "Internet connection error",
  serverError: "Something went wrong on our side",
  unproccesableError: "Something was entered incorrectly",
  restartApp: "Restart application",
  autoLogout:
    "Authorization data has been deleted, changed, or the user has been blocked. Sign in to your account again.",
  successResponse: "Changed successfully",

  attention: "Attention!",
  areYouSure: "Are you sure?",
  canNotUndone: "It can’t be undone",
  yesLabel: "Yes",
  noLabel: "No",
};
