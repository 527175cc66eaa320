import { useIsFocused } from "@react-navigation/native";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Loading } from "core/ui/states";
import { useEffect } from "react";
import type { AccountRoutes } from "../routes";
import { CompleteProfile } from "./CompleteProfile";
import { CreateAccount } from "./CreateAccount";

/** Makes an account for a newcomer. Who has one already is never given another, and may complete their profile. */
export default function RegistrationScreen({
  phase = "initial",
  inviteCode,
  next,
}: NonNullable<AccountRoutes["Registration"]>) {
  const { user } = useUser();
  if (!user) return <CreateAccount invitedWith={inviteCode} />;
  const isIncomplete = user.isProfileComplete !== true;
  return phase === "profile" || isIncomplete ? <CompleteProfile user={user} next={next} /> : <GoToPortal />;
}

function GoToPortal() {
  // A sign-up that has just ended further up finds its own way.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) open("Portal");
  }, [isFocused]);
  return <Loading />;
}
