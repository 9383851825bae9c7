/** The modes of the entry-code screen. */
export const CHECK_CODE = "CHECK_CODE";
export const CREATE_CODE = "CREATE_CODE";
export const CHANGE_CODE = "CHANGE_CODE";
export type EntryCodeMode = typeof CHECK_CODE | typeof CREATE_CODE | typeof CHANGE_CODE;
