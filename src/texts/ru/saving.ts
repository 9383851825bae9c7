/*
 * Russian texts for leaving with unsaved changes or unfinished uploads, and for a creation whose
 * answer never came.
 */
import type { saving as en } from "../en/saving";
import type { Texts } from "../texts";

export const saving: Texts<typeof en> = {
  leaveQuestion: "Выйти без сохранения?",
  uploadsLeft: "Некоторые фото ещё не загружены.",
  changesLeft: "Последнее изменение ещё не сохранено.",
  leave: "Выйти",
  stay: "Остаться",
  mayExist: "Ответ не пришёл: возможно, всё уже создано. Прежде чем отправить снова, мы это проверим.",
};
