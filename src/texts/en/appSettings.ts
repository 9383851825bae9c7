/**
 * Holds the English texts for the app's settings: general switches, signing in with a code or
 * biometrics, and push notifications. The caller ID explanation is one string of joined HTML
 * paragraphs, so it has to be shown as markup, and a new paragraph needs its own pair of tags. The
 * other texts are plain.
 */
export const settings = {
  settings: "App settings",
  common: "COMMON",
  additional: "ADDITIONAL",
  orderSwipeable: {
    title: "Horizontal scrolling of orders",
    text: "Disabling horizontal scrolling of orders in some cases can improve the operation of the screen sensor in orders.",
  },
  callerDetection: {
    title: "Caller ID",
    text:
      "<p>When someone calls, the app looks for their phone number among the clients of every store you are logged in to and shows the client’s full name and the number of their last order.</p>" +
      "<p>You need access to the clients section.</p>" +
      "<p>Each check is a network request to the store, so it may not work well with a poor connection.</p>" +
      "<p>If the caller is in your phone’s contacts, you will see the contact without any further information.</p>",
  },
};

/**
 * These texts cover setting, entering, changing and resetting the code. A new code is entered and
 * then repeated, and differentCodes is for when the two don't match. The length of four digits is
 * written out in both enterNumbers and protectYourAccount, so a change of length has to reach
 * both. The text for a reset warns that the user will have to log in again.
 */
export const entrySettings = {
  appLogin: "Application login",
  installCode: "Set a login code",
  entranceByCode: "Login with a code",
  entranceByBiometrics: "Biometric login",
  confirmBiometrics: "Confirm it’s you",
  enterCode: "Enter the code",
  enterNewCode: "Enter a new code",
  repeatNewCode: "Repeat the new code",
  changeCode: "Change code",
  codeChanged: "Code was changed",
  forgotCode: "Forgot the code?",
  resetCode: "Reset the code?",
  differentCodes: "The codes don't match. Try again.",
  enterNumbers: "Enter any 4 numbers you will use to unlock the Tarvelo app.",
  isAllow: 'Do you want to allow "Tarvelo" to use biometric login?',
  canDisable: 'You can disable this feature at any time in the "Settings" section',
  haveToAuth: "Your code will be reset, but you'll have to log in to the application again",
  protectYourAccount: "Protect your account from unauthorized access by install 4-digit code.",
};

/** The keys of the switches are the names of the server's settings. */
export const pushSettings = {
  ordersSection: "ORDERS",
  ordersStatusesSection: "STATUSES",
  dialogsSection: "DIALOGS",
  salesChannelsSection: "SALES CHANNELS",
  systemSection: "SYSTEM",
  notification_enabled: "Allow push notifications",
  orders: "Order notifications",
  orders_create: "New orders",
  orders_payment: "Order payments",
  orders_responsible_me: "Orders I’m responsible for",
  orders_only_my_statuses: "Only for my orders",
  orders_tasks: "Task notifications",
  messengers_messages: "New messages",
  messengers_channels_errors: "Messenger errors",
  messengers_feedbacks: "New reviews",
  sales_channels_errors: "Sales channel errors",
  sales_channels_supplies: "Supplies",
  sales_channels_analytics: "Analytics",
  system_news: "Tarvelo news",
  system_tickets: "Support tickets",
  system_invoices: "Invoices",
  system_notification: "System notifications",
};
