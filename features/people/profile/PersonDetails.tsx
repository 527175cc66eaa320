/*
 * Lays out a person's profile: a card with the avatar, the names and the organiser badge, then a
 * column of four facts. The facts are shown for everyone, since a missing city, country or email
 * becomes an empty string and InfoItem puts a dash in place of an empty value.
 */
import type { Contact } from "core/directory/contact";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import {
  resolveUserDisplayInitial,
  resolveUserDisplayName,
  resolveUserNicknameLabel,
} from "core/people/displayNames";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { OrganizerBadge } from "features/travel";
import AtSign from "lucide-react-native/icons/at-sign";
import Mail from "lucide-react-native/icons/mail";
import MapPin from "lucide-react-native/icons/map-pin";
import Shield from "lucide-react-native/icons/shield";
import { StyleSheet, View } from "react-native";
import { InfoItem } from "./InfoItem";

export function PersonDetails({ person }: { person: Contact }) {
  // An identity is looked up with find, so that a stored value without a translation can be shown
  // as it is. Only a missing or empty identity gets the general text.
  const { t, find } = useTranslation();
  const names = usePlaceNames();
  const { colors, brand } = useTheme();
  const { ID, avatarUrl, identity, city = "", country = "", email = "" } = person;
  // Name and initial share this fallback, so they agree for a person without a name.
  const fallback = { fallbackLabel: t("contacts.userFallback") };
  const name = resolveUserDisplayName(person, fallback);
  // Trimming makes names that differ only in outer spaces count as equal. The second name appears
  // in brackets only if both exist and differ; with one of them missing or blank, the title stands
  // alone.
  const [spiritual, karmic] = [person.spiritualName?.trim(), person.karmicName?.trim()];
  return (
    <>
      <View
        style={[
          styles.card,
          brand.shadows.medium,
          { backgroundColor: colors.surface, borderColor: colors.border },
        ]}
      >
        <View style={[styles.rim, brand.shadows.soft]}>
          <Avatar
            name={name}
            url={avatarUrl}
            initials={resolveUserDisplayInitial(person, fallback)}
            ground="#404040"
            size={120}
          />
        </View>
        <View style={styles.names}>
          <Text kind="title" align="center">
            {name}
          </Text>
          {spiritual && karmic && spiritual !== karmic ? (
            <Text tone="secondary" align="center">
              ({karmic})
            </Text>
          ) : null}
        </View>
        <OrganizerBadge userId={ID} variant="full" />
      </View>
      <View style={styles.items}>
        <InfoItem
          icon={Shield}
          label={t("contacts.identity")}
          value={identity ? (find(`profile.options.${identity}`) ?? identity) : t("common.devotee")}
        />
        <InfoItem icon={MapPin} label={t("contacts.location")} value={names.place({ city, country })} />
        <InfoItem icon={AtSign} label={t("contacts.nickname")} value={resolveUserNicknameLabel(person)} />
        <InfoItem icon={Mail} label={t("contacts.email")} value={email} />
      </View>
    </>
  );
}

/**
 * The rim fits the avatar of 120: with a border of 4 on both sides it measures 128, and half of
 * that is the radius of 64.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderRadius: 28,
    borderWidth: StyleSheet.hairlineWidth,
  },
  rim: { borderRadius: 64, borderWidth: 4, borderColor: "#FFFFFF" },
  names: { alignSelf: "stretch" },
  items: { gap: 8 },
});
