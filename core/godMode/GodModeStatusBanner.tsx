import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import { nameFilters, shortenTraditionName } from "./traditionNames";
import { useGodModeFilters } from "./useGodModeFilters";

/** Shows a god-mode user whose content the list below contains. */
export function GodModeStatusBanner() {
  const { t, find } = useTranslation();
  const { enabled, activeMath } = useGodModeFilters();
  if (!enabled || !activeMath) return null;
  return (
    <Look value="light">
      <Card>
        <Text kind="label">
          {t("portal.godMode.viewingMath", { name: shortenTraditionName(activeMath.mathName) })}
        </Text>
        <Text kind="caption" tone="secondary">
          {nameFilters(activeMath.filters, find)}
        </Text>
      </Card>
    </Look>
  );
}
