export const NotificationTypes = { Success: "success", Info: "info", Warning: "warning", Error: "error" } as const;
export type NotificationTypes = (typeof NotificationTypes)[keyof typeof NotificationTypes];
