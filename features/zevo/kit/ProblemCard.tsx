import { useTranslation } from "core/language/useTranslation";
import { ZevoCard } from "./ZevoCard";
import { ZevoPrimaryButton } from "./ZevoPrimaryButton";
import { ZevoText } from "./ZevoText";

interface Props {
  problem: string | undefined;
  /** Missing where another try begins elsewhere: an answer is pressed once more. */
  onRetry?: () => unknown;
}

/** What went wrong, and another try. Nothing while all is well. */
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
