import { useState } from "react";
import { useForm } from "react-hook-form";
import { Keyboard } from "react-native";
import { TOO_MANY_REQUESTS } from "@/core/httpStatus";
import type { ScreenNavigation } from "@/core/navigation";
import type { RequestFailure } from "@/core/requests";
import { confirmOneTimeCode, confirmTwoFactorCode, type OneTimeCodeKinds, requestOneTimeCode } from "@/core/signIn";
import { useAppDispatch } from "@/core/state";
import { ActionSheet } from "@/kit/ActionSheet";
import { phoneInternationalFormat, phoneInternationalMask } from "@/kit/inputMasks";
import { applyMask } from "@/kit/mask";
import { strings } from "@/texts/strings";
import { isEmail } from "./identifier";

/** The steps of signing in; each has the field of its name. */
export enum LoginSteps {
  Identifier = "identifier",
  OneTimeCode = "oneTimeCode",
  TwoFactorCode = "twoFactorCode",
}

export type LoginFields = Record<LoginSteps, string>;

interface LoginState {
  step: LoginSteps;
  /** The identifier as it is shown. */
  maskedIdentifier: string;
  /** How a code can be asked for again. */
  availableKinds: OneTimeCodeKinds[];
  /** Seconds until a code can be asked for again; null when the attempts are over. */
  retryTime: number | null;
  oneTimeToken: string;
  fetching: boolean;
  /** How the last code was sent. */
  kind?: OneTimeCodeKinds;
}

const initialState: LoginState = {
  step: LoginSteps.Identifier,
  maskedIdentifier: "",
  availableKinds: [],
  retryTime: 0,
  oneTimeToken: "",
  fetching: false,
};

const emptyFields: LoginFields = { identifier: "", oneTimeCode: "", twoFactorCode: "" };

/** Signing in with a one-time code, and a second factor where the user has one. */
export function useSignIn(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const { control, getValues, handleSubmit, reset, setError, setValue, clearErrors } = useForm<LoginFields>({
    defaultValues: emptyFields,
  });
  const [state, setState] = useState(initialState);
  const change = (changes: Partial<LoginState>) => setState((now) => ({ ...now, ...changes }));

  /** Runs a request of the given step; what the service says against it stands under that step's field. */
  async function ask(step: LoginSteps, request: () => Promise<Partial<LoginState>>) {
    if (state.fetching) return;
    clearErrors(step);
    change({ fetching: true });
    try {
      change({ ...(await request()), fetching: false });
    } catch (error) {
      const failure = error as RequestFailure;
      const message = messageOf(failure);
      if (message) setError(step, { type: "custom", message });
      const isOver = failure.response?.status === TOO_MANY_REQUESTS;
      change({ fetching: false, retryTime: isOver ? null : 0 });
    }
  }

  const requestCode = (kind?: OneTimeCodeKinds) =>
    ask(state.step, async () => {
      const identifier = normalize(getValues("identifier"));
      const answer = await dispatch(requestOneTimeCode({ identifier, kind }));
      return {
        step: LoginSteps.OneTimeCode,
        maskedIdentifier: isEmail(identifier) ? identifier : applyMask(phoneInternationalMask(identifier), identifier),
        availableKinds: answer.available_kinds ?? [],
        retryTime: answer.resend_interval ?? 0,
        kind,
      };
    });

  const resetLogin = () => {
    reset(emptyFields);
    setState(initialState);
  };

  const enter = () => {
    navigation.navigate("Accounts", { withSegments: true, nextScreen: "Auth" });
    return { ...initialState };
  };

  const confirmCode = (code: string) =>
    ask(LoginSteps.OneTimeCode, async () => {
      const identifier = normalize(getValues("identifier"));
      const answer = await dispatch(confirmOneTimeCode({ identifier, kind: state.kind, code }));
      if (!answer.required_2fa) return finish();
      return { step: LoginSteps.TwoFactorCode, oneTimeToken: answer.one_time_token ?? "" };
    });

  const confirmSecondFactor = (code: string) =>
    ask(LoginSteps.TwoFactorCode, async () => {
      await dispatch(confirmTwoFactorCode({ one_time_token: state.oneTimeToken, code }));
      return finish();
    });

  const finish = () => {
    reset(emptyFields);
    return enter();
  };

  /** Takes what is typed, and sends a complete code by itself. */
  const typeCode = (step: LoginSteps, length: number, send: (code: string) => void) => (code: string) => {
    if (state.fetching) return;
    setValue(step, code);
    if (code.length === length) send(code);
  };

  const requestAgain = () => {
    const { availableKinds } = state;
    if (!availableKinds.length) {
      requestCode();
      return;
    }
    Keyboard.dismiss();
    ActionSheet.show({
      options: availableKinds.map((kind) => strings.authorization.kinds[kind]),
      callback: (index) => requestCode(availableKinds[index]),
    });
  };

  return {
    ...state,
    control,
    submitIdentifier: handleSubmit(() => requestCode()),
    typeOneTimeCode: typeCode(LoginSteps.OneTimeCode, 5, confirmCode),
    typeTwoFactorCode: typeCode(LoginSteps.TwoFactorCode, 6, confirmSecondFactor),
    requestAgain,
    allowRetry: () => change({ retryTime: 0 }),
    resetLogin,
  };
}

const normalize = (identifier: string) => (isEmail(identifier) ? identifier : phoneInternationalFormat(identifier));

function messageOf({ response }: RequestFailure): string {
  // Without an answer the user has already been told that there is no connection.
  if (!response) return "";
  return Array.isArray(response.data) ? response.data.join(". ") : strings.serverError;
}
