import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { ErrorBoundary } from "./ErrorBoundary";

interface FailsAloneProps {
  /** Another one, or a newer state of it, is drawn anew. */
  subject?: unknown;
  children: ReactNode;
}

/** A row or a part of a card that can't be drawn takes nothing around it along. */
export const FailsAlone = ({ subject, children }: FailsAloneProps) => (
  <ErrorBoundary subject={subject} fallback={tell}>
    {children}
  </ErrorBoundary>
);

const tell = () => (
  <CustomText color="secondaryText" style={styles.text}>
    {strings.errors.partFailed}
  </CustomText>
);

const styles = StyleSheet.create({ text: { padding: 16 } });
