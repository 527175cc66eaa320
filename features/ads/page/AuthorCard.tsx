/*
 * Shows who posted an ad and on what day, with a link to that person's profile. The card works
 * from the author record and the date it is given and loads nothing itself. The link passes the
 * author's id to the ContactProfile screen.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import type { AdAuthor } from "../adRecords";

export function AuthorCard({ author, postedAt }: { author: AdAuthor; postedAt: string }) {
  const { t } = useTranslation();
  const { numericDay } = useFormat();
  // The spiritual name comes first. An empty one also falls through to the karmic name, which `??`
  // would not do.
  const name = author.spiritualName || author.karmicName;
  return (
    <Card style={styles.card}>
      <Avatar name={name} url={author.avatarUrl} size={48} />
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary">
          {`${t("ads.card.posted")} ${numericDay(postedAt)}`}
        </Text>
      </View>
      <Touchable onPress={() => open("ContactProfile", { userId: author.id })} style={styles.profile}>
        <Text kind="strong" tone="accent">
          {t("ads.detail.profile")}
        </Text>
      </Touchable>
    </Card>
  );
}

/**
 * The texts take the width left between the avatar and the link, so a long name wraps within its
 * two lines instead of pushing the link out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
  profile: { justifyContent: "center" },
});
