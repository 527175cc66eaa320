import { crashReportingService } from "core/crashReports/crashReportingService";
import { Component, type ReactNode } from "react";

interface Props {
  /** Rendered after an error. `retry` renders the children again. */
  fallback: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Error boundary: an error while rendering replaces only these children, not the whole app. */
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
