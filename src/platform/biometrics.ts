import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from "expo-local-authentication";

export const biometrics = {
  /** The kind of biometrics that the user has set up; undefined without any. */
  kind: async (): Promise<"face" | "fingerprint" | undefined> => {
    if (!(await isEnrolledAsync())) return undefined;
    const types = await supportedAuthenticationTypesAsync();
    return types.includes(AuthenticationType.FACIAL_RECOGNITION) && !types.includes(AuthenticationType.FINGERPRINT)
      ? "face"
      : "fingerprint";
  },
  /** Asks the user to authenticate. The phone's passcode is accepted, too. */
  confirm: async (message: string): Promise<boolean> => (await authenticateAsync({ promptMessage: message })).success,
};
