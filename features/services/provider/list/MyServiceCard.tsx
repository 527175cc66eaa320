import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { shades } from "core/theme/shades";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";
import { DotBadge } from "../../bookings/StatusBadge";
import { getCategoryIcon, nameCategory } from "../../categoryLook";
import { type BookableService, isSeminar } from "../../serviceRecords";
import { ServiceActions } from "./ServiceActions";

/** One of the user's own services, with its actions. */
export function MyServiceCard({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { id: serviceId, title, category } = service;
  const Icon = getCategoryIcon(category);
  return (
    <Card name={title} style={styles.card}>
      <Cover service={service} />
      <View style={styles.content}>
        <View>
          <Text kind="heading" isHeading={false} lines={2}>
            {title}
          </Text>
          <View style={styles.line}>
            <Icon size={15} color={colors.accent} />
            <Text kind="label" tone="secondary" lines={1}>
              {nameCategory(category, t)}
            </Text>
          </View>
        </View>
        <Figures service={service} />
        <ServiceActions service={service} />
        {isSeminar(service) ? null : <ScheduleLink serviceId={serviceId} />}
      </View>
    </Card>
  );
}

function ScheduleLink({ serviceId }: { serviceId: number }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      label={t("portal.myServices.schedule")}
      onPress={() => open("ServiceSchedule", { serviceId })}
      style={[styles.schedule, { borderColor: colors.border }]}
    >
      <CalendarDays size={18} color={colors.accent} />
      <Text kind="label" tone="accent" style={styles.grow}>
        {t("portal.myServices.schedule")}
      </Text>
      <ChevronRight size={18} color={colors.textSecondary} />
    </Touchable>
  );
}

const states = {
  draft: "rgb(158,158,158)",
  active: "rgb(76,175,80)",
  paused: "rgb(255,165,0)",
  archived: "rgb(97,97,97)",
};

function Cover({ service: { coverImageUrl, category, status } }: { service: BookableService }) {
  const { t } = useTranslation();
  const { role } = useTheme();
  const url = getMediaUrl(coverImageUrl);
  const Icon = getCategoryIcon(category);
  const [, second, third] = role.gradient;
  const state = status in states ? (status as keyof typeof states) : "draft";
  return (
    <View style={styles.cover}>
      {url ? (
        <FillingPicture address={url} />
      ) : (
        <LinearGradient colors={[second, third]} style={[StyleSheet.absoluteFill, styles.sign]}>
          <Icon size={54} strokeWidth={1.3} color={role.accent} />
        </LinearGradient>
      )}
      <DotBadge color={states[state]} title={t(`portal.myServices.status.${state}`)} ground={shades.words} />
    </View>
  );
}

function Figures({ service: { bookingsCount, viewsCount, rating } }: { service: BookableService }) {
  const { t } = useTranslation();
  const format = useFormat();
  return (
    <View style={styles.figures}>
      <Figure
        value={format.number(bookingsCount)}
        label={t("portal.myServices.stats.bookings", { count: bookingsCount })}
      />
      <Figure
        value={format.number(viewsCount)}
        label={t("portal.myServices.stats.views", { count: viewsCount })}
      />
      {rating > 0 ? (
        <View style={styles.line}>
          <RatingStar size={16} />
          <Text kind="strong">{format.decimal(rating)}</Text>
        </View>
      ) : null}
    </View>
  );
}

const Figure = ({ value, label }: { value: string; label: string }) => (
  <View>
    <Text kind="strong">{value}</Text>
    <Text kind="caption" tone="secondary">
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 0, overflow: "hidden" },
  cover: { height: 140, padding: 12, alignItems: "flex-start" },
  sign: { alignItems: "center", justifyContent: "center" },
  content: { padding: 16, paddingBottom: 8, gap: 14 },
  schedule: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    paddingTop: 8,
  },
  grow: { flex: 1 },
  line: { flexDirection: "row", alignItems: "center", gap: 6, marginTop: 3 },
  figures: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 28 },
});
