import type { AlertButton } from "./alert";
import { questionsForgotten } from "./questions";

/** `Alert` does nothing in react-native-web. A modal `<dialog>` covers the page and keeps the focus inside. */
export const alert: typeof import("./alert").alert = (title, message, buttons = [{ text: "OK" }]) => {
  const dialog = element("dialog", { role: "alertdialog", "aria-label": title || message || "" });
  const actions = element("div");
  dialog.append(element("style", {}, looks));
  if (title) dialog.append(element("h2", {}, title));
  if (message) dialog.append(element("p", {}, message));
  dialog.append(actions);

  let pressed = buttonOfEscape(buttons);
  for (const button of buttons) {
    const control = element("button", { type: "button", class: button.style ?? "" }, button.text);
    control.onclick = () => {
      pressed = button;
      dialog.close();
    };
    actions.append(control);
  }
  const stopListening = questionsForgotten.on(() => {
    pressed = undefined;
    dialog.close();
  });
  dialog.onclose = () => {
    stopListening();
    dialog.remove();
    pressed?.onPress?.();
  };
  document.body.append(dialog);
  dialog.showModal();
};

const buttonOfEscape = (buttons: AlertButton[]) =>
  buttons.find(({ style }) => style === "cancel") ?? (buttons.length === 1 ? buttons[0] : undefined);

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  attributes: Record<string, string> = {},
  text = "",
) {
  const made = document.createElement(tag);
  for (const [name, value] of Object.entries(attributes)) made.setAttribute(name, value);
  made.textContent = text;
  return made;
}

const looks = `@scope {
  :scope {
    box-sizing: border-box; width: 312px; max-width: calc(100vw - 32px); max-height: calc(100vh - 32px);
    padding: 24px 24px 12px; border: 0; border-radius: 12px; outline: 0;
    background: #fff; color: #2b2d33; box-shadow: 0 8px 32px rgb(0 0 0 / 20%);
    font: 16px/22px "Golos Text", system-ui, sans-serif; overflow-wrap: anywhere;
  }
  :scope::backdrop { background: rgb(0 0 0 / 40%); }
  h2 { margin: 0 0 8px; font: 500 18px/24px "Golos Text", system-ui, sans-serif; }
  p { margin: 0; white-space: pre-line; }
  div { display: flex; flex-wrap: wrap-reverse; justify-content: flex-end; gap: 4px; margin: 16px -12px 0; }
  button {
    min-width: 64px; min-height: 44px; padding: 8px 12px; border: 0; border-radius: 8px;
    background: none; color: #498ce9; font: inherit; font-weight: 500;
    cursor: pointer; touch-action: manipulation;
  }
  button:hover { background: #f7f8fa; }
  button:active { background: #edeff2; }
  button:focus-visible { outline: 2px solid #498ce9; outline-offset: -2px; }
  .cancel { color: #8b8f94; }
  .destructive { color: #d82c0d; }
}`;
