import type * as en from "../en/cards";
import type { Texts } from "../texts";

export const clientTags: Texts<typeof en.clientTags> = {
  tags: "Теги",
  newTag: "Новый тег",
  noTags: "Теги не указаны",
  addTag: "Добавить тег",
  tagName: "Название тега",
  deleteTag: "Удалить тег",
};

export const videoLinks: Texts<typeof en.videoLinks> = {
  deletingVideoTitle: "Удалить это видео?",
  deletingVideoAdditional: "Вы уверены?",
  addVideoLabel: "Добавить ссылку на YouTube видео",
};

export const documentNames: Texts<typeof en.documentNames> = {
  invoice: "Счёт",
  clientInvoice: "Счёт для клиента",
  consigmentNote: "Товарная накладная",
  universalTransferDocument: "Универсальный передаточный документ",
};
