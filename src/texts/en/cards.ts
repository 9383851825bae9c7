/** Client card. */
export const clientTags = {
  tags: "Tags",
  newTag: "New tag",
  noTags: "Tags are not specified",
  addTag: "Add tag",
  tagName: "Tag name",
  deleteTag: "Delete tag",
};

/** Product and bundle cards. */
export const videoLinks = {
  deletingVideoTitle: "Delete this video?",
  deletingVideoAdditional: "Are you sure?",
  addVideoLabel: "Add youtube video link",
};

/** Order card. */
export const documentNames = {
  invoice: "Invoice",
  clientInvoice: "Invoice for the client",
  consigmentNote: "Consignment note",
  universalTransferDocument: "Universal transfer document",
};
