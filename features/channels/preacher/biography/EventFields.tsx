/*
 * Edits a preacher's life events as one part of a larger form. The array in form.values is the
 * single source, and edits go back through form.change instead of being held here. FormRows hands
 * each event to Milestone with its place and callbacks, while the parent adds what needs the whole
 * list: moving an event and knowing the last place.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { DateField } from "core/ui/DateField";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { type FormRow, FormRows } from "core/ui/FormRows";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import ArrowUp from "lucide-react-native/icons/arrow-up";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import { movePlace } from "../../movePlace";
import { type BioEvent, createEvent, earliestDay } from "./bioValues";

/** Life events, in the order in which the profile shows them. */
export function EventFields({ form }: { form: Form<{ events: BioEvent[] }> }) {
  const { t } = useTranslation();
  const { events } = form.values;
  // Sends just the events, which is why this component can ask for such a narrow form type and
  // leave the other values alone. Adding spreads the old array into a new one, so the current form
  // value isn't changed in place.
  const change = (events: BioEvent[]) => form.change({ events });
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text kind="heading" style={styles.fill}>
          {t("portal.channelPreacherBioManage.events.title")}
        </Text>
        <Chip
          selected
          icon={Plus}
          title={t("common.add")}
          onPress={() => change([...events, createEvent()])}
        />
      </View>
      {events.length === 0 ? (
        <Text tone="secondary">{t("portal.channelPreacherBioManage.events.empty")}</Text>
      ) : null}
      <FormRows rows={events} onChange={change}>
        {(row) => (
          <Milestone
            {...row}
            isLast={row.place === events.length - 1}
            onMove={(step) => change(movePlace(events, row.place, step))}
          />
        )}
      </FormRows>
    </Card>
  );
}

interface MilestoneProps extends FormRow<BioEvent> {
  /**
   * Turns off the down arrow. Of three events, the one at place 2 is last, since places count from
   * 0.
   */
  isLast: boolean;
  /**
   * A step of -1 moves the event up, 1 moves it down. The arrows are disabled at the two ends, so
   * no step leads out of the list.
   */
  onMove: (step: 1 | -1) => void;
}

/**
 * Draws one event without state of its own. A field reports a partial change, such as { title },
 * so it needn't know the event's other properties.
 */
function Milestone({ row: event, place, isLast, change, onMove, remove }: MilestoneProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Places start at 0 but people count from 1, so place 0 gets index 1. The text is both the
  // heading and the group's accessible name. It follows the place, so an event is renumbered when
  // it moves.
  const name = t("portal.channelPreacherBioManage.events.eventIndex", { index: place + 1 });
  return (
    <View role="group" aria-label={name} style={[styles.event, { borderColor: colors.border }]}>
      <View style={styles.line}>
        <Text kind="strong" style={styles.fill}>
          {name}
        </Text>
        <IconButton
          icon={ArrowUp}
          label={t("portal.channelRoadmapManage.moveUp")}
          size={20}
          disabled={place === 0}
          onPress={() => onMove(-1)}
        />
        <IconButton
          icon={ArrowDown}
          label={t("portal.channelRoadmapManage.moveDown")}
          size={20}
          disabled={isLast}
          onPress={() => onMove(1)}
        />
        <IconButton icon={Trash2} label={t("common.delete")} size={20} color="#D24B4B" onPress={remove} />
      </View>
      <Field
        placeholder={t("portal.channelPreacherBioManage.placeholders.eventTitle")}
        value={event.title}
        onChange={(title) => change({ title })}
      />
      <DateField
        label={t("portal.channelPreacherBioManage.placeholders.eventDate")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.selectDate")}
        earliest={earliestDay}
        value={event.eventDate}
        onChange={(eventDate) => change({ eventDate })}
      />
      <Field
        placeholder={t("portal.channelPreacherBioManage.placeholders.description")}
        value={event.description}
        multiline
        isLow
        onChange={(description) => change({ description })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  line: { flexDirection: "row", alignItems: "center" },
  fill: { flex: 1 },
  event: { paddingTop: 8, gap: 10, borderTopWidth: StyleSheet.hairlineWidth },
});
