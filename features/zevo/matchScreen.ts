/** Returns the screen for a match with this status. */
export function matchScreen(status: string): "ZevoLobby" | "ZevoMatch" | "ZevoResults" {
  if (status === "finished") return "ZevoResults";
  return status === "active" ? "ZevoMatch" : "ZevoLobby";
}
