/*
 * Shows a preacher's biography card from the profile query, which is also handed to ReadPart.
 * About decides whether the profile holds any content: if it does, Life draws it, otherwise
 * ReadPart gets a text for the empty case. The edit button depends on the role alone, so an
 * editor's card includes it for an empty profile too. In the short form Life cuts the biography
 * and the events, while the facts stay whole.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import PencilLine from "lucide-react-native/icons/pencil-line";
import { StyleSheet, View } from "react-native";
import type { Channel, ChannelRole, PreacherProfile } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { Facts } from "./Facts";
import { usePreacherProfile } from "./preacherQueries";
import { sortEvents } from "./sortEvents";

interface Props {
  channel: Channel;
  role?: ChannelRole;
  /** Shows only the beginning of the biography. */
  isShort?: boolean;
}

/** The preacher's biography and personal details. */
export function About({ channel, role, isShort }: Props) {
  const { t } = useTranslation();
  const query = usePreacherProfile(channel.ID);
  const profile = query.data;
  // Strings and lists both have a length, so one test covers every field: a lone birth place or a
  // single event is enough to count as filled.
  const isFilled = profile && Object.values(profile).some((value) => value.length > 0);
  // A title made only of spaces falls back to the general name.
  const name = channel.title.trim() || t("portal.channelRoadmapManage.channelFallback");
  return (
    <Card>
      <ReadPart
        title={t("portal.channelDetailsSadhu.bio.about", { name })}
        query={query}
        empty={isFilled ? undefined : t("portal.channelDetailsSadhu.bio.empty")}
      >
        {isFilled ? <Life profile={profile} isShort={isShort} /> : null}
        {canEditPosts(role) ? (
          <Button
            kind="secondary"
            icon={PencilLine}
            title={t("portal.channelDetailsSadhu.bio.edit")}
            onPress={() => open("ChannelPreacherBioManage", { channelId: channel.ID })}
          />
        ) : null}
      </ReadPart>
    </Card>
  );
}

function Life({ profile, isShort }: { profile: PreacherProfile; isShort?: boolean }) {
  const { t } = useTranslation();
  const { day } = useFormat();
  const { bio, birthDate, birthPlace, departureDate, organizationName, events } = profile;
  // The first part has a text even when `day` gives nothing, so a known place without a date reads
  // as "not specified • place".
  const birth = [day(birthDate) || t("portal.channelDetailsSadhu.bio.dateNotSpecified"), birthPlace];
  // Facts drops a row whose value is empty. The birth row tests its two sources first, because the
  // text for a missing date would otherwise keep the row alive for a profile with neither date nor
  // place.
  const facts = [
    [
      t("portal.channelDetailsSadhu.bio.birth"),
      birthDate || birthPlace ? birth.filter(Boolean).join(" • ") : "",
    ],
    [t("portal.channelDetailsSadhu.bio.departureDate"), departureDate && day(departureDate)],
    [t("portal.channelDetailsSadhu.bio.organizationMath"), organizationName.trim()],
  ];
  // Sorted before it is cut, so the short form takes the first three in sorted order, not in
  // stored order. An undefined end makes `slice` keep the whole list.
  const told = sortEvents(events).slice(0, isShort ? 3 : undefined);
  return (
    <>
      {bio.trim() ? <Text lines={isShort ? 4 : undefined}>{bio.trim()}</Text> : null}
      <View style={styles.facts}>
        <Facts facts={facts} />
      </View>
      {told.length > 0 ? <Text kind="strong">{t("portal.channelDetailsSadhu.bio.keyEvents")}</Text> : null}
      {told.map(({ id, title, eventDate, description }) => (
        <View key={id}>
          <Text kind="label" lines={2}>
            {title}
          </Text>
          {eventDate ? (
            <Text kind="caption" tone="accent">
              {day(eventDate)}
            </Text>
          ) : null}
          {description ? (
            <Text kind="caption" tone="secondary" lines={2}>
              {description}
            </Text>
          ) : null}
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ facts: { gap: 4 } });
