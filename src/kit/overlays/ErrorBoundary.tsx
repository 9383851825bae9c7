import { Component, type ReactNode } from "react";
import { logException } from "@/core/tracking";

interface Props {
  children: ReactNode;
  /** Rendered after an error; `again` tries to render the children once more. */
  fallback?: (again: () => void) => ReactNode;
  onError?: () => void;
  /** What the children show. After an error a new subject renders them again. */
  subject?: unknown;
}

/** Catches errors while its children render, so that everything around them keeps working. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logException(error);
    this.props.onError?.();
  }

  override componentDidUpdate({ subject }: Props) {
    if (this.state.hasFailed && subject !== this.props.subject) this.setState({ hasFailed: false });
  }

  override render() {
    const { children, fallback } = this.props;
    return this.state.hasFailed ? fallback?.(() => this.setState({ hasFailed: false })) : children;
  }
}
