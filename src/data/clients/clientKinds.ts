/** A private person; every other kind is a legal one. */
export const CLIENT_INDIVIDUAL = "Client::Individual";
