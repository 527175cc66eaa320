/*
 * Shows the circles attached to a post and opens a sheet for choosing or recording them. The
 * chosen list replaces the attached one, while a recorded circle is added to whatever is attached
 * when it arrives. Each change goes to the parent as a function of the draft.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import Video from "lucide-react-native/icons/video";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { maxCircles, type PostCircle } from "../../postMedia";
import { MediaCard, MediaRow } from "../MediaRow";
import type { ChangeDraft } from "../postDraft";
import { CirclePicture } from "./CirclePicture";
import { CirclesSheet } from "./CirclesSheet";
import { useRecordedCircle } from "./useRecordedCircle";

interface Props {
  channelId: number;
  circles: PostCircle[];
  onChange: ChangeDraft;
}

export function Circles({ channelId, circles, onChange }: Props) {
  const { t } = useTranslation();
  const [isChoosing, setChoosing] = useState(false);
  // Works on the draft's circles at the time of the change, not on the circles prop of an older
  // render.
  const change = (update: (circles: PostCircle[]) => PostCircle[]) =>
    onChange((draft) => ({ circles: update(draft.circles) }));
  // A recording can arrive long after the sheet has closed. It goes first in the list, but is left
  // out if the post is full or already has it: 9 added to 7 and 5 gives 9, 7, 5, while 7 changes
  // nothing.
  const record = useRecordedCircle(channelId, (recorded) =>
    change((now) =>
      now.length < maxCircles && !now.some(({ id }) => id === recorded.id) ? [recorded, ...now] : now,
    ),
  );
  // The sheet is mounted just while choosing, so each opening starts its selection from the
  // circles attached then.
  return (
    <>
      <MediaRow
        title={t("portal.channelPostComposer.form.circles", { current: circles.length, max: maxCircles })}
        hint={t("portal.channelPostComposer.form.circlesHint", { count: maxCircles })}
        icon={Video}
        action={t("portal.channelPostComposer.form.choose")}
        onAction={() => setChoosing(true)}
      >
        {circles.map(({ id, thumbnailUrl }) => {
          const name = t("portal.channelPostComposer.sheet.circleLabel", { id });
          // Removes by id, which stays right even if the order has changed since this card was
          // drawn.
          return (
            <MediaCard
              key={id}
              removeLabel={`${t("common.delete")}: ${name}`}
              onRemove={() => change((now) => now.filter((circle) => circle.id !== id))}
              style={styles.card}
            >
              <CirclePicture url={thumbnailUrl} size={58} />
              <Text kind="caption" lines={1}>
                {name}
              </Text>
            </MediaCard>
          );
        })}
      </MediaRow>
      {isChoosing ? (
        <CirclesSheet
          channelId={channelId}
          attached={circles}
          onApply={(chosen) => change(() => chosen)}
          onRecord={record}
          onClose={() => setChoosing(false)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { width: 116, padding: 10, paddingTop: 14, gap: 8, alignItems: "center" },
});
