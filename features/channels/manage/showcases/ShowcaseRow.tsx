import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import ArrowUp from "lucide-react-native/icons/arrow-up";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { ChannelShowcase } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { showcaseKinds } from "./showcaseValues";

interface Props {
  channelId: number;
  showcase: ChannelShowcase;
  /** Undefined if it is already at the end. */
  onUp?: () => void;
  onDown?: () => void;
  isMoving: boolean;
  onEdit: () => void;
  onDeleted: () => void;
}

const nowhere = () => {};

export function ShowcaseRow(props: Props) {
  const { channelId, showcase, onUp, onDown, isMoving, onEdit, onDeleted } = props;
  const { ID, title, kind, position, isActive } = showcase;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const invalidates = [channelsKeys.showcases(useUserId(), channelId)];
  const known = showcaseKinds.find((known) => known === kind);

  const toggle = useAction(() => channelService.updateShowcase(channelId, ID, { isActive: !isActive }), {
    invalidates,
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseUpdateFailed"),
  });
  const remove = useAction(() => channelService.deleteShowcase(channelId, ID), {
    confirm: () =>
      dialog.confirm({
        title: t("portal.channelManage.alerts.deleteShowcaseTitle"),
        message: title,
        yes: t("common.delete"),
        danger: true,
      }),
    invalidates,
    onSuccess: onDeleted,
    onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseDeleteFailed"),
  });
  return (
    <View role="group" aria-label={title} style={[styles.row, { borderColor: colors.border }]}>
      <Text kind="strong" lines={2}>
        {title}
      </Text>
      <Text kind="caption" tone="secondary">
        {t("portal.channelManage.showcases.place", {
          kind: known ? t(`portal.channelManage.showcaseKinds.${known}`) : kind,
          position,
        })}
      </Text>
      <View style={styles.actions}>
        <Chip
          title={t(`portal.channelManage.showcases.${isActive ? "active" : "hidden"}`)}
          selected={isActive}
          disabled={toggle.isRunning}
          onPress={toggle.run}
        />
        <View style={styles.icons}>
          <IconButton
            icon={ArrowUp}
            label={`${t("portal.channelRoadmapManage.moveUp")}: ${title}`}
            size={20}
            disabled={isMoving || !onUp}
            onPress={onUp ?? nowhere}
          />
          <IconButton
            icon={ArrowDown}
            label={`${t("portal.channelRoadmapManage.moveDown")}: ${title}`}
            size={20}
            disabled={isMoving || !onDown}
            onPress={onDown ?? nowhere}
          />
          <IconButton icon={Pencil} label={`${t("common.edit")}: ${title}`} size={20} onPress={onEdit} />
          <IconButton
            icon={Trash2}
            label={`${t("common.delete")}: ${title}`}
            size={20}
            color={colors.danger}
            busy={remove.isRunning}
            onPress={remove.run}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingTop: 12, gap: 2, borderTopWidth: StyleSheet.hairlineWidth },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 4, marginTop: 6 },
  icons: { flexDirection: "row", marginLeft: "auto" },
});
