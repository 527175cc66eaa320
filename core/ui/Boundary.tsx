import { crashReportingService } from "core/crashReports/crashReportingService";
import { Component, type ReactNode } from "react";

interface Props {
  /** Drawn in its place, with what draws the children anew. */
  fallback: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** An error boundary: an error in drawing takes away only what stands in here, and not the whole app. */
export class Boundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    crashReportingService.recordError(error, "drawing_error");
  }

  retry = () => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.fallback(this.retry) : this.props.children;
  }
}
