/*
 * Fills the rooms list when the chosen tab has no rooms, with a text that depends on the tab.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Empty } from "core/ui/states";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Plus from "lucide-react-native/icons/plus";
import type { RoomsTab } from "./RoomsHeader";

interface Props {
  tab: RoomsTab;
  onCreate: () => void;
}

export function NoRooms({ tab, onCreate }: Props) {
  const { t } = useTranslation();
  // Only the "my" tab offers to create a room. The open tab just explains that there are none, so
  // onCreate is unused there.
  return (
    <Card>
      <Empty
        icon={MessageCircle}
        title={t("chat.noRooms")}
        body={t(tab === "my" ? "chat.rooms.createFirst" : "chat.openRoomsEmpty")}
      >
        {tab === "my" ? (
          <Button kind="secondary" icon={Plus} title={t("chat.rooms.create")} onPress={onCreate} />
        ) : null}
      </Empty>
    </Card>
  );
}
