/** Who is signed in, to which store, and on which device. */
export const account = {
  welcome: "Welcome to Tarvelo",
  and: "and",
  shop: "Store",
  current: "Current",

  profileAndAccount: "Profile and Account",
  goToProfileButton: "Profile",
  goToInvoicesButton: "Invoices",
  goToUsersButton: "Users",
  openBO: "Open admin panel",
  pushNotifications: "Push notifications",

  website: "WebSite",
  seo: "SEO and promotion",

  techInfo: "Technical information",
  appVersion: "App version",
  shopId: "Store ID",
  userId: "User ID",
  deviceId: "Device ID",
  firstEntry: "First login",
  lastEntry: "Last login",
  pushToken: "Push token",
};
