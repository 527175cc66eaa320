import { useIsFocused } from "@react-navigation/native";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Loading } from "core/ui/states";
import { useEffect } from "react";
import type { AccountRoutes } from "../routes";
import { CompleteProfile } from "./CompleteProfile";
import { CreateAccount } from "./CreateAccount";

/** Creates an account for a guest. A signed-in user can only complete the profile. */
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
  // A sign-up that has just ended on a screen above does its own navigation.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) open("Portal");
  }, [isFocused]);
  return <Loading />;
}
