/*
 * Displays the roles as picture cards and reports a tap to the caller, which owns the selection. A
 * tap alone changes nothing here; the highlight moves once a new `selectedRole` comes in. The
 * cards take their fixed data from `ROLE_OPTIONS` and their texts from the translations.
 */
import { useTranslation } from "core/language/useTranslation";
import type { PortalRole } from "core/theme/roleThemes";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOn, useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { RoleHelpButton } from "./RoleHelpButton";
import { ROLE_OPTIONS, type RoleOption, useRoleTexts } from "./roleOptions";

interface Props {
  /**
   * Compared with the ids as it is, without being resolved first, so a string that matches no role
   * leaves all cards unselected.
   */
  selectedRole: string;
  onSelectRole: (role: PortalRole) => void;
}

/** The four roles as cards, two in a row. */
export function RoleSelectionSection({ selectedRole, onSelectRole }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <View>
        <Text kind="heading">{t("settings.roleInPortal")}</Text>
        <Text kind="caption" tone="secondary">
          {t("roleDetail.subtitle")}
        </Text>
      </View>
      <View role="radiogroup" aria-label={t("settings.roleInPortal")} style={styles.cards}>
        {ROLE_OPTIONS.map((option) => (
          <RoleCard
            key={option.id}
            option={option}
            selected={option.id === selectedRole}
            onPress={() => onSelectRole(option.id)}
          />
        ))}
      </View>
    </View>
  );
}

interface CardProps {
  option: RoleOption;
  selected: boolean;
  onPress: () => void;
}

function RoleCard({ option, selected, onPress }: CardProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { id, image, icon: Icon, highlightColor } = option;
  const { title, subtitle, description } = useRoleTexts()(id);
  // The border has the same width in both states and only changes its colour, so it doesn't shift
  // the content when a card is selected. The glow appends 80 to the hex colour, which is about
  // half opacity.
  const look = {
    backgroundColor: colors.surfaceElevated,
    borderColor: selected ? highlightColor : colors.border,
    boxShadow: selected ? `0 0 14px ${highlightColor}80` : undefined,
  };
  // The help button is a sibling of the `Touchable` and not its child, so that a tap on it doesn't
  // choose the role as well. It comes last to lie above the picture.
  return (
    <View testID={`role-card-${id}`} style={styles.place}>
      <Touchable role="radio" selected={selected} onPress={onPress} style={[styles.card, look]}>
        <View style={[styles.stripe, { backgroundColor: highlightColor }]} />
        <Image source={image} style={styles.picture} alt="" />
        <View style={styles.texts}>
          <View style={styles.title}>
            <Text kind="strong" tone={selected ? "accent" : "primary"} style={styles.name}>
              {title}
            </Text>
            <View style={[styles.badge, { backgroundColor: `${highlightColor}33` }]}>
              <Icon size={14} color={highlightColor} />
            </View>
          </View>
          <Text kind="caption" tone="secondary">
            {subtitle}
          </Text>
          <Text kind="caption" tone="secondary">
            {description}
          </Text>
          {selected ? (
            <Text
              kind="caption"
              lines={1}
              style={[styles.active, { backgroundColor: highlightColor, color: inkOn(highlightColor) }]}
            >
              {t("roleDetail.activeRole")}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <RoleHelpButton {...option} />
    </View>
  );
}

/**
 * Two cards share a row because three times 45% wouldn't fit. In a row 360 wide, two cards of 162
 * and the gap of 12 take 336, and growing splits the other 24, so each gets 174. A card alone in
 * the last row would stretch over its full width. `flex: 1` on the card lets it fill its place, so
 * neighbours end up equally high.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
  place: { flexBasis: "45%", flexGrow: 1 },
  card: { flex: 1, borderRadius: 18, borderWidth: 1.5, overflow: "hidden" },
  stripe: { height: 4 },
  picture: { width: "100%", aspectRatio: 4 / 3 },
  texts: { padding: 10, gap: 4 },
  title: { flexDirection: "row", alignItems: "center", gap: 6 },
  name: { flexShrink: 1 },
  badge: { width: 24, height: 24, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  active: {
    alignSelf: "flex-start",
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: "hidden",
    fontWeight: "700",
  },
});
