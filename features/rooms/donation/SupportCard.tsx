/*
 * Shows the donation dialog and turns the typed amount into a donation. The amount is kept as text
 * while the user edits it and is read as a number only when the confirm button is pressed, which
 * needs the switch to be on. A successful donation, the later button and closing the layer all end
 * in onAnswer, so the parent can remove the card. A failed donation doesn't call it, which leaves
 * the card and its input in place for another try.
 */
import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { readWholeNumber } from "core/language/readWholeNumber";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { keepFocus } from "core/talk/keepFocus";
import { dialog } from "core/ui/dialog";
import { Layer } from "core/ui/Layer";
import { createMotions, MovingView } from "core/ui/motion";
import { SwitchRow } from "core/ui/SwitchRow";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { SupportPromptConfig } from "features/charity";
import { useState } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";
import type { RoomId } from "../roomService";
import { AmountRow, writeAmount } from "./AmountRow";
import { roomSupportService } from "./roomSupportService";

/**
 * The prompt supplies the project that receives the donation and the amount suggested at first.
 */
interface Props {
  roomId: RoomId;
  prompt: SupportPromptConfig;
  /** Called after a donation, or when the user declines. */
  onAnswer: () => void;
}

/**
 * Serves twice: as the first amount if the config has no positive one, and as the fallback that
 * AmountRow fills into an empty field.
 */
const defaultAmount = 20;
/**
 * Sent along with the donation as it is, whatever the language of the app.
 */
const karmaMessage = "Support the growth of the Rooms service";

export function SupportCard({ roomId, prompt, onAnswer }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { colors, styles: look } = useRoomLook();
  // Off at first, so a single press can't donate: the confirm button stays disabled until the user
  // turns the switch on.
  const [isWilling, setWilling] = useState(false);
  // Read at the first render only, so a config that changes later doesn't overwrite what the user
  // has typed. A default of 50 starts as 50, and 0 starts as 20.
  const [amount, setAmount] = useState(
    writeAmount(prompt.defaultAmount > 0 ? prompt.defaultAmount : defaultAmount),
  );
  // The room id is text in the app but a number in the request: "12" is sent as 12. The false
  // leaves tips out.
  const donate = (amount: number) =>
    roomSupportService.donateToRooms(prompt.projectId, amount, false, karmaMessage, Number(roomId));
  // A donation changes both the wallet and the list of donations, so the cached data under these
  // keys of the user is invalidated.
  const giving = useAction(donate, {
    invalidates: [
      [userId, "wallet"],
      [userId, "donations"],
    ],
    onSuccess: () => {
      // Comes before the message, so the prompt is answered without waiting for the user to
      // dismiss the thanks.
      onAnswer();
      void dialog.alert({ title: t("common.success"), message: t("chat.roomsSupportThanks") });
    },
  });
  const give = () => {
    // Reads the text in the state, which is what the field shows at this moment. "50" gives 50,
    // while "12,50" is no whole number and is refused.
    const typed = readWholeNumber(amount);
    // The check is for a truthy value, so an amount of 0 is refused just like text that can't be
    // read.
    if (typed) return giving.run(typed);
    return showProblem(t("chat.roomsSupportInvalidAmount"));
  };

  // Closing the layer counts as declining, exactly like the later button, because both call
  // onAnswer.
  return (
    <Layer onClose={onAnswer}>
      <KeyboardAwareContainer style={styles.veil}>
        <View
          role="dialog"
          aria-label={t("chat.roomsSupportTitle")}
          accessibilityViewIsModal
          style={[look.card, styles.card]}
        >
          <MovingView style={motions.pulse} aria-hidden>
            <Text align="center" style={look.text(22, 30)}>
              😉
            </Text>
          </MovingView>
          <Text
            kind="heading"
            align="center"
            style={[look.bold(20, 24), { color: colors.readerPrimaryText }]}
          >
            {t("chat.roomsSupportTitle")}
          </Text>
          <ScrollView style={styles.benefits} contentContainerStyle={styles.lines}>
            {benefits.map((benefit) => (
              <Text key={benefit} style={[look.text(14, 19), { color: colors.readerSecondaryText }]}>
                {t(benefit)}
              </Text>
            ))}
          </ScrollView>
          <SwitchRow
            title={t("chat.roomsSupportCheckbox")}
            value={isWilling}
            onChange={setWilling}
            look={{
              text: [look.semibold(15, 20), { color: colors.readerPrimaryText }],
              on: colors.accent,
              off: colors.inputFieldBorder,
            }}
          />
          <AmountRow amount={amount} fallback={defaultAmount} onChange={setAmount} />
          {/* Keeps the focus in the field: its blur fills in an empty amount, which would be donated unseen. */}
          <View style={styles.buttons} {...keepFocus}>
            <Touchable
              disabled={giving.isRunning}
              onPress={onAnswer}
              style={[styles.button, { backgroundColor: colors.inputField }]}
            >
              <Text style={[look.semibold(15, 20), { color: colors.readerPrimaryText }]}>
                {t("chat.roomsSupportLater")}
              </Text>
            </Touchable>
            <Touchable
              label={t("chat.roomsSupportConfirm")}
              disabled={!isWilling}
              busy={giving.isRunning}
              onPress={give}
              style={[styles.button, { backgroundColor: colors.accent }, !isWilling && styles.idle]}
            >
              {giving.isRunning ? (
                <ActivityIndicator size="small" color={colors.accentTextOnPrimary} />
              ) : (
                <Text style={[look.bold(15, 20), { color: colors.accentTextOnPrimary }]}>
                  {t("chat.roomsSupportConfirm")}
                </Text>
              )}
            </Touchable>
          </View>
        </View>
      </KeyboardAwareContainer>
    </Layer>
  );
}

/**
 * The constant type keeps these as exact text keys, which t requires. They also serve as React
 * keys, so they have to differ from each other.
 */
const benefits = [
  "chat.roomsSupportBenefit1",
  "chat.roomsSupportBenefit2",
  "chat.roomsSupportBenefit3",
] as const;

/**
 * Created once for the module, so renders of the card share the same motion.
 */
const motions = createMotions({
  pulse: {
    from: { transform: [{ scale: 1 }] },
    to: { transform: [{ scale: 1.08 }] },
    duration: 220,
    easing: "ease-in-out",
    times: 2,
  },
});

/**
 * The card can't grow beyond the padded veil. If its content is too tall, the scrolling benefits
 * give way, and the heading and buttons stay in view. Two buttons of at least 47% fit side by
 * side: at the full width of 380, the padding leaves 340, and twice 160 plus the gap of 10 is 330.
 */
const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 20,
    backgroundColor: "rgba(2, 6, 23, 0.56)",
  },
  card: {
    width: "100%",
    maxWidth: 380,
    maxHeight: "100%",
    padding: 20,
    gap: 10,
    borderRadius: density.radiusLg,
  },
  benefits: { flexGrow: 0 },
  lines: { gap: 6 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 10, marginTop: 4 },
  // Below each other with a large font size.
  button: {
    flexGrow: 1,
    minWidth: "47%",
    borderRadius: 12,
    paddingHorizontal: 10,
    alignItems: "center",
    justifyContent: "center",
  },
  idle: { opacity: 0.7 },
});
