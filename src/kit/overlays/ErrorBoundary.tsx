import { Component, type ReactNode } from "react";
import { logException } from "@/core/tracking";

interface Props {
  children: ReactNode;
  /** What stands there after an error; `again` draws the children anew. */
  fallback?: (again: () => void) => ReactNode;
  onError?: () => void;
  /** What the children show: for another one they are drawn anew. */
  subject?: unknown;
}

/** Keeps an error while drawing to itself, so that everything around it works on. */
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
