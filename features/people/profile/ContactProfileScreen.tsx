/*
 * Loads one person and chooses what to show: the details, a notice that nobody was found, or the
 * state of the loading. The header and footer follow the same value, so the name and the
 * friendship buttons appear only once there is a person to show.
 */
import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { resolveUserDisplayName } from "core/people/displayNames";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { Empty, ReadState } from "core/ui/states";
import UserRoundX from "lucide-react-native/icons/user-round-x";
import type { PeopleRoutes } from "../routes";
import { BackgroundWrapper } from "./BackgroundWrapper";
import { FriendActions } from "./FriendActions";
import { PersonDetails } from "./PersonDetails";

/** Public profile of a person. Can be the user's own, for example when opened as a trip's organiser. */
export default function ContactProfileScreen({ userId: personId }: PeopleRoutes["ContactProfile"]) {
  const { t } = useTranslation();
  const userId = useUserId();
  // With a stale time of 0, a cached person shows at once and is still requested again on opening.
  const query = useRead({ ...personQuery(userId, personId), staleTime: 0 });
  // Null means that there is nobody to show, which includes a deleted person; undefined means that
  // nothing has been loaded yet.
  const person = query.data?.isDeleted ? null : query.data;
  // A cached null may be outdated, so the notice waits until no fetch is running or paused.
  const isNobody = person === null && query.fetchStatus === "idle";
  return (
    <BackgroundWrapper
      header={
        <Header
          title={t("contacts.profile")}
          name={
            person ? resolveUserDisplayName(person, { fallbackLabel: t("contacts.userFallback") }) : undefined
          }
          onBack={() => goBackOr("Portal", { initialTab: "contacts" })}
        />
      }
      footer={person && personId !== userId ? <FriendActions person={person} /> : undefined}
      scroll={!!person}
    >
      {person ? (
        <PersonDetails person={person} />
      ) : isNobody ? (
        <Empty icon={UserRoundX} title={t("contacts.notFound")} />
      ) : (
        <ReadState query={query} />
      )}
    </BackgroundWrapper>
  );
}
