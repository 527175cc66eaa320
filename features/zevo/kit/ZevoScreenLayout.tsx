/*
 * Builds the frame of a screen: a dark ground with two rings, a scrolling column that starts with
 * a gradient header, and an optional footer handed to Screen outside the scroll area. The header
 * holds the back button, the badge, the title and the subtitle. No LightInk provider is set here,
 * so text placed directly in the layout gets the context's default, light ink, until a ZevoCard
 * changes it.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { column } from "core/ui/column";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import type { ReactNode, Ref } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZEVO_COLORS, zevoGround } from "./colors";
import { ZevoPill } from "./ZevoPill";

interface Props {
  badge: string;
  title: string;
  subtitle: string;
  /**
   * Sits at the right end of the top row, opposite the back button.
   */
  headerRight?: ReactNode;
  /**
   * When false, an empty box of the same size takes the button's place, so the row keeps its
   * height and headerRight stays on the right.
   */
  showBack?: boolean;
  /** Main action, always visible at the bottom. */
  footer?: ReactNode;
  /** Lets the screen scroll to a part of its content. */
  scroller?: Ref<ScrollView>;
  /**
   * Placed straight into the scrolling column, whose gap separates them. Parts that return a
   * fragment are spaced in the same way.
   */
  children: ReactNode;
}

/** Layout shared by all screens of the game. The header scrolls with the content. */
export function ZevoScreenLayout(props: Props) {
  const { badge, title, subtitle, headerRight, showBack = true, footer, scroller, children } = props;
  const { t } = useTranslation();
  // The bottom inset is added to the scroll padding only without a footer: an inset of 34 gives 28
  // + 34 = 62, while with a footer the padding is 16.
  const { bottom } = useSafeAreaInsets();
  // With keyboardShouldPersistTaps set to "handled", a tap on a button works at once while the
  // keyboard is open, instead of just closing it.
  return (
    <Look value="dark">
      <Screen variant="portal" backdrop={<Ground />} footer={footer}>
        <ScrollView
          ref={scroller}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingBottom: footer ? 16 : 28 + bottom }]}
        >
          <LinearGradient
            colors={[ZEVO_COLORS.ink, ZEVO_COLORS.crimson, ZEVO_COLORS.saffron]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={styles.hero}
          >
            <View style={styles.top}>
              {showBack ? (
                <Touchable label={t("common.back")} onPress={goBack} style={styles.backArea}>
                  <View style={styles.back}>
                    <ArrowLeft size={20} color={ZEVO_COLORS.parchment} />
                  </View>
                </Touchable>
              ) : (
                <View style={styles.backArea} />
              )}
              {headerRight}
            </View>
            <ZevoPill tone="gold" label={badge} />
            <Text kind="display" isTitle style={styles.title}>
              {title}
            </Text>
            <Text kind="label" style={styles.subtitle}>
              {subtitle}
            </Text>
          </LinearGradient>
          {children}
        </ScrollView>
      </Screen>
    </Look>
  );
}

/**
 * Fills the whole area behind the content. The rings have negative offsets, so they are partly cut
 * off at the screen edges.
 */
function Ground() {
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: zevoGround }]}>
      <View style={[styles.ring, styles.upperRing]} />
      <View style={[styles.ring, styles.lowerRing]} />
    </View>
  );
}

/**
 * The touch area of 44 is larger than the visible circle of 40, which leaves 2 on each side. The
 * left margin of -2 cancels this, so the circle lines up with the pill and title below. The radii
 * of the circle and the rings are half their size and have to change with it.
 */
const styles = StyleSheet.create({
  content: {
    ...column,
    paddingHorizontal: 16,
    paddingTop: 10,
    gap: 14,
  },
  hero: {
    borderRadius: 28,
    borderWidth: 1,
    borderColor: "rgba(255,244,224,0.16)",
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 14,
    gap: 5,
  },
  top: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
  },
  backArea: { width: 44, height: 44, marginLeft: -2, alignItems: "center", justifyContent: "center" },
  back: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255,244,224,0.14)",
    borderColor: "rgba(255,244,224,0.18)",
  },
  title: { fontSize: 30, lineHeight: 35, color: ZEVO_COLORS.parchment },
  subtitle: { fontWeight: "400", lineHeight: 19, color: "rgba(255,244,224,0.84)" },
  ring: { position: "absolute", borderWidth: 1 },
  upperRing: {
    width: 240,
    height: 240,
    borderRadius: 120,
    top: -60,
    right: -80,
    borderColor: "rgba(255,213,128,0.18)",
    backgroundColor: "rgba(255,213,128,0.05)",
  },
  lowerRing: {
    width: 170,
    height: 170,
    borderRadius: 85,
    bottom: 90,
    left: -60,
    borderColor: "rgba(224,108,79,0.18)",
    backgroundColor: "rgba(224,108,79,0.05)",
  },
});
