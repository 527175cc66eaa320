/*
 * Lets the user look at the roles and pick one before the profile is filled in. The selection
 * lives in local state: a tap on a line recolours the screen and swaps the details below the list,
 * but saves nothing. The button hands the selected role and the context on to `RoleProfileForm`.
 * In the settings, moving to another role is held back while a waiting time runs.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { type PortalRole, resolvePortalRole } from "core/theme/roleThemes";
import { Button } from "core/ui/Button";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look, useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Check from "lucide-react-native/icons/check";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { AccountRoutes } from "../routes";
import { RoleBackdrop } from "./RoleBackdrop";
import { RoleHelpButton } from "./RoleHelpButton";
import { getRoleOption, ROLE_OPTIONS, type RoleOption, useRoleTexts, useServiceTitle } from "./roleOptions";

/** Choice of a role. The next screen asks for the profile and saves both. */
export default function RoleDetailScreen({
  role,
  context = "registration",
}: NonNullable<AccountRoutes["RoleDetail"]>) {
  const { t } = useTranslation();
  // The route gives only the initial value; if `role` changes while the screen is mounted, the
  // selection stays.
  const [selected, setSelected] = useState<PortalRole>(resolvePortalRole(role));
  const isSettings = context === "settings";
  // Compares with the resolved role, as the route may carry none. Tapping the initial role again
  // ends the change: the notice goes and the button works, even with days left.
  const isChange = isSettings && selected !== resolvePortalRole(role);
  const daysLeft = useDaysToNextRole();
  // During a registration `isChange` stays false, so neither the notice nor the lock applies
  // there.
  const next = (
    <>
      {isChange ? (
        <Text kind="label" tone="secondary" align="center">
          {daysLeft > 0 ? t("profile.roleCooldown", { days: daysLeft }) : t("profile.roleRule")}
        </Text>
      ) : null}
      <Button
        title={t(isSettings ? "roleDetail.ctaSettings" : "roleDetail.cta")}
        disabled={isChange && daysLeft > 0}
        onPress={() => open("RoleProfileForm", { role: selected, context })}
      />
    </>
  );
  // Follows the selection and not the role from the route, so that the backdrop, which reads the
  // theme inside this `Look`, changes with each newly chosen role.
  return (
    <Look value={{ mode: "roleGround", role: selected }}>
      <Screen
        header={<Header title={t("roleDetail.title")} onBack={() => goBackOr("Portal")} />}
        backdrop={<RoleBackdrop />}
        footer={next}
        scroll
      >
        <View role="radiogroup" aria-label={t("roleDetail.title")} style={styles.roles}>
          {ROLE_OPTIONS.map((option) => (
            <RoleLine
              key={option.id}
              option={option}
              selected={option.id === selected}
              onPress={() => setSelected(option.id)}
            />
          ))}
        </View>
        <Text kind="caption" tone="secondary" align="center">
          {t("roleDetail.subtitle")}
        </Text>
        <RoleDetails {...getRoleOption(selected)} />
      </Screen>
    </Look>
  );
}

/** Returns the days until the user can change the role again, or 0. */
function useDaysToNextRole(): number {
  const { user } = useUser();
  const minute = 60_000; // maximum delay of `useNow`
  // `useNow` may lag by up to a minute, which would make the wait look longer than it is, so that
  // minute is taken off. A date that can't be parsed gives NaN, which isn't greater than 0, so the
  // result is 0 and nothing is held back.
  const wait = Date.parse(user?.roleChangeCooldownUntil ?? "") - useNow() - minute;
  // A started day counts in full. With 25 hours left, 90,000,000 ms less the minute are
  // 89,940,000, or 1.04 days, which gives 2.
  return wait > 0 ? Math.ceil(wait / 86_400_000) : 0;
}

/**
 * A line keeps no state of its own. The screen compares ids and passes `selected` down, so two
 * lines can't be selected at once.
 */
interface LineProps {
  option: RoleOption;
  selected: boolean;
  onPress: () => void;
}

function RoleLine({ option: { id, icon: Icon, highlightColor }, selected, onPress }: LineProps) {
  const { title } = useRoleTexts()(id);
  // The two digits appended to the colour are its opacity in hex: 33 is 51 of 255, or 20%, and 80
  // is about half. This needs a `highlightColor` in the form #RRGGBB.
  const look = selected
    ? { backgroundColor: `${highlightColor}33`, borderColor: highlightColor }
    : { backgroundColor: "rgba(0, 0, 0, 0.28)", borderColor: `${highlightColor}80` };
  return (
    <Touchable role="radio" selected={selected} onPress={onPress} style={[styles.line, look]}>
      <View style={[styles.icon, { backgroundColor: `${highlightColor}66` }]}>
        <Icon size={18} color="#FFFFFF" />
      </View>
      <Text isBold={selected} lines={1} style={styles.name}>
        {title}
      </Text>
      {selected ? (
        <View style={[styles.check, { backgroundColor: highlightColor }]}>
          <Check size={14} color="#FFFFFF" strokeWidth={3} />
        </View>
      ) : null}
    </Touchable>
  );
}

/**
 * Takes the fields of an option as its props, so the caller spreads the option, and the help
 * button on the picture gets them the same way.
 */
function RoleDetails(option: RoleOption) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const titleOf = useServiceTitle();
  const { id, image, icon: Icon, highlightColor, servicesHint } = option;
  const { title, subtitle, description } = useRoleTexts()(id);
  return (
    <View style={[styles.card, { borderColor: colors.border }]}>
      <View style={[styles.stripe, { backgroundColor: highlightColor }]} />
      <View>
        <Image source={image} style={styles.picture} alt="" />
        <RoleHelpButton {...option} />
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text kind="heading">{title}</Text>
          <Icon size={18} color={inks.accent} />
        </View>
        <Text kind="label" tone="accent">
          {subtitle}
        </Text>
        <Text tone="secondary">{description}</Text>
        <Text kind="label" style={styles.services}>
          {t("roleDetail.availableServices")}:
        </Text>
        <View style={styles.tags}>
          {servicesHint.map((name) => (
            <Text
              key={name}
              kind="caption"
              tone="accent"
              style={[styles.tag, { borderColor: highlightColor, backgroundColor: `${highlightColor}22` }]}
            >
              {titleOf(name)}
            </Text>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The card hides its overflow to clip the stripe and the picture, which reach its edges, to the
 * round corners.
 */
const styles = StyleSheet.create({
  roles: { gap: 8 },
  line: {
    minHeight: 52,
    borderRadius: 16,
    borderWidth: 1.5,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
  },
  icon: { width: 32, height: 32, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  name: { flex: 1 },
  check: { width: 22, height: 22, borderRadius: 11, alignItems: "center", justifyContent: "center" },
  card: {
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
    overflow: "hidden",
    backgroundColor: "rgba(0, 0, 0, 0.28)",
  },
  stripe: { height: 4 },
  picture: { width: "100%", aspectRatio: 16 / 9 },
  texts: { padding: 16, gap: 6 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  services: { marginTop: 6 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  tag: { borderWidth: 1, borderRadius: 12, paddingHorizontal: 10, paddingVertical: 3, overflow: "hidden" },
});
