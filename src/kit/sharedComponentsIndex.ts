/** The parts of lists and cards, for screens. */

export { SalesChannelsThumb } from "./basics/SalesChannelsThumb";
export { SimpleNameAvatar } from "./basics/SimpleNameAvatar";
export { Status } from "./basics/Status";
export { Tag } from "./basics/Tag";
export { LocationField } from "./fields/LocationField";
export { ButtonNavRow } from "./figures/ButtonNavRow";
export { CollapsibleCard } from "./figures/CollapsibleCard";
export { SummaryCard } from "./figures/SummaryCard";
export { AdditionalFieldsV2 } from "./forms/AdditionalFieldsV2";
export { ActionButton, ActionButtonItem } from "./lists/ActionButton";
export { DraggableSectionList } from "./lists/DraggableSectionList";
export { EmptyList } from "./lists/EmptyList";
export { FiltersRow } from "./lists/FiltersRow";
export { FooterActivityIndicatorCustom } from "./lists/FooterActivityIndicatorCustom";
export { OptionTitle } from "./lists/OptionTitle";
export { SearchBar } from "./lists/SearchBar";
export { TabBarTypesTitle } from "./lists/TabBarTypesTitle";
export { NotificationRow } from "./notices/NotificationRow";
export { InputModal } from "./sheets/InputModal";
