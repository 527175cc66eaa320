/*
 * Shows the live camera behind a frame, an instruction and a button for finding a cafe by hand.
 * The parent controls the scanning: `isRunning` mounts or removes the camera, `isHeld` changes the
 * frame, and codes go straight up through `onCode`. The lamp is the only state kept here, shared
 * between the header's button and the camera.
 */
import { captureFocus } from "core/captureFocus";
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { shades } from "core/theme/shades";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import QrCode from "lucide-react-native/icons/qr-code";
import Search from "lucide-react-native/icons/search";
import X from "lucide-react-native/icons/x";
import Zap from "lucide-react-native/icons/zap";
import ZapOff from "lucide-react-native/icons/zap-off";
import { CodeScanner } from "platform/CodeScanner";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ScanFrame } from "./ScanFrame";

interface Props {
  isRunning: boolean;
  isHeld: boolean;
  onCode: (text: string) => void;
  onFindCafe: () => void;
}

export function ScannerView({ isRunning, isHeld, onCode, onFindCafe }: Props) {
  const { t } = useTranslation();
  // Kept outside the camera, which is unmounted during pauses, so a lamp that was switched on is
  // requested again when scanning resumes.
  const [isLit, setLit] = useState(false);
  // The effect returns the result of `take()`, which React calls as the cleanup when `isRunning`
  // changes or the view unmounts. Dropping that return value would leave the focus taken.
  useEffect(() => (isRunning ? captureFocus.take() : undefined), [isRunning]);
  // Removing `CodeScanner` stops the scanning, and the dark ground then fills the backdrop. The
  // veil comes after the camera in order to dim it and keep the texts legible.
  const picture = (
    <View style={[StyleSheet.absoluteFill, styles.dark]}>
      {isRunning ? <CodeScanner style={styles.camera} onCode={onCode} isLit={isLit} /> : null}
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
    </View>
  );
  return (
    <Screen backdrop={picture} header={<ScannerHeader isLit={isLit} onLight={() => setLit(!isLit)} />}>
      <View style={styles.content}>
        <View style={styles.middle}>
          <ScanFrame isHeld={isHeld} />
        </View>
        <Instruction />
        <Button kind="secondary" icon={Search} title={t("cafe.qr.findCafe")} onPress={onFindCafe} />
      </View>
    </Screen>
  );
}

/**
 * The light button's icon shows the present state, whereas its label names what a press will do: a
 * lit lamp has the `Zap` icon and the `lightOff` label. Large system fonts enlarge the title by at
 * most 1.2, since it shares one row with two buttons.
 */
function ScannerHeader({ isLit, onLight }: { isLit: boolean; onLight: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.header}>
      <IconButton icon={X} label={t("cafe.qr.close")} onPress={useClose()} filled />
      <MaxFontScale value={1.2}>
        <Text kind="heading" isTitle align="center" lines={1} style={styles.title}>
          {t("cafe.qr.title")}
        </Text>
      </MaxFontScale>
      <IconButton
        icon={isLit ? Zap : ZapOff}
        color={isLit ? colors.accent : undefined}
        label={t(isLit ? "cafe.qr.lightOff" : "cafe.qr.lightOn")}
        onPress={onLight}
        filled
      />
    </View>
  );
}

/**
 * The words take the width left by the icon, so long translations wrap inside the card instead of
 * running out of it.
 */
function Instruction() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderColor: colors.border }]}>
      <QrCode size={28} color={colors.accent} />
      <View style={styles.words}>
        <Text kind="strong">{t("cafe.qr.instruction")}</Text>
        <Text kind="caption" tone="secondary">
          {t("cafe.qr.instructionDesc")}
        </Text>
      </View>
    </View>
  );
}

/**
 * `middle` takes the free height, which centres the frame and pushes the instruction and button to
 * the bottom. `column` is spread last, so its values win over those above it if both set the same
 * key.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: "#0C0A09" },
  camera: { width: "100%", height: "100%" },
  veil: { backgroundColor: "rgba(0, 0, 0, 0.3)" },
  header: { minHeight: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 12, gap: 8 },
  title: { flex: 1 },
  content: {
    flex: 1,
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 24,
    ...column,
  },
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 16,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    backgroundColor: shades.words,
  },
  words: { flex: 1, gap: 2 },
});
