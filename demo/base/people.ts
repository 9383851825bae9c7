/**
 * Describes the users of the demo services and the records that tie them to stores, and lists the
 * staff and memberships that exist from the start. `user_id` refers to a user and `account_id` to
 * the account of a store. `createState` copies both lists record by record, so that edits of a
 * user or membership are gone after a reset.
 */
export interface User {
  id: number;
  name: string;
  phone: string;
  email: string;
}

export interface Membership {
  id: number;
  user_id: number;
  account_id: number;
  role: "owner" | "admin" | "manager";
  denied?: boolean;
}

export interface Invite {
  id: number;
  user_id: number;
  account_id: number;
}

/** The registration of a device for pushes about one store. */
export interface MobileClient {
  id: number;
  account_id: number;
  user_id: number;
  uid: string;
  os_type: string;
  device_id: string;
  version: string;
  version_code: string;
  created_at: string;
  updated_at: string;
  notification_settings: Record<string, boolean | string[]>;
}

/** The staff that the sample stores have from the start. */
export const staff: User[] = [
  { id: 1, name: "Вера Орлова", email: "vera@staff.example", phone: "+79000000001" },
  { id: 2, name: "Tom Baker", email: "tom@staff.example", phone: "+79000000002" },
  { id: 3, name: "Константин Преображенский-Вознесенский", email: "konstantin@staff.example", phone: "+79000000003" },
  { id: 4, name: "Aigerim Nurlanova", email: "aigerim@staff.example", phone: "+77010000004" },
  { id: 5, name: "Лев Ким", email: "lev@staff.example", phone: "+79000000005" },
];

/**
 * The ids must match those in `staff` and the account ids in `createState`. Each `id` must be
 * unique too, since `byId` would let a later duplicate replace the earlier record.
 */
export const memberships: Membership[] = [
  { id: 1, user_id: 1, account_id: 1, role: "owner" },
  { id: 2, user_id: 2, account_id: 1, role: "admin" },
  { id: 3, user_id: 3, account_id: 1, role: "manager" },
  { id: 4, user_id: 5, account_id: 1, role: "manager" },
  { id: 5, user_id: 1, account_id: 2, role: "owner" },
  { id: 6, user_id: 4, account_id: 2, role: "admin" },
  { id: 7, user_id: 3, account_id: 2, role: "manager" },
  { id: 8, user_id: 1, account_id: 3, role: "owner" },
  { id: 9, user_id: 4, account_id: 4, role: "owner" },
];
