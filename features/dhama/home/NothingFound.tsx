/*
 * Tells the user that the list of places is empty and offers to load it again, or to clear the
 * filters if there are any.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";

interface Props {
  /** Set if a search or filter is active. */
  onClear?: () => void;
  onRetry: () => void;
}

/**
 * `onClear` decides both the wording and the extra button, so it must be left undefined when
 * nothing is filtered.
 */
export function NothingFound({ onClear, onRetry }: Props) {
  const { t } = useTranslation();
  return (
    <Empty
      title={t(onClear ? "dhama.emptyFilteredTitle" : "dhama.empty")}
      body={t(onClear ? "dhama.emptyFilteredBody" : "dhama.emptyDefaultBody")}
    >
      {onClear ? <Button title={t("dhama.clearAllFilters")} onPress={onClear} /> : null}
      <Button kind="secondary" title={t("common.retry")} onPress={onRetry} />
    </Empty>
  );
}
