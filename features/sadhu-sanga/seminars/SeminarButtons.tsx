/*
 * Draws a button that leads to booking and, for seminars on site, one for directions before it.
 * The first only opens the service's details with its id; nothing is booked here. Directions are
 * left to `showSeminarRoute`, and `void` marks that its result isn't awaited.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { useTheme } from "core/ui/useTheme";
import { showSeminarRoute } from "features/channels";
import type { BookableService } from "features/services";
import Navigation from "lucide-react-native/icons/navigation";
import { StyleSheet } from "react-native";
import { isOffline } from "./useSeminars";

/** Buttons to book a seminar and, for those on site, to get directions. */
export function SeminarButtons({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <ButtonRow>
      {isOffline(service) ? (
        <Button
          kind="secondary"
          icon={Navigation}
          title={t("portal.sadhuSangaHub.seminars.route")}
          onPress={() => void showSeminarRoute(service)}
          style={styles.button}
        />
      ) : null}
      <Button
        kind="secondary"
        title={t("portal.sadhuSangaHub.seminars.book")}
        onPress={() => open("ServiceDetail", { serviceId: service.id })}
        style={[styles.button, { backgroundColor: colors.accentSoft, borderColor: colors.accent }]}
      />
    </ButtonRow>
  );
}

/**
 * Shared by both buttons, so they match in height and corners. The booking button adds its accent
 * colours after these.
 */
const styles = StyleSheet.create({ button: { minHeight: 44, paddingVertical: 6, borderRadius: 14 } });
