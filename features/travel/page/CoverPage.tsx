import { goBackOr } from "core/navigation/open";
import { CoverBar } from "core/ui/CoverBar";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { type ComponentProps, type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { coverHeight } from "./Cover";

interface Props extends Pick<ComponentProps<typeof CoverBar>, "title" | "actions"> {
  cover: ReactNode;
  /** The one thing to do here. */
  footer: ReactNode;
  onRefresh: () => Promise<{ isSuccess: boolean }>;
  children: ReactNode;
}

/** A trip's or a stay's own page: its cover, all that there is to say, and a bar that stays in reach. */
export function CoverPage({ title, actions, cover, footer, onRefresh, children }: Props) {
  const [isCoverGone, setCoverGone] = useState(false);
  return (
    <Screen footer={footer}>
      <PullToRefresh onRefresh={onRefresh}>
        {(scrolling) => (
          <ScrollView
            scrollEventThrottle={64}
            {...scrolling}
            onScroll={(event) => {
              setCoverGone(event.nativeEvent.contentOffset.y > coverHeight - 80);
              scrolling.onScroll?.(event);
            }}
          >
            {cover}
            <View style={styles.content}>{children}</View>
          </ScrollView>
        )}
      </PullToRefresh>
      <CoverBar
        title={title}
        isOverText={isCoverGone}
        onBack={() => goBackOr("TravelHome")}
        actions={actions}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 24, width: "100%", maxWidth: 640, alignSelf: "center" },
});
