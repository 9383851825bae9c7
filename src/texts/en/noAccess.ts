/** Errors for actions that the server refuses. The key is made of the action and its object. */
export const noAccess = {
  noAccess: "You have no access to this action",
  updateOrdersNoAccess: "You have no permission to update orders",
  updateProductsNoAccess: "You have no permission to update products",
  indexCollectionsNoAccess: "You have no permission to view categories",
  showTempUrlNoAccess: "Error while authorizing in web version :<",
  deleteVariantNoAccess: "You have no permission to delete variants",
  updateVariantNoAccess: "You have no permission to update variants",
};
