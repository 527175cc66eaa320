/*
 * Common frame for forms: a scrolling ConnectScreen with the title in both header and page, and
 * the submit button in the footer.
 */
import { Button } from "core/ui/Button";
import type { ReactNode } from "react";
import { ConnectScreen } from "../ConnectScreen";
import { PageTitle } from "../PageTitle";

interface Props {
  title: string;
  subtitle: string;
  /** Title and handler of the button below the form. */
  action: string;
  onSubmit: () => void;
  /**
   * Passed to the button only; a form has to disable its own inputs.
   */
  busy?: boolean;
  children: ReactNode;
}

export const FormPage = ({ title, subtitle, action, onSubmit, busy, children }: Props) => (
  <ConnectScreen name={title} scroll footer={<Button title={action} onPress={onSubmit} busy={busy} />}>
    <PageTitle title={title} subtitle={subtitle} />
    {children}
  </ConnectScreen>
);
