import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { ScrollView, StyleSheet, View } from "react-native";
import { getCategoryIcon, nameCategory } from "../categoryLook";
import { categories } from "../serviceRecords";

interface Props {
  value: string;
  onChange: (category: string) => void;
}

export function CategoryCircles({ value, onChange }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
      keyboardShouldPersistTaps="handled"
    >
      {["all", ...categories].map((category) => (
        <Circle
          key={category}
          category={category}
          isChosen={category === value}
          onPress={() => onChange(category)}
        />
      ))}
    </ScrollView>
  );
}

interface CircleProps {
  category: string;
  isChosen: boolean;
  onPress: () => void;
}

function Circle({ category, isChosen, onPress }: CircleProps) {
  const { t } = useTranslation();
  const { colors, inks, role, onAccent } = useTheme();
  const Icon = getCategoryIcon(category);
  const name = nameCategory(category, t);
  return (
    <Touchable role="radio" label={name} selected={isChosen} onPress={onPress} style={styles.item}>
      <View style={[styles.circle, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        {isChosen ? (
          <LinearGradient
            colors={[role.accent, role.accentStrong]}
            style={[StyleSheet.absoluteFill, styles.fill]}
          />
        ) : null}
        <Icon size={22} color={isChosen ? onAccent : colors.textSecondary} />
      </View>
      <Text
        kind="caption"
        align="center"
        lines={1}
        style={{ color: isChosen ? inks.warning : inks.secondary }}
      >
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Reaches to both edges of the screen.
  strip: { marginHorizontal: -16 },
  row: { paddingHorizontal: 12 },
  // Browsers would draw it over the icon.
  fill: { zIndex: -1 },
  item: { minWidth: 76, paddingHorizontal: 4, alignItems: "center", gap: 6 },
  circle: {
    width: 54,
    height: 54,
    borderRadius: 27,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
});
