/** What the server refused: the key is made of the refused action and what it was done to. */
export const noAccess = {
  noAccess: "You have no access to this action",
  updateOrdersNoAccess: "You have no permission to update orders",
  updateProductsNoAccess: "You have no permission to update products",
  indexCollectionsNoAccess: "You have no permission to view categories",
  showTempUrlNoAccess: "Error while authorizing in web version :<",
  deleteVariantNoAccess: "You have no permission to delete variants",
  updateVariantNoAccess: "You have no permission to update variants",
};
