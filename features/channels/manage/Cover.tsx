import { getMediaUrl } from "core/api/media";
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import ImageUp from "lucide-react-native/icons/image-up";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Channel } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

/** The channel's cover picture. A new one is uploaded as soon as it is picked. */
export function Cover({ channel }: { channel: Channel }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  const address = getCoverAddress(channel);
  const [failed, setFailed] = useState<string>();
  const isFailed = failed === address;

  const replace = useAction(
    async () => {
      const photo = await pickPhoto("library");
      if (photo) await channelService.uploadCover(channel.ID, photo);
      return photo !== undefined;
    },
    {
      invalidates: [channelsKeys.all(userId)],
      onSuccess: (isReplaced) =>
        isReplaced &&
        void dialog.alert({
          title: t("common.done"),
          message: t("portal.channelManage.alerts.coverUploaded"),
        }),
      onFailure: (error) => showFailure(error, "portal.channelManage.alerts.coverUploadFailed"),
    },
  );
  return (
    <>
      <View style={[styles.cover, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        {address && !isFailed ? (
          <Image
            source={address}
            style={StyleSheet.absoluteFill}
            transition={120}
            alt=""
            onError={() => setFailed(address)}
          />
        ) : (
          <Text kind="label" tone="secondary" align="center">
            {t(`portal.channelManage.coverPreview.${address ? "failed" : "empty"}`)}
          </Text>
        )}
      </View>
      <Button
        kind="secondary"
        icon={ImageUp}
        title={t("portal.channelManage.actions.uploadCover")}
        onPress={replace.run}
        busy={replace.isRunning}
      />
    </>
  );
}

/** Adds the update time, because a new picture can have the same URL. */
function getCoverAddress({ coverUrl, UpdatedAt }: Channel): string | undefined {
  const address = getMediaUrl(coverUrl.trim());
  if (!address) return undefined;
  const time = Date.parse(UpdatedAt);
  return time ? `${address}${address.includes("?") ? "&" : "?"}t=${time}` : address;
}

const styles = StyleSheet.create({
  cover: {
    aspectRatio: 16 / 9,
    borderRadius: 16,
    borderWidth: 1,
    overflow: "hidden",
    justifyContent: "center",
    padding: 16,
  },
});
