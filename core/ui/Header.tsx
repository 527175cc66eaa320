import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useCanGoBack } from "core/navigation/useCanGoBack";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";
import { LetterGrowth, Text } from "./Text";

interface Props {
  title?: string;
  detail?: string;
  /** Stands in place of title and detail. */
  children?: ReactNode;
  /** Buttons at the right. */
  actions?: ReactNode;
  /** Sets the title in the middle, for screens that are all about one thing. */
  isCentered?: boolean;
  onBack?: () => void;
}

/** The top of a screen. The way back is there whenever there is one. */
export function Header({ title, detail, children, actions, isCentered, onBack }: Props) {
  const { t } = useTranslation();
  const isAboveOthers = useCanGoBack();
  const canGoBack = onBack !== undefined || isAboveOthers;
  return (
    <View style={styles.header}>
      {canGoBack ? (
        <IconButton icon={ChevronLeft} label={t("common.back")} onPress={onBack ?? goBack} size={26} />
      ) : (
        <View style={styles.edge} />
      )}
      <View style={styles.middle}>
        <LetterGrowth value={1.2}>
          {children ?? (
            <>
              <Text kind="title" lines={1} align={isCentered ? "center" : undefined} style={styles.title}>
                {title}
              </Text>
              {detail ? (
                <Text kind="caption" tone="secondary" lines={1}>
                  {detail}
                </Text>
              ) : null}
            </>
          )}
        </LetterGrowth>
      </View>
      {actions ?? (isCentered && canGoBack ? <View style={styles.balance} /> : null)}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 6,
    paddingVertical: 6,
    gap: 4,
  },
  edge: { width: 10 },
  balance: { width: 44 },
  middle: { flex: 1, justifyContent: "center" },
  title: { fontSize: 20, lineHeight: 26 },
});
