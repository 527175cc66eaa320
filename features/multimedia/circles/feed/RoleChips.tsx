/*
 * Shows a row of chips, in a fixed order, with which the user picks the authors' roles. The parent
 * owns the selection: a press computes a new list with `toggleRoleScope` and hands it to
 * `onChange`, and the chips change once it comes back as `roles`. A press on the only selected
 * chip returns the same list, so it stays selected.
 */
import { useTranslation } from "core/language/useTranslation";
import type { PortalRole } from "core/theme/roleThemes";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { useRef } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { toggleRoleScope } from "./feedFilter";

/** Colour of each role, with a darker variant for text. */
const looks = {
  user: { color: "#3B82F6", ink: "#1D4ED8" },
  in_goodness: { color: "#22C55E", ink: "#166534" },
  yogi: { color: "#F59E0B", ink: "#92400E" },
  devotee: { color: "#EF4444", ink: "#B91C1C" },
} as const satisfies Record<PortalRole, object>;

interface Props {
  roles: PortalRole[];
  /**
   * Called with the complete new selection, not just the role that was pressed.
   */
  onChange: (roles: PortalRole[]) => void;
}

/** Filter by the authors' roles. */
export function RoleChips({ roles, onChange }: Props) {
  const row = useRef<ScrollView>(null);
  return (
    <SideBySide
      gap={8}
      scroller={row}
      // For devotees the last chip is selected, which would be out of view.
      onContentSizeChange={() => roles.includes("devotee") && row.current?.scrollToEnd({ animated: false })}
    >
      {(["user", "in_goodness", "yogi", "devotee"] as const).map((role) => (
        <RoleChip
          key={role}
          role={role}
          isChosen={roles.includes(role)}
          onPress={() => onChange(toggleRoleScope(roles, role))}
        />
      ))}
    </SideBySide>
  );
}

interface ChipProps {
  role: PortalRole;
  isChosen: boolean;
  onPress: () => void;
}

function RoleChip({ role, isChosen, onPress }: ChipProps) {
  const { t } = useTranslation();
  const { colors, dark } = useTheme();
  // The `satisfies` clause of `looks` makes the compiler demand an entry for each role, so this
  // lookup needs no fallback.
  const { color, ink } = looks[role];
  const title = t(`portal.roles.${role}`);
  // The suffix `26` is a hexadecimal alpha of 38 out of 255, about 15%, so a chosen chip gets a
  // light tint of its colour. It works only with six-digit colours.
  return (
    <Touchable
      role="checkbox"
      selected={isChosen}
      onPress={onPress}
      style={[
        styles.chip,
        isChosen
          ? { borderColor: color, backgroundColor: `${color}26` }
          : { borderColor: colors.border, backgroundColor: colors.surface },
      ]}
    >
      <View style={[styles.dot, { backgroundColor: color, opacity: isChosen ? 1 : 0.4 }]} />
      <Text
        kind="label"
        tone={isChosen ? "primary" : "secondary"}
        style={isChosen && { color: dark ? "#FFFFFF" : ink }}
      >
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * The border is equally wide in both states, so a chip keeps its size when it is pressed.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 22,
    borderWidth: 1,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
