import { textFont } from "./textFont";

type Phone = typeof import("./timePicker");

export const openTimeDialog: Phone["openTimeDialog"] = undefined;

/** The browser's own time field stands in for the wheel. */
export const TimeWheel: Phone["TimeWheel"] = ({ value, onChange }) => (
  <input
    type="time"
    defaultValue={[value.getHours(), value.getMinutes()].map((part) => String(part).padStart(2, "0")).join(":")}
    onChange={({ target }) => {
      const [hours, minutes] = target.value.split(":").map(Number);
      // Empty while a part of it is missing.
      if (hours === undefined || minutes === undefined) return;
      const time = new Date(value);
      time.setHours(hours, minutes);
      onChange(time);
    }}
    style={{ alignSelf: "center", padding: 16, border: "none", font: `28px ${textFont}` }}
  />
);
