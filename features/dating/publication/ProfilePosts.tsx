/*
 * Lets the user send a short text for the profile and lists the earlier ones with their moderation
 * status. The unsent text belongs to the parent, which passes it in and applies changes to it.
 * After sending, the profile and publication queries are invalidated, which is how a new post can
 * reach `posts`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { Section } from "core/ui/Section";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { datingKeys } from "../datingKeys";
import type { DatingPost } from "../datingRecords";
import { datingService } from "../datingService";

interface Props {
  userId: number;
  posts: DatingPost[];
  /** The unsent text. */
  text: string;
  /**
   * Takes a function of the current text, not a new text, because `send` changes it after waiting,
   * when the `text` of its own render may be out of date.
   */
  onChangeText: (change: (text: string) => string) => void;
}

/** Short texts shown with the profile once they have been moderated. */
export function ProfilePosts({ userId, posts, text, onChangeText }: Props) {
  const { t } = useTranslation();
  const send = useAction(
    async (body: string) => {
      // If this fails, the next step isn't reached and the text stays in the field. After success,
      // "Hi" is cleared if the field still holds "Hi", but "Hi all" typed meanwhile is kept.
      await datingService.createPost(body);
      // Keeps what the user has typed meanwhile.
      onChangeText((now) => (now.trim() === body ? "" : now));
    },
    {
      invalidates: [datingKeys.profile(userId), datingKeys.publication(userId)],
      onFailure: (error) => showFailure(error, "dating.postCreateError"),
    },
  );
  // Spaces alone don't count as unsent text.
  useUnsavedChanges(text.trim() !== "", send.isRunning);
  const add = () => {
    // The text is sent trimmed, and the comparison after sending relies on that.
    if (text.trim()) void send.run(text.trim());
  };
  return (
    <Section title={t("dating.profilePosts")}>
      <Field
        value={text}
        onChange={(typed) => onChangeText(() => typed)}
        placeholder={t("dating.postPlaceholder")}
        multiline
      />
      <Button kind="secondary" title={t("dating.addPost")} onPress={add} busy={send.isRunning} />
      {posts.map(({ id, body, status, moderationReason }) => (
        <Card key={id}>
          <Text>{body}</Text>
          <Text kind="label" tone={tones[status]}>
            {t(`dating.postStatus.${status}`)}
          </Text>
          {moderationReason ? (
            <Text kind="caption" tone="secondary">
              {moderationReason}
            </Text>
          ) : null}
        </Card>
      ))}
    </Section>
  );
}

const tones = { active: "success", pending_review: "accent", rejected: "danger" } as const;
