import { log } from "core/log";
import { replaceWith } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Loading } from "core/ui/states";
import { useEffect } from "react";
import { keepInvite } from "./invites";

/** The door for invitation links, and the first screen of everybody who isn't signed in. */
export default function RoomInviteEntryScreen({ token = "" }: { token?: string }) {
  const { isLoggedIn } = useUser();
  const invite = token.trim();
  useEffect(() => {
    if (isLoggedIn) return replaceWith("RoomsHome");
    const kept = invite ? keepInvite(invite) : Promise.resolve();
    kept
      .catch((error) => log.failure("Failed to keep the room invite:", error))
      .then(() => replaceWith("Login"));
  }, [isLoggedIn, invite]);
  return <Loading />;
}
