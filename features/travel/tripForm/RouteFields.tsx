/*
 * Edits the places of a trip's route as a list of numbered cards. The stops live in the form's
 * `route` value, and every change, whether typing, adding or removing, hands a new array back to
 * the form. `FormRows` sits in between: it takes the whole list and gives each card its own row
 * with functions to change or remove it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { type FormRow, FormRows } from "core/ui/FormRows";
import { IconButton } from "core/ui/IconButton";
import { Section } from "core/ui/Section";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import { createStop, type Stop } from "./tripValues";

/** Limit of the server. */
const maxPoints = 50;

/** Places of the route. The last one can't be removed. */
export function RouteFields({ form }: { form: Form<{ route: Stop[] }> }) {
  const { t } = useTranslation();
  // Blank stops count towards the limit as well. With 49 stops one more can be added, and with 50
  // the chip is disabled.
  const { route } = form.values;
  // Passes on `route` alone, so this part needs to know nothing about the other fields of the
  // form.
  const change = (route: Stop[]) => form.change({ route });
  return (
    <Section
      title={t("travel.form.route")}
      end={
        <Chip
          icon={Plus}
          title={t("travel.form.addPoint")}
          disabled={route.length >= maxPoints}
          onPress={() => change([...route, createStop()])}
        />
      }
    >
      <FormRows rows={route} onChange={change}>
        {(row) => <StopCard {...row} />}
      </FormRows>
    </Section>
  );
}

/**
 * Edits one stop. `place` counts from 0, so the disc and the label of the remove button add 1.
 * `isOnly` hides that button, which keeps the route from becoming empty. Each field sends just its
 * own change, so typing a name doesn't touch the description.
 */
function StopCard({ row: { name, description }, place, isOnly, change, remove }: FormRow<Stop>) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={[styles.disc, { backgroundColor: colors.accent }]}>
          <Text kind="label" style={{ color: onAccent }}>
            {place + 1}
          </Text>
        </View>
        <View style={styles.fill}>
          <Field
            value={name}
            onChange={(name) => change({ name })}
            placeholder={t("travel.form.pointName")}
            maxLength={200}
          />
        </View>
        {isOnly ? null : (
          <IconButton
            icon={Trash2}
            label={t("travel.form.removePoint", { number: place + 1 })}
            onPress={remove}
          />
        )}
      </View>
      <Field
        value={description}
        onChange={(description) => change({ description })}
        placeholder={t("travel.form.pointDescription")}
        multiline
        isLow
        maxLength={2000}
      />
    </Card>
  );
}

/**
 * The radius of the disc is half its size, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 10 },
  top: { flexDirection: "row", alignItems: "center", gap: 10 },
  disc: { width: 30, height: 30, borderRadius: 15, alignItems: "center", justifyContent: "center" },
  fill: { flex: 1 },
});
