import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from "expo-local-authentication";

export const biometrics = {
  /** What the phone recognises its owner by; nothing when it can't or was not taught to. */
  kind: async (): Promise<"face" | "fingerprint" | undefined> => {
    if (!(await isEnrolledAsync())) return undefined;
    const types = await supportedAuthenticationTypesAsync();
    return types.includes(AuthenticationType.FACIAL_RECOGNITION) && !types.includes(AuthenticationType.FINGERPRINT)
      ? "face"
      : "fingerprint";
  },
  /** Has the owner prove that it's them. The phone's own unlock code will do as well. */
  confirm: async (message: string): Promise<boolean> => (await authenticateAsync({ promptMessage: message })).success,
};
