import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import type { ScreenVariant } from "core/frame/ScreenAuraBackground";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { ScreenScaffold } from "core/frame/ScreenScaffold";
import { type ReactNode, type Ref, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { column } from "./column";
import { FrontMode } from "./FrontMode";
import { Header } from "./Header";
import { useTheme } from "./useTheme";

interface Props {
  title?: string;
  /** Accessible name of the screen if the title says less: a product's name for the title "Market". */
  name?: string;
  /** Buttons to the right of the title. */
  actions?: ReactNode;
  /** Replaces the header with its title. */
  header?: ReactNode;
  /** Fixed at the bottom, e.g. for the button that submits a form. */
  footer?: ReactNode;
  /** Makes the whole content scroll, with the default padding. Not for lists, which scroll themselves. */
  scroll?: boolean;
  /** For scrolling by code. */
  scroller?: Ref<ScrollView>;
  variant?: ScreenVariant;
  /** Replaces the default background. */
  backdrop?: ReactNode;
  children: ReactNode;
}

/** Frame of every screen: background, header, content, safe areas and space for the keyboard. */
export function Screen({
  title,
  name,
  actions,
  header,
  footer,
  scroll,
  scroller,
  variant,
  backdrop,
  children,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const { top: covered, isBelowBar } = useScreenPlace();
  const { brand, colors } = useTheme();
  const [topHeight, setTopHeight] = useState(56);
  const top = header ?? (title === undefined ? null : <Header title={title} name={name} actions={actions} />);
  const glass = backdrop
    ? { backgroundColor: colors.surface, borderColor: colors.border }
    : { backgroundColor: brand.colors.glass, borderColor: brand.colors.glassBorder };
  return (
    <View style={[styles.fill, isBelowBar && { marginTop: -covered }]}>
      <ScreenScaffold
        variant={variant}
        enableAura={!backdrop}
        barHeight={top && !backdrop ? topHeight + covered : undefined}
      >
        {backdrop ? <View style={[StyleSheet.absoluteFill, styles.backdrop]}>{backdrop}</View> : null}
        <FrontMode />
        <View style={{ height: covered }} />
        <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>{top}</View>
        <KeyboardAwareContainer style={styles.fill} extraOffset={-bottom}>
          {scroll ? (
            <ScrollView
              ref={scroller}
              style={styles.fill}
              contentContainerStyle={[styles.content, { paddingBottom: footer ? 16 : 24 + bottom }]}
              keyboardShouldPersistTaps="handled"
            >
              {children}
            </ScrollView>
          ) : (
            <View style={styles.fill}>{children}</View>
          )}
          {footer ? (
            <View style={[styles.bottom, glass, { paddingBottom: 16 + bottom }]}>
              <View style={styles.footer}>{footer}</View>
            </View>
          ) : null}
        </KeyboardAwareContainer>
      </ScreenScaffold>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Overflowing content would widen the page on phones.
  backdrop: { pointerEvents: "none", overflow: "hidden" },
  // On tablets and in wide windows lines stay readable.
  content: {
    paddingHorizontal: 16,
    paddingTop: 8,
    gap: 16,
    ...column,
  },
  bottom: { paddingHorizontal: 16, paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  footer: {
    gap: 10,
    ...column,
  },
});
