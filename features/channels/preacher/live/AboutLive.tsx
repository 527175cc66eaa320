/*
 * Presents one broadcast as a status line, a title, a list of facts and a language badge. It only
 * reads the session it is given; changing the language is left to the caller through onLanguage.
 * Names for the language and the status come from two hooks that return lookup functions, called
 * here with the raw codes.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Languages from "lucide-react-native/icons/languages";
import { StyleSheet, View } from "react-native";
import type { ChannelLiveSession } from "../../channelRecords";
import { Facts } from "../Facts";
import { useLanguageName } from "./useLanguageName";
import { useLiveStatus } from "./useLiveStatus";

interface Props {
  live: ChannelLiveSession;
  /**
   * Disables the language chip, so the language can't be changed while another action runs.
   */
  isBusy: boolean;
  /** Only set for users who may change the language. */
  onLanguage?: () => void;
}

/** Title, time and language of a broadcast. */
export function AboutLive({ live, isBusy, onLanguage }: Props) {
  const { t } = useTranslation();
  const { dayAndTime } = useFormat();
  const { colors } = useTheme();
  const nameLanguage = useLanguageName();
  const nameStatus = useLiveStatus();
  const { status, title, broadcastLanguage, scheduledAt, startedAt } = live;
  // Pairs of label and value. The language is named in full here and shown again as a code in the
  // badge below. Both treat a blank code as Russian, and both ignore spaces and case: " es " gives
  // "Español" here and "ES" there.
  const facts = [
    [t("portal.channelDetailsSadhu.live.broadcastLanguage"), nameLanguage(broadcastLanguage)],
    [t("portal.channelDetailsSadhu.live.planned"), dayAndTime(scheduledAt)],
    [t("portal.channelDetailsSadhu.live.started"), dayAndTime(startedAt)],
  ];
  return (
    <View style={styles.about}>
      <Text kind="label" tone={status === "live" ? "accent" : "secondary"}>
        {nameStatus(status)}
      </Text>
      <Text kind="strong" lines={2}>
        {title || t("portal.channelDetailsSadhu.live.cardFallbackTitle")}
      </Text>
      <Facts facts={facts} />
      <View style={styles.language}>
        <View style={[styles.code, { borderColor: colors.border }]}>
          <Text kind="label">{broadcastLanguage.trim().toUpperCase() || "RU"}</Text>
        </View>
        {onLanguage ? (
          <Chip
            icon={Languages}
            title={t("portal.channelDetailsSadhu.live.changeLanguage")}
            onPress={onLanguage}
            disabled={isBusy}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  about: { gap: 4 },
  language: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 6 },
  code: { borderWidth: 1, borderRadius: 8, paddingHorizontal: 8, paddingVertical: 3 },
});
