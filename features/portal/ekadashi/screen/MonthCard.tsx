/*
 * Shows the month's title with its arrows, a button that switches the organisation, and the grid
 * of days with its legend. The card keeps no state of its own: presses go up through the
 * callbacks, and the new date, day or organisation returns as props. The month's loading state,
 * error and notice decide what appears between the organisation button and the line at the bottom.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { Failed } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import { StyleSheet, View } from "react-native";
import type { useCalendarMonth } from "../useCalendarMonth";
import { useOrganization } from "../useOrganization";
import { Legend } from "./Legend";
import { MonthGrid } from "./MonthGrid";

interface Props {
  date: Date;
  /**
   * Taken from the hook's return type, so the two stay in step without a second declaration.
   */
  month: ReturnType<typeof useCalendarMonth>;
  /** The selected day. */
  day?: string;
  organizationId: string;
  /**
   * 1 goes to the next month, -1 to the previous one.
   */
  onMove: (by: 1 | -1) => void;
  onSelectDay: (day: string) => void;
  onChooseOrganization: (id: string) => void;
}

export function MonthCard(props: Props) {
  const { date, month, day, organizationId, onMove, onSelectDay, onChooseOrganization } = props;
  const { t } = useTranslation();
  const { month: writeMonth } = useFormat();
  const names = usePlaceNames();
  const { colors } = useTheme();
  // Without a place from the server there is no sunrise line; the row at the bottom then stays
  // empty.
  const place = month.place && t("portal.ekadashiCalendar.sunriseOf", { place: names.whole(month.place) });
  // `organization` is what the button displays and `next` is what a press selects, so repeated
  // presses step through the choices.
  const { organization, next } = useOrganization(organizationId);
  // Shared by the organisation button and the notice, which sets both apart from the rest of the
  // card.
  const highlight = { backgroundColor: colors.accentSoft, borderColor: colors.accent };
  // An error takes the place of notice, legend and grid together, so an empty grid isn't read as a
  // month without fasts. The arrows and the organisation button stay outside that choice and
  // remain usable after a failure. If there is a notice as well, it becomes the title of the
  // error. The month's title is a polite live region, so a screen reader announces the new month
  // after an arrow is pressed. While loading, the bottom line shows that instead of the place.
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <IconButton
          filled
          icon={ChevronLeft}
          label={t("portal.ekadashiCalendar.previousMonth")}
          onPress={() => onMove(-1)}
        />
        <View aria-live="polite" style={styles.title}>
          <Text kind="title" isHeading lines={1} shrinks align="center">
            {writeMonth(date)}
          </Text>
        </View>
        <IconButton
          filled
          icon={ChevronRight}
          label={t("portal.ekadashiCalendar.nextMonth")}
          onPress={() => onMove(1)}
        />
      </View>
      <Touchable
        onPress={() => onChooseOrganization(next.id)}
        style={[styles.box, styles.organization, highlight]}
      >
        <View style={styles.fill}>
          <Text kind="caption" tone="secondary">
            {t("portal.ekadashiCalendar.organizationLabel")}
          </Text>
          <Text kind="strong">{organization.name}</Text>
        </View>
        <RefreshCw size={18} color={colors.textSecondary} />
      </Touchable>
      {month.error ? (
        <Failed
          title={month.noticeKey && t(month.noticeKey)}
          error={month.error}
          onRetry={() => void month.refetch()}
        />
      ) : (
        <>
          {month.noticeKey ? (
            <View style={[styles.box, highlight]}>
              <Text kind="label">{t(month.noticeKey)}</Text>
            </View>
          ) : null}
          <Legend />
          <MonthGrid date={date} events={month.events} selected={day} onSelect={onSelectDay} />
        </>
      )}
      <Text kind="caption" tone="secondary" lines={1} align="center" style={styles.loading}>
        {month.isLoading ? t("common.loading") : place}
      </Text>
    </Card>
  );
}

/**
 * `flex: 1` on the title takes the width left between the arrows, which keeps them at the edges
 * whatever the month's name.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 12, paddingBottom: 4, gap: 12, borderRadius: 24 },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flex: 1 },
  box: { borderWidth: 1, borderRadius: 16, paddingHorizontal: 14, paddingVertical: 9 },
  organization: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  // Takes up its space even when empty, so that the layout doesn't jump once a month has loaded.
  loading: { minHeight: 18 },
});
