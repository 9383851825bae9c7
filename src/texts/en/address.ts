/**
 * Labels for entering and showing an address, together with the messages for when the store asks
 * for no address fields, the address can't be located or the map application is missing.
 */
export const address = {
  address: "Address",
  chooseAdress: "Enter address",
  country: "Country",
  fullLocalityName: "Locality",
  enterFullLocalityName: "Enter Locality",
  enterCity: "Add city",
  street: "Street",
  house: "House",
  flat: "Flat",
  zip: "Zip code",
  noAddressRequired: "No adress required",

  noAddressFields: "Your store's settings ask for no parts of an address.",
  errorShippingAddress: "We can't detect shipping address, this may cause problems with calculation of delivery price",
  lackOfInformation: "Not enough data to locate it on map",
  mapApplicationNotInstalled: "Current map app is not installed",
};
