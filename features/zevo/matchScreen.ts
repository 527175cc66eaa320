/** Where a match goes on, by its status. */
export function matchScreen(status: string): "ZevoLobby" | "ZevoMatch" | "ZevoResults" {
  if (status === "finished") return "ZevoResults";
  return status === "active" ? "ZevoMatch" : "ZevoLobby";
}
