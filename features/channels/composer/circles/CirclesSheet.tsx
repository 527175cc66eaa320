/*
 * Lists the author's active circles of a channel and lets them tick the ones to attach. The
 * selection is a local list of ids, which starts with the attached circles and reaches the post
 * when it is applied. Closing the sheet in another way drops it. The footer can also leave the
 * sheet to record a new circle.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { videoCirclesService } from "features/multimedia";
import Check from "lucide-react-native/icons/check";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { channelsKeys } from "../../channelsQueries";
import { maxCircles, type PostCircle } from "../../postMedia";
import { chooseCircles } from "../postDraft";
import { CirclePicture } from "./CirclePicture";

interface Props {
  channelId: number;
  /**
   * Read for the starting selection, and again when applying.
   */
  attached: PostCircle[];
  onApply: (circles: PostCircle[]) => void;
  /** Called with the ids of the existing circles, if they have loaded. */
  onRecord: (before?: number[]) => void;
  onClose: () => void;
}

/** Picker for the author's own video circles in this channel that haven't expired. */
export function CirclesSheet({ channelId, attached, onApply, onRecord, onClose }: Props) {
  const { t } = useTranslation();
  const { dayAndTime } = useFormat();
  // Ids are kept in the order of ticking, and may include attached circles that aren't in the
  // loaded list.
  const [chosen, setChosen] = useState(() => attached.map(({ id }) => id));
  const query = useRead({
    queryKey: [...channelsKeys.channel(useUserId(), channelId), "ownCircles"],
    queryFn: () => videoCirclesService.getMyVideoCircles(1, 100, { channelId, status: "active" }),
    gcTime: 0, // circles expire and new ones are recorded
  });
  // Undefined while loading or after a failure, which is different from an empty list.
  const circles = query.data?.circles;

  // Unticking works even at the limit. Ticking adds at the end: with 7 and 9 chosen, tapping 7
  // leaves 9, and tapping it again gives 9, 7. At maxCircles a new one brings up a message and
  // changes nothing.
  const toggle = (id: number) => {
    if (chosen.includes(id)) setChosen(chosen.filter((other) => other !== id));
    else if (chosen.length < maxCircles) setChosen([...chosen, id]);
    else
      void dialog.alert({
        title: t("portal.channelPostComposer.alerts.limitTitle"),
        message: t("portal.channelPostComposer.alerts.circlesLimit", { count: maxCircles }),
      });
  };
  // Closes the sheet first and doesn't apply the ticks made in it. The ids are undefined if the
  // list hasn't loaded, so the receiver can tell that from having no circles.
  const record = () => {
    onClose();
    onRecord(circles?.map(({ id }) => id));
  };
  // Passes the attached circles along with the loaded ones, since a chosen id may be missing from
  // the loaded list, for example when its circle has expired or the list isn't there yet.
  const apply = () => {
    onApply(chooseCircles(chosen, attached, circles ?? []));
    onClose();
  };
  // Three states exclude each other here: no list yet, an empty list, and rows. Apply stays
  // enabled in all of them.
  return (
    <Sheet
      title={t("portal.channelPostComposer.sheet.title")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button
            kind="secondary"
            title={t("portal.channelPostComposer.sheet.createCircle")}
            onPress={record}
          />
          <Button title={t("common.apply")} onPress={apply} />
        </ButtonRow>
      }
    >
      {!circles ? <ReadState query={query} /> : null}
      {circles?.length === 0 ? (
        <Text tone="secondary" align="center" style={styles.empty}>
          {t("portal.channelPostComposer.sheet.empty")}
        </Text>
      ) : null}
      {circles?.map(({ id, thumbnailUrl, createdAt }) => (
        <Row
          key={id}
          start={<CirclePicture url={thumbnailUrl} size={44} />}
          title={t("portal.channelPostComposer.sheet.circleLabel", { id })}
          detail={dayAndTime(createdAt)}
          selected={chosen.includes(id)}
          end={<Tick isOn={chosen.includes(id)} />}
          onPress={() => toggle(id)}
        />
      ))}
    </Sheet>
  );
}

/**
 * Mark at the end of a row; the row itself takes the press.
 */
function Tick({ isOn }: { isOn: boolean }) {
  const { colors, onAccent } = useTheme();
  // Both looks set a border colour, so the 2 point border stays and the tick keeps its size when
  // toggled.
  const look = isOn
    ? { backgroundColor: colors.accent, borderColor: colors.accent }
    : { borderColor: colors.border };
  return (
    <View style={[styles.tick, look]}>
      {isOn ? <Check size={14} color={onAccent} strokeWidth={3} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 24 },
  tick: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
