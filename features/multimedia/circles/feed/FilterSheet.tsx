/*
 * Shows the form for status, city, tradition and category in a sheet. It keeps no state: the
 * values come from `filter`, and each tap or keystroke goes straight back through `onChange` as a
 * partial change. The tradition field depends on `rule`, in the same way as in `writeQuery`, so
 * the form shows the tradition that is really sent.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Chip } from "core/ui/Chip";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { circleStatuses } from "../circleRecords";
import type { TraditionRule } from "../traditionRule";
import { type FeedFilter, plainFilter } from "./feedFilter";

interface Props {
  filter: FeedFilter;
  rule: TraditionRule;
  /** Called at each change, without a press on "Apply". */
  onChange: (changes: Partial<FeedFilter>) => void;
  /**
   * Receives no values, because the filter already holds them when the button is pressed.
   */
  onApply: () => void;
  /**
   * Closing doesn't undo the changes made so far.
   */
  onClose: () => void;
}

export function FilterSheet({ filter, rule, onChange, onApply, onClose }: Props) {
  const { t } = useTranslation();
  // "Reset" sends `plainFilter`, which has no scope or roles, so the selections made in the feed's
  // header survive it.
  return (
    <Sheet
      title={t("videoCircles.filtersTitle")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("videoCircles.reset")} onPress={() => onChange(plainFilter)} />
          <Button title={t("videoCircles.apply")} onPress={onApply} />
        </ButtonRow>
      }
    >
      <View role="radiogroup" aria-label={t("videoCircles.filtersTitle")} style={styles.statuses}>
        {circleStatuses.map((status) => (
          <Chip
            key={status}
            role="radio"
            solid
            title={t(`videoCircles.statuses.${status}`)}
            selected={status === filter.status}
            onPress={() => onChange({ status })}
          />
        ))}
      </View>
      <Field
        value={filter.city}
        placeholder={t("registration.city")}
        onChange={(city) => onChange({ city })}
        isClearable
      />
      <Field
        value={rule.isFree ? filter.tradition : rule.own}
        placeholder={t("dating.madh")}
        onChange={(tradition) => onChange({ tradition })}
        disabled={!rule.isFree}
        isClearable={rule.isFree}
      />
      {rule.isFree || rule.own ? null : (
        <Text kind="label" tone="warning">
          {t("videoCircles.profileMathaRequired")}
        </Text>
      )}
      <Field
        value={filter.category}
        placeholder={t("ads.create.category")}
        onChange={(category) => onChange({ category })}
        isClearable
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ statuses: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
