import { useTranslation } from "core/language/useTranslation";
import { ZevoCard } from "./ZevoCard";
import { ZevoPrimaryButton } from "./ZevoPrimaryButton";
import { ZevoText } from "./ZevoText";

interface Props {
  problem: string | undefined;
  onRetry: () => unknown;
}

/** What went wrong, with another try. Nothing while all is well. */
export function ProblemCard({ problem, onRetry }: Props) {
  const { t } = useTranslation();
  if (!problem) return null;
  return (
    <ZevoCard>
      <ZevoText>{problem}</ZevoText>
      <ZevoPrimaryButton tone="night" label={t("common.retry")} onPress={() => void onRetry()} />
    </ZevoCard>
  );
}
