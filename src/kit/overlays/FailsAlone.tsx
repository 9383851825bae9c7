import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { ErrorBoundary } from "./ErrorBoundary";

interface FailsAloneProps {
  /** What the children show. After an error a new subject, or a new state of it, renders them again. */
  subject?: unknown;
  children: ReactNode;
}

/** Limits a rendering error to one row or one part of a card. */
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
