/*
 * Holds the shown month and the mode, and passes the date to one of two views. ZovadMonth loads
 * events and places the mode chips in its own row. The plain SmallMonth gets no events, so its
 * days can't be pressed. Both views use the same date, so changing the mode keeps the month.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Text } from "core/ui/Text";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { canAccessZovadCalendarRole } from "../../layout/access";
import { WidgetBox } from "../../widgets/frame/WidgetBox";
import { useWidgetLook } from "../../widgets/frame/widgetLook";
import { moveMonth } from "../monthGrid";
import { SmallMonth } from "./SmallMonth";
import { SmallArrow, SmallChip } from "./smallControls";
import { ZovadMonth } from "./ZovadMonth";

/** Small month calendar. Users with access to the Zovad calendar also see its fasts and commemorations. */
export function CalendarWidget() {
  const { t } = useTranslation();
  const { month } = useFormat();
  const { user } = useUser();
  const { ink, textShadow } = useWidgetLook();
  const isZovadOffered = canAccessZovadCalendarRole(user?.role, user);
  // Access is only considered for the initial mode at the first render. If it is granted later,
  // the second chip appears, but the mode stays "gregorian" until that chip is pressed.
  const [mode, setMode] = useState<"gregorian" | "ekadashi">(isZovadOffered ? "ekadashi" : "gregorian");
  // The initialiser runs once, so the widget stays on its month until an arrow is pressed.
  const [date, setDate] = useState(() => new Date());

  // Built before the branch because both views show the same chips. Without access, only
  // "gregorian" is left.
  const modes = (isZovadOffered ? (["gregorian", "ekadashi"] as const) : (["gregorian"] as const)).map(
    (name) => (
      <SmallChip
        key={name}
        title={t(`portal.widgets.calendar.modes.${name}`)}
        kind={name === mode ? "chosenMode" : "mode"}
        onPress={() => setMode(name)}
      />
    ),
  );
  // ZovadMonth starts its reads when it mounts, so it is rendered only with access and in its own
  // mode. In the plain view the weeks share a height of 95: five weeks get 19 each, six about
  // 15.8.
  return (
    <WidgetBox size="2x2" style={styles.widget}>
      <View style={styles.top}>
        <SmallArrow
          icon={ChevronLeft}
          label={t("portal.ekadashiCalendar.previousMonth")}
          onPress={() => setDate(moveMonth(date, -1))}
        />
        <Text kind="strong" lines={1} align="center" style={[styles.title, { color: ink }, textShadow]}>
          {month(date)}
        </Text>
        <SmallArrow
          icon={ChevronRight}
          label={t("portal.ekadashiCalendar.nextMonth")}
          onPress={() => setDate(moveMonth(date, 1))}
        />
      </View>
      {isZovadOffered && mode === "ekadashi" ? (
        <ZovadMonth date={date} modes={modes} />
      ) : (
        <>
          <View style={styles.modes}>{modes}</View>
          <SmallMonth date={date} height={95} />
        </>
      )}
    </WidgetBox>
  );
}

const styles = StyleSheet.create({
  widget: { padding: 8, gap: 3 },
  top: { height: 18, flexDirection: "row", alignItems: "center" },
  title: { flex: 1, fontSize: 12.5, lineHeight: 18 },
  modes: { flexDirection: "row", gap: 4 },
});
