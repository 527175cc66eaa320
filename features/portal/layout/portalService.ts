import { apiClient } from "core/api/apiClient";
import { isGone } from "core/api/failure";
import { type Json, list, text } from "core/api/records";
import { log } from "core/log";
import { getAccessToken, isOfflineDevAccessToken } from "core/session/tokens";
import type { GodModeMathFilter, PortalBlueprint } from "core/session/user";
import { normalizeRole } from "./access";
import type { PortalLayout } from "./portalLayout";
import { readLayout } from "./readLayout";
import { getFallbackBlueprint } from "./start/blueprints";
import type { ServiceVisibilityMap } from "./visibility";

/** What the server has shaped for a role, or what the app knows of the role by itself. */
export async function fetchPortalBlueprint(role?: string): Promise<PortalBlueprint> {
  const path = `/system/portal-blueprint/${encodeURIComponent(normalizeRole(role) || "user")}`;
  const failure = "Failed to fetch role blueprint, fallback to local map:";
  const answer = await ask(path, failure);
  return answer?.blueprint ? readBlueprint(answer.blueprint) : getFallbackBlueprint(role);
}

/** The services that the server hides for now. */
export async function fetchPortalServiceVisibility(): Promise<ServiceVisibilityMap> {
  const answer = await ask(
    "/system/portal-services-visibility",
    "Failed to fetch portal service visibility:",
  );
  const entries = Object.entries(answer?.services ?? {}).map(([serviceId, entry]) => [
    serviceId,
    { visible: (entry?.visible as unknown) !== false, maintenanceMessage: text(entry?.maintenanceMessage) },
  ]);
  return Object.fromEntries(entries);
}

/** The organisations by which god mode can look at the app. */
export async function fetchGodModeMathFilters(): Promise<GodModeMathFilter[]> {
  const answer = await ask("/system/god-mode-math-filters", "Failed to fetch god-mode math filters:");
  return list(answer?.mathFilters, ({ mathId, mathName, filters }) => ({
    mathId: text(mathId),
    mathName: text(mathName),
    filters: list(filters, text),
  }));
}

/** Without a layout where the server keeps none. */
export interface ServerAnswer {
  layout?: PortalLayout;
}

/** The server's copy of the layout. No answer at all means that nobody knows whether there is one. */
export async function fetchServerLayout(): Promise<ServerAnswer | undefined> {
  const answer = await ask("/user/portal-layout", "Failed to fetch portal layout from server:");
  return answer && { layout: readLayout(answer.layout) };
}

export async function putServerLayout(layout: PortalLayout): Promise<void> {
  const headers = await getAuthHeaders();
  if (!headers) throw new Error("There is no server in this session");
  await apiClient.put("/user/portal-layout", { layout }, { headers, outlivesPage: true });
}

/** Nothing where there is no server to ask, or no answer: the portal then lives on this device alone. */
async function ask(path: string, failure: string): Promise<Json | undefined> {
  try {
    const headers = await getAuthHeaders();
    if (!headers) return undefined;
    return (await apiClient.get(path, { headers })).data;
  } catch (error) {
    if (isGone(error)) return {}; // there is none yet
    log.failure(failure, error);
    return undefined;
  }
}

let isOfflineNoted = false;

/** Names the token itself, so that nothing of one person can go out in the name of the next. */
async function getAuthHeaders(): Promise<{ Authorization: string } | undefined> {
  const token = await getAccessToken();
  if (!isOfflineDevAccessToken(token)) return token ? { Authorization: `Bearer ${token}` } : undefined;
  if (!isOfflineNoted)
    log.info("[PortalLayout] Offline DEV mode detected, using local fallback without server sync");
  isOfflineNoted = true;
  return undefined;
}

function readBlueprint(blueprint: Json): PortalBlueprint {
  return {
    role: text(blueprint.role),
    title: text(blueprint.title),
    description: text(blueprint.description),
    highlightColor: text(blueprint.highlightColor),
    quickAccess: list(blueprint.quickAccess, text),
    heroServices: list(blueprint.heroServices, text),
    servicesHint: list(blueprint.servicesHint, ({ serviceId, title, filters }) => ({
      serviceId: text(serviceId),
      title: text(title),
      filters: list(filters, text),
    })),
  };
}
