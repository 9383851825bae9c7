/** What lists and cards are made of, for screens. */
export { ActionButton, ActionButtonItem } from "./ActionButton";
export { DraggableSectionList } from "./DraggableSectionList";
export { EmptyList } from "./EmptyList";
export { FiltersRow } from "./FiltersRow";
export { FooterActivityIndicatorCustom } from "./FooterActivityIndicatorCustom";
export { InputModal } from "./InputModal";
export { NotificationRow } from "./NotificationRow";
export { SalesChannelsThumb } from "./SalesChannelsThumb";
export { SearchBar } from "./SearchBar";
export { SimpleNameAvatar } from "./SimpleNameAvatar";
export { Status } from "./Status";
export { TabBarTypesTitle } from "./TabBarTypesTitle";
export { Tag } from "./Tag";
