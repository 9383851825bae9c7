/** A private person. All other types are businesses. */
export const CLIENT_INDIVIDUAL = "Client::Individual";
