/*
 * Lists the less used destinations of the dating section in a sheet. Two rows leave for another
 * screen and close the sheet on the way, while the preview is handed to the parent, which swaps
 * one sheet for the other. The number of waiting approvals comes from the query that ListHead
 * reads too.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Badge } from "core/ui/Badge";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import Eye from "lucide-react-native/icons/eye";
import Images from "lucide-react-native/icons/images";
import UserCheck from "lucide-react-native/icons/user-check";
import { approvalCountQuery } from "../datingQueries";

interface Props {
  onPreview: () => void;
  onClose: () => void;
}

export function MoreSheet({ onPreview, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { data: waiting = 0 } = useRead(approvalCountQuery(userId));
  // Wraps a destination into a press handler that closes the sheet before it navigates, so the
  // sheet isn't still open on return. The preview row does without it, because onPreview already
  // replaces the open layer.
  const leave = (go: () => void) => () => {
    onClose();
    go();
  };
  return (
    <Sheet title={t("common.more")} onClose={onClose}>
      <Row icon={Eye} title={t("dating.preview")} detail={t("dating.previewHint")} onPress={onPreview} />
      <Row
        icon={Images}
        title={t("dating.media")}
        detail={t("dating.managePhotos")}
        onPress={leave(() => userId && open("MediaLibrary", { userId }))}
      />
      <Row
        icon={UserCheck}
        title={t("dating.unionApprovals")}
        detail={t("dating.incomingApprovalsHint")}
        end={waiting > 0 ? <Badge count={waiting} /> : undefined}
        onPress={leave(() => open("UnionApprovals"))}
      />
    </Sheet>
  );
}
