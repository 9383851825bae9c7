import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import type { ScreenNavigation, ScreenProps } from "@/core/navigation";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { RequestFailure } from "@/core/requests/requests";
import { isLocked } from "@/core/session/localSettings";
import { askForSession, PATIENCE } from "@/core/session/savedSession";
import { checkAuthorizationSuccess } from "@/core/session/session";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { EmptyListProps } from "@/kit/lists/EmptyList";
import { failureTexts } from "@/kit/lists/LoadFailure";
import { MessageScreen } from "@/kit/lists/MessageScreen";
import { EmptyList } from "@/kit/sharedComponentsIndex";
import { TextButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import noAccessPicture from "../../../assets/empty-list/no_access.png";
import { SessionWait } from "./SessionWait";

declare module "@/core/navigation" {
  interface Routes {
    Auth: undefined;
  }
}

/** Checks the session saved on this phone. Unless its token is refused, the session stays saved. */
export function AuthLoadingScreen({ navigation }: ScreenProps<"Auth">) {
  const hasStore = useTypeSelector(({ loginData }) => loginData.currentAccountId !== undefined);
  const { problem, check } = useSessionCheck(navigation);

  useEffect(() => {
    if (hasStore) check();
    else navigation.replace("Main");
  }, []);

  if (!problem) {
    return <SessionWait />;
  }
  return (
    <MessageScreen>
      <View>
        <EmptyList {...texts[problem]} buttonText={strings.buttons.tryAgain} onPress={check} />
      </View>
      <TextButton title={strings.authorization.shops} onPress={() => navigation.navigate("Accounts", {})} />
    </MessageScreen>
  );
}

const { offline, failed } = failureTexts;
const serverFailure = { ...failed, text: strings.serverError };
const texts: Record<ListFailure, EmptyListProps> = {
  offline,
  failed: serverFailure,
  gone: serverFailure,
  noAccess: {
    image: noAccessPicture,
    text: strings.authorization.deniedAccountError,
    secondaryText: strings.authorization.deniedAccountHint,
  },
};

/** Milliseconds between two checks without a connection. */
const PAUSE = 5000;

function useSessionCheck(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const isCovered = useTypeSelector(isLocked);
  const [problem, setProblem] = useState<{ reason: ListFailure }>();
  const latest = useRef<object>(undefined);

  const check = (isBackground = false) => {
    const own = {};
    latest.current = own;
    if (!isBackground) setProblem(undefined);
    const fail = (reason: ListFailure) => {
      if (latest.current === own) setProblem({ reason });
    };
    const { answer, askedAt } = dispatch(askForSession(isBackground));
    // A later answer still starts the session, unless the user has opened the list of stores by then.
    const patience = setTimeout(() => fail("offline"), askedAt + PATIENCE - Date.now());
    answer
      .then(
        () => navigation.isFocused() && dispatch(checkAuthorizationSuccess()),
        (failure: RequestFailure) => fail(reasonOf(failure)),
      )
      .then(() => clearTimeout(patience));
  };

  // A check that failed behind the lock screen is repeated after the entry code.
  useEffect(() => {
    if (!isCovered && problem) check();
  }, [isCovered]);

  // This screen sends no other request: only another check can notice that the connection is back.
  useEffect(() => {
    if (problem?.reason !== "offline") return;
    const retry = () => (navigation.isFocused() ? check(true) : setProblem({ ...problem }));
    const timer = setTimeout(retry, PAUSE);
    return () => clearTimeout(timer);
  }, [problem]);

  return { problem: problem?.reason, check: () => check() };
}
