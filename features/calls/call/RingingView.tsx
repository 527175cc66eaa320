/*
 * Shows who is calling, a notice and the two answers to an incoming call. It changes no call state
 * itself and only passes the choice on through onDecline and onAccept. Both buttons use the same
 * phone icon, which RoundButton turns for the "end" look.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import Phone from "lucide-react-native/icons/phone";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Peer, type PeerLook } from "./Peer";
import { RoundButton } from "./RoundButton";

interface Props {
  peer: PeerLook;
  onAccept: () => void;
  onDecline: () => void;
}

export function RingingView({ peer, onAccept, onDecline }: Props) {
  const { t } = useTranslation();
  // Keeps the buttons clear of the system's bottom area: an inset of 34 gives a padding of 70.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.fill, { paddingBottom: bottom + 36 }]}>
      <View style={styles.peer}>
        <Peer {...peer} />
      </View>
      <Text tone="secondary" align="center" style={styles.notice}>
        {t("calls.seenOnAccept")}
      </Text>
      <View style={styles.buttons}>
        <RoundButton
          icon={Phone}
          label={t("calls.actions.decline")}
          look="end"
          size={76}
          onPress={onDecline}
          isNamed
        />
        <RoundButton
          icon={Phone}
          label={t("calls.actions.accept")}
          look="accept"
          size={76}
          onPress={onAccept}
          isNamed
        />
      </View>
    </View>
  );
}

/**
 * The row fills a narrow screen but stops growing at 360, so on a tablet the buttons stay within
 * reach of each other.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  peer: { flex: 1, justifyContent: "center" },
  notice: { paddingHorizontal: 24, paddingBottom: 24 },
  buttons: {
    flexDirection: "row",
    justifyContent: "space-between",
    alignSelf: "center",
    width: "100%",
    maxWidth: 360,
    paddingHorizontal: 24,
  },
});
