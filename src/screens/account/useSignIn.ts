import { useEffect, useRef, useState } from "react";
import { useForm } from "react-hook-form";
import { Keyboard } from "react-native";
import type { ScreenNavigation } from "@/core/navigation";
import { TOO_MANY_REQUESTS } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import {
  confirmOneTimeCode,
  confirmTwoFactorCode,
  type OneTimeCodeKinds,
  requestOneTimeCode,
} from "@/core/session/signIn";
import { type CompoundAction, useAppDispatch } from "@/core/state";
import { phoneInternationalFormat, phoneInternationalMask } from "@/kit/fields/inputMasks";
import { applyMask } from "@/kit/fields/mask";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { isEmail } from "./identifier";

/** The steps of the sign-in, each with a field of the same name. */
export enum LoginSteps {
  Identifier = "identifier",
  OneTimeCode = "oneTimeCode",
  TwoFactorCode = "twoFactorCode",
}

type LoginFields = Record<LoginSteps, string>;

interface LoginState {
  step: LoginSteps;
  /** The identifier, formatted for display. */
  maskedIdentifier: string;
  /** The ways in which a new code can be sent. */
  availableKinds: OneTimeCodeKinds[];
  /** Seconds until a new code can be requested; null after too many requests. */
  retryTime: number | null;
  oneTimeToken: string;
  fetching: boolean;
  /** The request with a complete code got no answer or a server error. */
  isUnsent: boolean;
  /** The way in which the last code was sent. */
  kind?: OneTimeCodeKinds;
}

const initialState: LoginState = {
  step: LoginSteps.Identifier,
  maskedIdentifier: "",
  availableKinds: [],
  retryTime: 0,
  oneTimeToken: "",
  fetching: false,
  isUnsent: false,
};

const emptyFields: LoginFields = { identifier: "", oneTimeCode: "", twoFactorCode: "" };

/** The sign-in with a one-time code and, if the user has one, a second factor. */
export function useSignIn(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const { control, getValues, handleSubmit, reset, setError, setValue, clearErrors } = useForm<LoginFields>({
    defaultValues: emptyFields,
  });
  const [state, setState] = useState(initialState);
  const change = (changes: Partial<LoginState>) => setState((now) => ({ ...now, ...changes }));

  // The running request. Cleared when the user goes back or starts again, so that a late answer is ignored.
  const awaited = useRef<object>(undefined);
  useEffect(
    () => () => {
      awaited.current = undefined;
    },
    [],
  );

  /** Sends a request. Its error is shown under the field of the current step. */
  function ask<Answer>(
    request: CompoundAction<Promise<Answer>>,
    accept: (answer: Answer) => Partial<LoginState> | undefined,
    refuse?: (failure: RequestFailure) => Partial<LoginState>,
  ) {
    if (awaited.current) return;
    const own = {};
    awaited.current = own;
    clearErrors(state.step);
    change({ fetching: true, isUnsent: false });

    const end = (next: () => Partial<LoginState> | undefined) => {
      if (awaited.current !== own) return;
      awaited.current = undefined;
      change({ ...next(), fetching: false });
    };
    dispatch(request).then(
      (answer) => end(() => accept(answer)),
      (failure: RequestFailure) =>
        end(() => {
          const message = messageOf(failure);
          if (message) setError(state.step, { type: "custom", message });
          return refuse?.(failure);
        }),
    );
  }

  const requestCode = (kind?: OneTimeCodeKinds) => {
    const identifier = normalize(getValues("identifier"));
    ask(
      requestOneTimeCode({ identifier, kind }),
      (answer) => ({
        step: LoginSteps.OneTimeCode,
        maskedIdentifier: isEmail(identifier) ? identifier : applyMask(phoneInternationalMask(identifier), identifier),
        availableKinds: answer.available_kinds ?? [],
        retryTime: answer.resend_interval ?? 0,
        kind,
      }),
      ({ response }) => ({ retryTime: response?.status === TOO_MANY_REQUESTS ? null : 0 }),
    );
  };

  const beginWith = (identifier: string) => {
    awaited.current = undefined;
    reset({ ...emptyFields, identifier });
    setState(initialState);
  };
  const changeIdentifier = () => beginWith(getValues("identifier"));

  const finish = () => {
    navigation.navigate("Accounts", { withSegments: true });
    reset(emptyFields);
    return initialState;
  };

  const noteUnsent = ({ isInDoubt }: RequestFailure) => ({ isUnsent: !!isInDoubt });

  /** Sends the typed code if it is complete. */
  const sendCode = () => {
    const { identifier, oneTimeCode, twoFactorCode } = getValues();
    if (state.step === LoginSteps.TwoFactorCode) {
      if (twoFactorCode.length < 6) return;
      ask(confirmTwoFactorCode({ one_time_token: state.oneTimeToken, code: twoFactorCode }), finish, noteUnsent);
    } else if (oneTimeCode.length === 5) {
      ask(
        confirmOneTimeCode({ identifier: normalize(identifier), kind: state.kind, code: oneTimeCode }),
        (answer) =>
          answer.required_2fa ? { step: LoginSteps.TwoFactorCode, oneTimeToken: answer.one_time_token } : finish(),
        noteUnsent,
      );
    }
  };

  /** Handles typing and pasting. A complete code is sent at once. */
  const typeCode = (code: string) => {
    if (awaited.current || code === getValues(state.step)) return;
    setValue(state.step, code);
    clearErrors(state.step);
    change({ isUnsent: false });
    sendCode();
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
    submitIdentifier: () => handleSubmit(() => requestCode())(),
    typeOneTimeCode: (text: string) => typeCode(text.replace(/\s/g, "").slice(0, 5)),
    typeTwoFactorCode: typeCode,
    sendCode,
    requestAgain,
    // The timer may end right after the service has refused further codes, when `retryTime` is null.
    allowRetry: () => setState((now) => (now.retryTime ? { ...now, retryTime: 0 } : now)),
    changeIdentifier,
    /** Starts again with an empty field, to sign in by phone instead of e-mail or the reverse. */
    resetLogin: () => beginWith(""),
  };
}

/** Phones add a space after an address that they fill in. */
const normalize = (typed: string) => {
  const identifier = typed.trim();
  return isEmail(identifier) ? identifier : phoneInternationalFormat(identifier);
};

function messageOf({ response }: RequestFailure): string {
  // Without an answer, the connection error has been shown already.
  if (!response) return "";
  return Array.isArray(response.data) ? response.data.join(". ") : strings.serverError;
}
