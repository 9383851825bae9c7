/*
 * Answers the biometrics calls from the `traits` of a simulated phone and records what `confirm`
 * was asked.
 */
import { record, traits } from "./phone.web";

export const biometrics: typeof import("./biometrics").biometrics = {
  kind: async () => traits.biometrics?.kind,
  confirm: async (message) => {
    record("biometrics", "confirm", message);
    return traits.biometrics?.success ?? false;
  },
};
