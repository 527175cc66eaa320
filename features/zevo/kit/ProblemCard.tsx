import { useTranslation } from "core/language/useTranslation";
import { ZevoCard } from "./ZevoCard";
import { ZevoPrimaryButton } from "./ZevoPrimaryButton";
import { ZevoText } from "./ZevoText";

interface Props {
  problem: string | undefined;
  /** Undefined if there is no general retry, for example after a rejected answer. */
  onRetry?: () => unknown;
}

/** Error message with a retry button. Renders nothing without an error. */
export function ProblemCard({ problem, onRetry }: Props) {
  const { t } = useTranslation();
  if (!problem) return null;
  return (
    <ZevoCard>
      <ZevoText>{problem}</ZevoText>
      {onRetry ? (
        <ZevoPrimaryButton tone="night" label={t("common.retry")} onPress={() => void onRetry()} />
      ) : null}
    </ZevoCard>
  );
}
