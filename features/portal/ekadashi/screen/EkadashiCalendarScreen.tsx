/*
 * Entry point of the calendar, which shows either the calendar or a locked notice, depending on
 * the user's role.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Lock from "lucide-react-native/icons/lock";
import { canAccessZovadCalendarRole } from "../../layout/access";
import { Calendar } from "./Calendar";

export default function EkadashiCalendarScreen() {
  const { t } = useTranslation();
  const { user } = useUser();
  // Checked before `Calendar` is mounted, so a refused user doesn't set off its hooks and their
  // requests.
  if (canAccessZovadCalendarRole(user?.role, user)) return <Calendar />;
  return (
    <Screen title={t("portal.ekadashiCalendar.title")}>
      <Empty icon={Lock} title={t("portal.ekadashiCalendar.onlyForDevotees")} />
    </Screen>
  );
}
