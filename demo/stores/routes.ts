import { analyticsRoutes } from "../analytics/routes";
import { chatClientRoutes } from "../messages/chatRoutes";
import { feedbackRoutes } from "../messages/feedbackRoutes";
import { clientRoutes } from "./clientRoutes";
import { clientTagRoutes } from "./clientTagRoutes";
import { collectionRoutes } from "./collections";
import { deliveryRoutes } from "./delivery";
import { dictionaries } from "./dictionaries";
import { fieldRoutes } from "./fields";
import { firstStepRoutes } from "./firstSteps";
import { notifications } from "./notifications";
import { optionRoutes } from "./options";
import { orderDocumentRoutes } from "./orderDocuments";
import { orderRoutes } from "./orders";
import { productEditingRoutes } from "./productEditing";
import { productExtrasRoutes } from "./productExtras";
import { productListRoutes } from "./productList";
import { propertyRoutes } from "./properties";
import { pushSettings } from "./pushSettings";
import { adminRoutes, findStore, session } from "./session";
import { supplyRoutes } from "./supplies";
import { supplyDocumentRoutes } from "./supplyDocuments";
import { taskRoutes } from "./tasks";

/** A store's admin API. Each area has a file, and a line here. */
export const admin = adminRoutes()
  .use(findStore)
  .route("/", session)
  .route("/", dictionaries)
  .route("/", fieldRoutes)
  .route("/", notifications)
  .route("/", firstStepRoutes)
  .route("/", collectionRoutes)
  .route("/", productListRoutes)
  .route("/", productEditingRoutes)
  .route("/", productExtrasRoutes)
  .route("/", optionRoutes)
  .route("/", propertyRoutes)
  .route("/", clientTagRoutes)
  .route("/", clientRoutes)
  .route("/", orderRoutes)
  .route("/", deliveryRoutes)
  .route("/", orderDocumentRoutes)
  .route("/", supplyRoutes)
  .route("/", supplyDocumentRoutes)
  .route("/", taskRoutes)
  .route("/", chatClientRoutes)
  .route("/", feedbackRoutes)
  .route("/", analyticsRoutes)
  .route("/", pushSettings);
