/** Form fields that several areas share. */
export const fields = {
  name: "Name",
  middleName: "Middle name",
  surname: "Surname",
  phone: "Phone",
  email: "email",
  emailError: "Email is incorrect",
  titleLabel: "Title",
  descriptionLabel: "Description",
  comment: "Comment",
  date: "Date",
  time: "Time",

  enterText: "Enter text",
  enterNumber: "Enter a number",
  noChoiceMade: "No picked value",
  notSelected: "Not selected",
  noDescription: "No description",
  // Appended in brackets to the chosen entry's name when the entry no longer exists.
  removedVariant: "Removed",
};
