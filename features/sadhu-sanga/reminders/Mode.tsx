/*
 * Shows the main switch for notifications with a hint below it. It keeps no state: the switch
 * shows `values.enabled`, and a press reports a change that holds only this one field.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { FieldsProps } from "./fields";
import { SwitchPill } from "./SwitchPill";

/** Turns notifications on or off. */
export function Mode({ values, onChange, disabled }: FieldsProps) {
  const { t } = useTranslation();
  return (
    <Card>
      <SwitchPill
        title={t("portal.sadhuSangaSmartPush.notificationsMode.title")}
        value={values.enabled}
        onChange={(enabled) => onChange({ enabled })}
        disabled={disabled}
      />
      <Text kind="caption" tone="secondary">
        {t("portal.sadhuSangaSmartPush.notificationsMode.hint")}
      </Text>
    </Card>
  );
}
