/**
 * Holds the texts of the notification screen: its list, the question before reading everything,
 * and the alerts about dialog channels and marketplaces.
 */
export const notifications = {
  screenHeader: "Notifications",
  emptyList: {
    text: "No notifications yet",
    secondaryText: "Important news about your store will appear here",
  },
  alertsSectionTitle: "Urgent",
  readAllAlertTitle: "Read all notifications?",
  readAllAlertDescription:
    "All notifications that can be read will be read. They will be saved in the notification history in the application, but will disappear from the admin panel on the website.",
  dialogs: {
    // Several channel names must arrive joined in one string, since nothing here joins them: "VK,
    // Avito" gives "Integration with VK, Avito - inactive".
    integrationFailure: (channels: string) => `Integration with ${channels} - inactive`,
    integrationDisabled: (channel: string) => `Integration with ${channel} - disabled`,
    linkToSettings: "Go to settings",
  },
  marketplacesStatus: {
    title: "Marketplace status",
    wildberries: "Wildberries",
    ozon: "Ozon",
  },
};
