import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Row } from "core/ui/Row";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { roomsQuery } from "../roomQueries";

export default function RoomsHomeScreen() {
  const { t } = useTranslation();
  const rooms = useRead(roomsQuery(useUserId()));
  return (
    <Screen title={t("chat.myRoomsTab")} scroll>
      {rooms.data ? (
        rooms.data.map(({ ID, name, description }) => (
          <Row
            key={ID}
            title={name}
            detail={description}
            onPress={() => open("RoomChat", { roomId: ID, roomName: name })}
          />
        ))
      ) : (
        <ReadState query={rooms} />
      )}
    </Screen>
  );
}
