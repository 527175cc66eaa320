/*
 * Reads the approval requests addressed to the current user and lists them as cards, with the one
 * named by `focusApprovalId` moved to the top and highlighted. The reordering happens on each
 * render and not in the query, so a new `focusApprovalId` takes effect on the data that is already
 * loaded.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { FormHeader } from "core/ui/FormHeader";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { datingKeys } from "../datingKeys";
import type { UnionApprovalRequest } from "../datingRecords";
import { datingService } from "../datingService";
import { RequestCard } from "./RequestCard";

interface Props {
  /** The request that the user came for. */
  focusApprovalId?: number;
}

/** Friends' requests to vouch for their dating profiles, which aren't published without that. */
export default function UnionApprovalsScreen({ focusApprovalId }: Props) {
  const { t } = useTranslation();
  // `useUserId` is a hook called inside the key, so this expression has to run on every render.
  // The id in the key keeps one account's requests apart from another's in the cache.
  const requests = useRead({
    queryKey: datingKeys.requests(useUserId()),
    queryFn: () => datingService.getIncomingApprovalRequests(),
  });
  return (
    <Screen header={<FormHeader title={t("dating.incomingApprovalsTitle")} leave={t("common.close")} />}>
      <PagedList
        query={requests}
        items={requests.data && bringForward(requests.data, focusApprovalId)}
        header={<Text tone="secondary">{t("dating.incomingApprovalsHint")}</Text>}
        renderItem={(request) => (
          <RequestCard
            request={request}
            // Repeats the highlight after each reload.
            glow={request.id === focusApprovalId ? requests.dataUpdatedAt : undefined}
          />
        )}
        empty={<Empty icon={HeartHandshake} title={t("dating.incomingApprovalsEmpty")} />}
        gap={12}
      />
    </Screen>
  );
}

/**
 * Builds a new array, since the given one belongs to the query cache. Ids 4, 7, 9 with `wanted` 7
 * become 7, 4, 9. Without `wanted`, or with an id that isn't in the list, the order stays as it
 * was.
 */
const bringForward = (requests: UnionApprovalRequest[], wanted?: number) => [
  ...requests.filter(({ id }) => id === wanted),
  ...requests.filter(({ id }) => id !== wanted),
];
