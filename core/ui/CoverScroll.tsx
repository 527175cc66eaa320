import { type ComponentProps, type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CoverBar } from "./CoverBar";
import { column } from "./column";
import { PullToRefresh } from "./PullToRefresh";

interface Props extends Omit<ComponentProps<typeof CoverBar>, "isOverText"> {
  cover: ReactNode;
  onRefresh: () => Promise<unknown>;
  children: ReactNode;
}

const barHeight = 56;

/** Detail page below a cover picture. The bar shows the title once the cover has scrolled away. */
export function CoverScroll({ cover, onRefresh, children, ...bar }: Props) {
  const coverHeight = useRef(Number.POSITIVE_INFINITY);
  const [isCoverGone, setCoverGone] = useState(false);
  const measure = (height: number) => {
    coverHeight.current = height;
  };
  return (
    <>
      <CoverBar {...bar} isOverText={isCoverGone} />
      <PullToRefresh onRefresh={onRefresh}>
        {(scrolling) => (
          <ScrollView
            scrollEventThrottle={64}
            {...scrolling}
            onScroll={(event) => {
              setCoverGone(event.nativeEvent.contentOffset.y > coverHeight.current - barHeight);
              scrolling.onScroll?.(event);
            }}
          >
            <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}>{cover}</View>
            <View style={styles.content}>{children}</View>
          </ScrollView>
        )}
      </PullToRefresh>
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 24, ...column },
});
