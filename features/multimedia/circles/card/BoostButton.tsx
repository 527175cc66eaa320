/*
 * Sells a premium boost for one circle. A press hands the known price to the action, which has the
 * user confirm the payment, sends the request, and then refreshes the affected queries and reports
 * the result. While the price is unknown, the button shows the name of the boost instead and can't
 * be pressed.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { useAskToPay } from "features/wallet";
import Sparkles from "lucide-react-native/icons/sparkles";
import { ActivityIndicator, StyleSheet } from "react-native";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";

interface Props {
  circleId: number;
  /**
   * Undefined while unknown. It is compared with undefined rather than tested for truth, so 0
   * counts as a known price.
   */
  price?: number;
}

/** Buys a boost for a circle. The result is shown on whichever screen is open by then. */
export function BoostButton({ circleId, price }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const userId = useUserId();
  const askToPay = useAskToPay();
  // The price travels as an argument from `run` to both the confirmation and the request. The
  // amount the user agrees to is therefore the amount sent, even if the `price` prop changes while
  // the question is open.
  const boost = useAction((price: number) => videoCirclesService.boostCircle(circleId, "premium", price), {
    confirm: (price) => askToPay(t("videoCircles.premiumBoost"), price),
    invalidates: [circlesKeys.all(userId), circlesKeys.tariffs(userId), [userId, "wallet"]],
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("videoCircles.successBoost") }),
    onFailure: (error) => showFailure(error, "videoCircles.errorBoost"),
  });
  // With a known price the visible text is only the amount, such as "50 QMX". The label for screen
  // readers therefore puts the name of the boost in front of it.
  const title = price === undefined ? t("videoCircles.premiumBoost") : `${format.number(price)} QMX`;
  return (
    <Touchable
      label={price === undefined ? title : `${t("videoCircles.premiumBoost")}, ${title}`}
      busy={boost.isRunning}
      disabled={price === undefined}
      onPress={() => price !== undefined && boost.run(price)}
      style={[
        styles.button,
        { backgroundColor: colors.accentSoft },
        (boost.isRunning || price === undefined) && styles.busy,
      ]}
    >
      {boost.isRunning ? (
        <ActivityIndicator size="small" color={colors.accent} />
      ) : (
        <Sparkles size={17} color={colors.accent} />
      )}
      <Text kind="label" lines={1} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 22,
  },
  title: { flexShrink: 1 },
  busy: { opacity: 0.6 },
});
