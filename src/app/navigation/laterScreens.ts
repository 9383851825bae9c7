/** All that the first picture does without: a file of its own in the browser. */

export { CropperModal } from "@/kit/media/CropperModal";
export { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
export { ChooseScreen } from "@/kit/screens/ChooseScreen";
export { LocationScreen } from "@/kit/screens/LocationScreen";
export { SelectScreen } from "@/kit/screens/SelectScreen";
export { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
export { TooltipModal } from "@/kit/sheets/TooltipModal";
export { AccountProfileSettingsScreen } from "@/screens/account/AccountProfileSettingsScreen";
export { AccountsScreen } from "@/screens/account/AccountsScreen";
export { AppSettingsScreen } from "@/screens/account/AppSettingsScreen";
export { ActivationDialogScreen } from "@/screens/account/activation/ActivationDialogScreen";
export { CodeBiometricScreen } from "@/screens/account/CodeBiometricScreen";
export { EntrySettingsScreen } from "@/screens/account/EntrySettingsScreen";
export { AvailableSalesChannelsScreen, HomeScreen, NotificationsScreen } from "@/screens/account/home/homeScreensIndex";
export { LoginScreen } from "@/screens/account/LoginScreen";
export { MainScreen } from "@/screens/account/MainScreen";
export { PushOrdersSettingsScreen } from "@/screens/account/PushOrdersSettingsScreen";
export { PushSettingsScreen } from "@/screens/account/PushSettingsScreen";
export { ShopCardSettingsScreen } from "@/screens/account/ShopCardSettingsScreen";
export { UsersScreen } from "@/screens/account/UsersScreen";
export { WebsiteChannelScreen } from "@/screens/account/WebsiteChannelScreen";
export { AdvertsCampaignsMenuButton } from "@/screens/analytics/adverts/advertsComponentsIndex";
export {
  AdvertsCampaignsScreen,
  AdvertsFiltersScreen,
  AdvertsOverviewScreen,
} from "@/screens/analytics/adverts/advertsScreensIndex";
export {
  DashboardDynamicScreen,
  DashboardFiltersScreen,
  DashboardScreen,
} from "@/screens/analytics/dashboard/dashboardScreensIndex";
export { DeficitProductsFiltersScreen, DeficitProductsScreen } from "@/screens/analytics/deficit/deficitScreensIndex";
export { ProductAnalyticsMenuButton } from "@/screens/analytics/products/ProductAnalyticsMenuButton";
export {
  ProductAnalyticsAttentionZoneFormScreen,
  ProductAnalyticsAttentionZonesScreen,
  ProductAnalyticsFiltersScreen,
  ProductAnalyticsListScreen,
  ProductAnalyticsOverviewScreen,
} from "@/screens/analytics/products/productAnalyticsScreensIndex";
export { TableSettingsScreen } from "@/screens/analytics/tables/TableSettingsScreen";
export { ProductsFiltersScreen } from "@/screens/catalogue/browser/ProductsFiltersScreen";
export { ProductsScreen } from "@/screens/catalogue/browser/ProductsScreen";
export { ProductsTopBar } from "@/screens/catalogue/browser/ProductsTopBar";
export { CollectionScreen } from "@/screens/catalogue/collections/CollectionScreen";
export { CollectionsPickScreen } from "@/screens/catalogue/collections/CollectionsPickScreen";
export { CreateProductScreen } from "@/screens/catalogue/creation/CreateProductScreen";
export { WysiwygScreen } from "@/screens/catalogue/editor/WysiwygScreen";
export { EditPropertyOrOptionScreen } from "@/screens/catalogue/options/EditPropertyOrOptionScreen";
export { OptionsScreen } from "@/screens/catalogue/options/OptionsScreen";
export { PropertiesScreen } from "@/screens/catalogue/options/PropertiesScreen";
export { BundleScreen } from "@/screens/catalogue/product/BundleScreen";
export { ProductScreen } from "@/screens/catalogue/product/ProductScreen";
export { ProductTitle } from "@/screens/catalogue/product/ProductTitle";
export { CreateVariantScreen } from "@/screens/catalogue/variant/CreateVariantScreen";
export { VariantScreen } from "@/screens/catalogue/variant/VariantScreen";
export { ClientPreviewScreen } from "@/screens/clients/ClientPreviewScreen";
export { ClientScreen } from "@/screens/clients/ClientScreen";
export { ClientsScreen } from "@/screens/clients/ClientsScreen";
export { CreateClientScreen } from "@/screens/clients/CreateClientScreen";
export { DialogScreen } from "@/screens/messages/chats/DialogScreen";
export { DialogsFiltersScreen } from "@/screens/messages/chats/DialogsFiltersScreen";
export { DialogsScreen } from "@/screens/messages/chats/DialogsScreen";
export { OneDialogTitle } from "@/screens/messages/chats/OneDialogTitle";
export { FeedbackDialogScreen } from "@/screens/messages/reviews/FeedbackDialogScreen";
export { FeedbacksFiltersScreen } from "@/screens/messages/reviews/FeedbacksFiltersScreen";
export { FeedbacksOverviewScreen } from "@/screens/messages/reviews/FeedbacksOverviewScreen";
export { FeedbacksProductsRatingFiltersScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingFiltersScreen";
export { FeedbacksProductsRatingScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingScreen";
export { FeedbacksScreen } from "@/screens/messages/reviews/FeedbacksScreen";
export { TicketScreen } from "@/screens/messages/tickets/TicketScreen";
export { TicketsScreen } from "@/screens/messages/tickets/TicketsScreen";
export { OrderHeader } from "@/screens/orders/card/OrderHeader";
export { OrderScreen } from "@/screens/orders/card/OrderScreen";
export { CreateOrderScreen } from "@/screens/orders/creation/CreateOrderScreen";
export { DeliveryPickScreen } from "@/screens/orders/creation/DeliveryPickScreen";
export { OutletPickerScreen } from "@/screens/orders/creation/OutletPickerScreen";
export { DocumentScreen } from "@/screens/orders/documents/DocumentScreen";
export { OrderDocumentsScreen } from "@/screens/orders/documents/OrderDocumentsScreen";
export { OrdersFiltersScreen } from "@/screens/orders/OrdersFiltersScreen";
export { TaskScreen } from "@/screens/orders/tasks/TaskScreen";
export { TasksFiltersScreen } from "@/screens/orders/tasks/TasksFiltersScreen";
export { TasksScreen } from "@/screens/orders/tasks/TasksScreen";
export { WidgetsScreen } from "@/screens/orders/widgets/WidgetsScreen";
export { CreateSupplyScreen } from "@/screens/supplies/CreateSupplyScreen";
export { SuppliesFiltersScreen } from "@/screens/supplies/SuppliesFiltersScreen";
export { SuppliesScreen } from "@/screens/supplies/SuppliesScreen";
export { SupplyPickScreen } from "@/screens/supplies/SupplyPickScreen";
export { SupplyScreen } from "@/screens/supplies/SupplyScreen";
export { Offers, UpdateOffer } from "../Offers";
