/*
 * Takes the scanner's place when there is no camera access, and offers ways to go on.
 * `NoCameraView` sets the look and the screen, `Ground` paints the gradient behind it, and `Words`
 * fades in the explanation with its buttons. The parent supplies the title and decides what
 * choosing a cafe by hand does.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { createMotions, MovingView } from "core/ui/motion";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import CameraOff from "lucide-react-native/icons/camera-off";
import { openSystemSettings } from "platform/systemSettings";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  onFindCafe: () => void;
}

/**
 * `Ground` and `Words` are components of their own because they read the theme: `useTheme` called
 * in this function would run outside the `Look` and miss its value.
 */
export function NoCameraView({ title, onFindCafe }: Props) {
  return (
    <Look value="roleGround">
      <Screen title={title} backdrop={<Ground />}>
        <Words onFindCafe={onFindCafe} />
      </Screen>
    </Look>
  );
}

function Ground() {
  const { role } = useTheme();
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}

/**
 * `openSystemSettings` can be undefined, depending on the platform; its button is then left out
 * and the manual choice remains. The `26` appended to the danger colour is a hexadecimal alpha, 38
 * of 255 or about 15%, so that colour has to be written as six hex digits.
 */
function Words({ onFindCafe }: Pick<Props, "onFindCafe">) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <MovingView style={[styles.words, motions.comeLate]}>
      <View style={[styles.disc, { backgroundColor: `${inks.danger}26` }]}>
        <CameraOff size={40} color={inks.danger} strokeWidth={1.6} />
      </View>
      <Text kind="title" isHeading align="center">
        {t("cafe.qr.noAccess")}
      </Text>
      <Text tone="secondary" align="center">
        {t("cafe.qr.noAccessDesc")}
      </Text>
      <View style={styles.buttons}>
        {openSystemSettings ? (
          <Button title={t("cafe.qr.openSettings").toUpperCase()} onPress={openSystemSettings} />
        ) : null}
        <Button kind="quiet" title={t("cafe.qr.chooseManually").toUpperCase()} onPress={onFindCafe} />
      </View>
    </MovingView>
  );
}

// The delay avoids a flash of this text while the permission is being checked.
const motions = createMotions({
  comeLate: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 200, delay: 300 },
});

/**
 * `flex: 1` gives the block the free height in which its contents are centred. The buttons stretch
 * to its width, although the other children are centred at their own.
 */
const styles = StyleSheet.create({
  words: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    padding: 24,
    width: "100%",
    maxWidth: 480,
    alignSelf: "center",
  },
  disc: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 8,
  },
  buttons: { alignSelf: "stretch", gap: 8, marginTop: 16 },
});
