import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";

/** Whether the request failed because the session has expired. */
export const isAboutSignIn = (error: unknown): boolean =>
  error instanceof Error && /auth/i.test(error.message);

/** Leads to the log-in, which is closed to signed-in users: they are signed out first. */
export function useSignInAgain(): () => void {
  const { isLoggedIn, logout } = useUser();
  return () => {
    if (isLoggedIn) void logout();
    else open("Login");
  };
}
