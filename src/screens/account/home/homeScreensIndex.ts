export { AvailableSalesChannelsScreen } from "./AvailableSalesChannelsScreen";
export { HomeScreen } from "./HomeScreen";
export { NotificationsScreen } from "./NotificationsScreen";
