/*
 * Tells the guest that an order was placed, with its number, any held sum and what to expect next.
 * What it displays comes from the route parameters, so nothing is loaded here. An animated check
 * badge comes first and the text block fades in after it. From the footer the guest either moves
 * to order tracking by `orderId` or returns to a menu.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { goToFirst, open } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { createMotions, MovingView } from "core/ui/motion";
import { Row } from "core/ui/Row";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import Bell from "lucide-react-native/icons/bell";
import Check from "lucide-react-native/icons/check";
import Clock from "lucide-react-native/icons/clock";
import Eye from "lucide-react-native/icons/eye";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { PlacedOrder } from "../routes";

/** Confirmation of a placed order. */
export default function OrderSuccessScreen({ orderId, orderNumber = "", cafeId, held }: PlacedOrder) {
  const { t } = useTranslation();
  const format = useFormat();
  const replace = useReplace();
  // `cafeId` decides the way back: with one, that cafe's page is opened; without one, or with 0,
  // the guest lands on the cafe home.
  const backToMenu = () => (cafeId ? open("CafeDetail", { cafeId }) : goToFirst("CafeHome"));
  const footer = (
    <>
      <Button
        icon={Eye}
        title={t("cafe.success.track")}
        onPress={() => replace("OrderTracking", { orderId })}
      />
      <Button kind="quiet" title={t("cafe.cart.backToMenu")} onPress={backToMenu} />
    </>
  );
  // The held line depends on `held` being truthy, so both undefined and a sum of 0 leave it out.
  // `usePlacing` passes a sum only for orders paid with "qmx".
  return (
    <Screen scroll footer={footer}>
      <Sign />
      <MovingView style={[styles.words, motions.appear]}>
        <Text kind="display" isTitle align="center">
          {t("cafe.success.title")}
        </Text>
        <Text kind="heading" isHeading={false} tone="accent" align="center" selectable>
          {`${t("cafe.cart.order")} #${orderNumber}`}
        </Text>
        {held ? (
          <Text tone="secondary" align="center">
            {t("wallet.payment.held", { sum: format.amount(held) })}
          </Text>
        ) : null}
        <Card>
          <Row icon={Clock} title={t("cafe.success.wait")} detail={t("cafe.success.waitDesc")} />
          <Row icon={Bell} title={t("cafe.success.notif")} detail={t("cafe.success.notifDesc")} />
        </Card>
        <Card>
          <Row icon={Utensils} title={t("cafe.success.useful")} />
          <Text tone="secondary">{t("cafe.success.usefulDesc")}</Text>
        </Card>
      </MovingView>
    </Screen>
  );
}

/**
 * The badge is wrapped in two nested moving views because its two scale steps are separate
 * motions. Nested scales multiply, so the inner view can shrink the badge while the outer one
 * stays at its final size.
 */
function Sign() {
  const { colors } = useTheme();
  return (
    <View style={styles.sign}>
      <View style={[styles.glow, { backgroundColor: colors.accentSoft }]} />
      <MovingView style={motions.grow}>
        <MovingView style={motions.settle}>
          <LinearGradient colors={[colors.success, colors.accent]} style={styles.badge}>
            <Check size={56} strokeWidth={4} color="#FFFFFF" style={styles.upright} />
          </LinearGradient>
        </MovingView>
      </MovingView>
    </View>
  );
}

/**
 * The timings depend on each other. `settle` waits 300, exactly as long as `grow` runs, and 1.2 ×
 * 0.833 ≈ 1 brings the badge back to its designed size. Changing one scale or duration means
 * changing its partner. `appear` starts at 400, shortly before `settle` ends at 450.
 */
const motions = createMotions({
  grow: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1.2 }] }, duration: 300 },
  settle: {
    from: { transform: [{ scale: 1 }] },
    to: { transform: [{ scale: 0.833 }] },
    delay: 300,
    duration: 150,
  },
  appear: { from: { opacity: 0 }, to: { opacity: 1 }, delay: 400, duration: 600 },
});

/**
 * The glow is a circle because its radius is half its side, 186 / 2 = 93. The badge is turned by
 * 45 degrees, and `upright` turns the check back by the same angle, so the two must change
 * together.
 */
const styles = StyleSheet.create({
  sign: { height: 196, alignItems: "center", justifyContent: "center" },
  glow: { position: "absolute", width: 186, height: 186, borderRadius: 93 },
  badge: {
    width: 116,
    height: 116,
    borderRadius: 40,
    alignItems: "center",
    justifyContent: "center",
    transform: [{ rotate: "45deg" }],
  },
  upright: { transform: [{ rotate: "-45deg" }] },
  words: { gap: 14 },
});
