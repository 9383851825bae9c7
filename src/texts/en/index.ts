import { account } from "./account";
import { address } from "./address";
import { adverts, advertsCampaigns } from "./adverts";
import { amounts } from "./amounts";
import { app } from "./app";
import { entrySettings, pushSettings, settings } from "./appSettings";
import { authorization } from "./authorization";
import { buttons } from "./buttons";
import { clientTags, documentNames, videoLinks } from "./cards";
import { catalogue } from "./catalogue";
import { emptyDialogs, messengersChannels, salesChannels } from "./channels";
import { clients } from "./clients";
import { dashboard, deficitProducts } from "./dashboard";
import { emptyList } from "./emptyList";
import { errors } from "./errors";
import { feedback } from "./feedback";
import { fields } from "./fields";
import { dialogFilters, productFilters, tasksFilters } from "./filters";
import { lists } from "./lists";
import { messages } from "./messages";
import { noAccess } from "./noAccess";
import { notifications } from "./notifications";
import { notShown } from "./notShown";
import { activationDialog, contact_form, firstSteps, questionnaires } from "./onboarding";
import { orders } from "./orders";
import { period } from "./period";
import { productAnalytics } from "./productAnalytics";
import { saving } from "./saving";
import { spoken } from "./spoken";
import { statuses, tasksStatuses } from "./statuses";
import { accountSettings, shopSettings } from "./storeSettings";
import { supplies, suppliesFilters } from "./supplies";
import { emptyTicket, jivo, rate, ticketRate } from "./support";
import { tableSettings } from "./tableSettings";
import { tasks } from "./tasks";
import { texts } from "./texts";
import { tickets } from "./tickets";

/** Areas are spread, sections keep their key. */
export const englishStrings = {
  ...account,
  ...address,
  ...amounts,
  ...app,
  ...catalogue,
  ...clients,
  ...fields,
  ...lists,
  ...messages,
  ...noAccess,
  ...notShown,
  ...orders,
  ...period,
  ...tasks,
  ...tickets,

  saving,
  spoken,
  settings,
  entrySettings,
  pushSettings,
  authorization,
  buttons,
  clientTags,
  videoLinks,
  documentNames,
  salesChannels,
  messengersChannels,
  emptyDialogs,
  emptyList,
  errors,
  productFilters,
  dialogFilters,
  tasksFilters,
  notifications,
  activationDialog,
  firstSteps,
  contact_form,
  questionnaires,
  statuses,
  tasksStatuses,
  shopSettings,
  accountSettings,
  jivo,
  emptyTicket,
  ticketRate,
  rate,
  texts,
  dashboard,
  deficitProducts,
  supplies,
  suppliesFilters,
  tableSettings,
  adverts,
  advertsCampaigns,
  productAnalytics,
  feedback,
};
