/*
 * Chooses how the content of a message is drawn: as an upload in progress, a picture, a card, a
 * voice player or text. `MessageContent` tests the kinds in a fixed order, and whatever fits none
 * of them is shown as text. Pictures and cards handle their own presses, which lead to a dialog,
 * to `openMedia` or to another screen.
 */
import { getMediaUrl } from "core/api/media";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { type DisplayMessage, isUploading } from "core/talk/DisplayMessage";
import { formatDuration } from "core/talk/formats";
import { dialog } from "core/ui/dialog";
import { Touchable } from "core/ui/Touchable";
import { Image } from "expo-image";
import Download from "lucide-react-native/icons/download";
import Play from "lucide-react-native/icons/play";
import Share from "lucide-react-native/icons/share-2";
import UserRound from "lucide-react-native/icons/user-round";
import { StyleSheet } from "react-native";
import { downloadImage, shareImage } from "../../media/pictures/imageActions";
import { UploadingMedia } from "../../media/UploadingMedia";
import { resolveAudioUrl } from "../../media/voice/resolveAudioUrl";
import { VoiceMessage } from "../../media/voice/VoiceMessage";
import type { BubbleColors } from "../look/chatLook";
import { Card } from "./Card";
import { DocumentCard } from "./DocumentCard";
import { MessageText } from "./MessageText";
import { MessageTime, useMessageTime } from "./MessageTime";
import { openMedia } from "./openMedia";

interface Props {
  message: DisplayMessage;
  colors: BubbleColors;
  /** Whether the bubble is dark. */
  isDark: boolean;
}

export function MessageContent({ message, colors, isDark }: Props) {
  // Hooks must run in the same order on each render, so this one stands before the early returns.
  const time = useMessageTime(message);
  const { id, type = "", content, mapData, text } = message;
  const voice = resolveAudioUrl(message);
  // Comes before the choice of a medium: a picture still being sent has type and content too, and
  // would otherwise be shown as if it had arrived.
  if (isUploading(message)) return <UploadingMedia id={id} colors={colors} />;
  // The order matters. A sound sent as a "file", such as "lecture.MP3", must reach the player
  // before the document card claims it. A medium without content, or a contact card without a
  // contact, matches nothing and falls back to the text.
  const medium =
    type === "image" && content ? (
      <Picture address={content} />
    ) : type.toLowerCase() === "video_circle" && content ? (
      <VideoCircleCard message={message} colors={colors} />
    ) : type === "contact_card" && mapData?.contact ? (
      <ContactCard contact={mapData.contact} colors={colors} />
    ) : voice ? (
      // Rows are recycled: without a key, a player would go on in another message.
      <VoiceMessage key={id} item={message} url={voice} isDarkMode={isDark} colors={colors} />
    ) : (type === "document" || type === "file") && content ? (
      <DocumentCard message={message} colors={colors} />
    ) : undefined;
  if (!medium) return <MessageText text={text} colors={colors} time={time} />;
  return (
    <>
      {medium}
      {text ? null : <MessageTime time={time} colors={colors} />}
    </>
  );
}

/**
 * `recyclingKey` clears the old picture when a recycled row gets another address, so it doesn't
 * linger until the new one has loaded.
 */
function Picture({ address }: { address: string }) {
  const { t } = useTranslation();
  return (
    <Touchable label={t("chat.viewImage")} onPress={() => openImage(address)}>
      <Image
        source={getMediaUrl(address)}
        recyclingKey={address}
        alt={t("chat.image")}
        style={styles.picture}
      />
    </Touchable>
  );
}

async function openImage(address: string): Promise<void> {
  const { t } = getTranslation();
  // The values of the choices are the actions themselves, so the answer can be called directly
  // with the address.
  const choice = await dialog.choose({
    title: t("chat.viewImage"),
    message: t("chat.viewImagePrompt"),
    choices: [
      { value: downloadImage, title: t("chat.download"), icon: Download },
      { value: shareImage, title: t("chat.share"), icon: Share },
    ],
  });
  // Without a choice there is no function to call, and nothing happens.
  await choice?.(address);
}

function VideoCircleCard({ message, colors }: Omit<Props, "isDark">) {
  const { t, language } = useTranslation();
  const { content, duration, mapData } = message;
  // A missing status becomes "undefined", which doesn't match, while "EXPIRED" and "expired" both
  // do.
  const isExpired = String(mapData?.mediaStatus).toLowerCase() === "expired";
  // 75 seconds become "1:15". A missing duration or 0 shows the general text about the length
  // instead.
  const length = duration ? formatDuration(duration, language) : t("chat.circle.upTo60");
  return (
    <Card
      icon={Play}
      title={t(isExpired ? "chat.circle.deleted" : "chat.circle.title")}
      detail={isExpired ? t("chat.circle.expired") : t("chat.circle.duration", { value: length })}
      colors={colors}
      onPress={() => openMedia(content, "chat.circle.openFailed")}
    />
  );
}

/**
 * Both `mapData` and its `contact` can be missing, so each step has to exclude null before the
 * next type can be read.
 */
type Contact = NonNullable<NonNullable<DisplayMessage["mapData"]>["contact"]>;

function ContactCard({ contact, colors }: { contact: Contact; colors: BubbleColors }) {
  const { t } = useTranslation();
  const { spiritualName, karmicName, nickname, id, city, country } = contact;
  const names = usePlaceNames();
  const place = names.place({ city, country });
  // The first name that isn't empty wins. With none, the contact with id 9 is titled "ID 9".
  return (
    <Card
      icon={UserRound}
      title={spiritualName || karmicName || nickname || `ID ${id}`}
      detail={place || t("chat.contact")}
      colors={colors}
      onPress={() => open("ContactProfile", { userId: id })}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: 240, height: 240, borderRadius: 18, backgroundColor: "rgba(128,128,128,0.2)" },
});
