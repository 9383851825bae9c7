/**
 * Labels and messages for the list of clients, a client's card and the form that creates one. In
 * the message about an unsupported type, the first part ends with an opening quote and the second
 * starts with the closing one, so the name goes between them bare.
 */
export const clients = {
  clients: "Clients",
  client: "Client",
  createClient: "Create client",
  emptyClientsListMain: "Keep track of clients",
  emptyClientsListDesc: "Add clients to see and interact with their order history",

  clientInfo: "Info",
  mail: "E-mail",
  ordersAmount: "Orders amount",
  ordersQuantity: "Number of orders",
  bonusPoints: "Bonus points",
  clientRegistered: "Registered",
  clientOrders: "Last orders",

  clientType: "Client type",
  individualClient: "Individual",
  juridicalClient: "Juridical",
  // The name of a client type is put between these two.
  clientTypesSupportFirstPart: 'You have no support for client type: "',
  clientTypesSupportSecondPart: '", go to Back Office to change this setting',
  createClientTypeError: "You cannot create a client of this type",
  addressEntered: "The address is filled in and will be displayed after the client is created",
};
