/*
 * Lets the reader choose which parts of a verse are shown, the font and the theme. The settings
 * take two paths: `display` belongs to ReaderScreen and is replaced through `onChange`, while size
 * and weight are read from and written to stored values here. Both kinds of change affect the
 * verses behind the sheet.
 */
import { useTranslation } from "core/language/useTranslation";
import { useStoredValue } from "core/query/useStoredValue";
import { Section } from "core/ui/Section";
import { Sheet } from "core/ui/Sheet";
import { Stepper } from "core/ui/Stepper";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { changeSize, readerFontBold, readerFontSize, toOfferedSize } from "./readerFont";
import { type ReaderDisplaySettings, type ReaderTheme, readerThemes } from "./readerThemes";

interface Props {
  display: ReaderDisplaySettings;
  /**
   * Expects the complete settings, since the screen replaces its state with them. That is why each
   * call spreads `display` first; without it the other settings would be lost.
   */
  onChange: (display: ReaderDisplaySettings) => void;
  onClose: () => void;
}

/** Reader settings. Font size and weight apply to all reading screens on this device. */
export function ReaderSettingsSheet({ display, onChange, onClose }: Props) {
  const { t } = useTranslation();
  // `size` is undefined until a value is available, hence the default. The stepper shows the size
  // passed through `toOfferedSize`, but a step is worked out from the stored value that the
  // updater receives, so quick presses do not build on an outdated render.
  const [size = readerFontSize.initial, changeFontSize] = useStoredValue(readerFontSize);
  const [isBold = false, changeBold] = useStoredValue(readerFontBold);
  const { theme } = display;
  // `as const` keeps the names as literal types. This lets the compiler check that `display[part]`
  // is an existing setting; as plain strings they could not be used as keys of `display`.
  const parts = [
    ["showSanskrit", t("reader.show_sanskrit")],
    ["showTranslit", t("reader.show_translit")],
    ["showTranslation", t("reader.show_translation")],
    ["showPurport", t("reader.show_purport")],
  ] as const;
  return (
    <Sheet title={t("reader.settings")} onClose={onClose}>
      <Group>
        {parts.map(([part, title]) => (
          <SwitchRow
            key={part}
            title={title}
            value={display[part]}
            onChange={(value) => onChange({ ...display, [part]: value })}
          />
        ))}
      </Group>
      <Stepper
        label={t("reader.font_size")}
        value={toOfferedSize(size)}
        signs={["A−", "A+"]}
        onStep={(direction) => void changeFontSize((now) => changeSize(now, direction))}
      />
      <Group>
        <SwitchRow
          title={t("reader.font_bold")}
          value={isBold}
          onChange={(value) => void changeBold(() => value)}
        />
        <SwitchRow
          title={t("reader.font_serif")}
          value={display.isSerif}
          onChange={(isSerif) => onChange({ ...display, isSerif })}
        />
      </Group>
      <Section title={t("reader.theme")}>
        <View role="radiogroup" style={styles.themes}>
          {readerThemes.map((one) => (
            <ThemeButton
              key={one}
              theme={one}
              isChosen={one === theme}
              onPress={() => onChange({ ...display, theme: one })}
            />
          ))}
        </View>
      </Section>
    </Sheet>
  );
}

function Group({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.group, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {children}
    </View>
  );
}

/**
 * Fixed colours, because each button previews its own theme, whichever one is active. The Record
 * type makes the compiler demand an entry here for every new ReaderTheme.
 */
const buttons: Record<ReaderTheme, [ground: string, ink: string]> = {
  paper: ["#FFF8E1", "#333333"],
  sepia: ["#F4ECD8", "#333333"],
  ancient: ["#F1E5AC", "#333333"],
  dark: ["#1A1A1A", "#FFFFFF"],
};

interface ThemeButtonProps {
  theme: ReaderTheme;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The chosen theme is marked by the border alone, in colour and width, so that the preview colours
 * stay the same.
 */
function ThemeButton({ theme, isChosen, onPress }: ThemeButtonProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const [backgroundColor, color] = buttons[theme];
  const borderColor = isChosen ? colors.accent : colors.border;
  return (
    <Touchable
      role="radio"
      selected={isChosen}
      onPress={onPress}
      style={[styles.theme, { backgroundColor, borderColor, borderWidth: isChosen ? 2 : 1 }]}
    >
      <Text kind="strong" align="center" style={{ color }}>
        {t(`reader.theme_${theme}`)}
      </Text>
    </Touchable>
  );
}

/**
 * A basis of 45% puts two themes in a row: two take 90% plus the gap of 10, a third would need
 * 135% and wraps. `flexGrow` then fills the rest of the row.
 */
const styles = StyleSheet.create({
  group: { borderRadius: 18, borderWidth: 1, paddingHorizontal: 16 },
  themes: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  theme: { flexBasis: "45%", flexGrow: 1, minHeight: 52, borderRadius: 14, justifyContent: "center" },
});
