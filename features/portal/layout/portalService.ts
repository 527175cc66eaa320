import { apiClient } from "core/api/apiClient";
import { isGone } from "core/api/failure";
import { type Json, list, text } from "core/api/records";
import { log } from "core/log";
import { withRequestTime } from "core/query/useInstantValue";
import { getAccessToken, isOfflineDevAccessToken } from "core/session/tokens";
import type { GodModeMathFilter, PortalBlueprint } from "core/session/user";
import { normalizeRole } from "./access";
import type { PortalLayout } from "./portalLayout";
import { readLayout } from "./readLayout";
import { getFallbackBlueprint } from "./start/blueprints";
import type { ServiceVisibilityMap } from "./visibility";

/** Returns the server's blueprint for a role, or else the built-in one. */
export async function fetchPortalBlueprint(role?: string): Promise<PortalBlueprint> {
  const path = `/system/portal-blueprint/${encodeURIComponent(normalizeRole(role) || "user")}`;
  const failure = "Failed to fetch role blueprint, fallback to local map:";
  const answer = await ask(path, failure);
  return answer?.blueprint ? readBlueprint(answer.blueprint) : getFallbackBlueprint(role);
}

/** Returns which services the server hides at the moment. */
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

/** Returns the organisations between which god mode can switch. */
export async function fetchGodModeMathFilters(): Promise<GodModeMathFilter[]> {
  const answer = await ask("/system/god-mode-math-filters", "Failed to fetch god-mode math filters:");
  return list(answer?.mathFilters, ({ mathId, mathName, filters }) => ({
    mathId: text(mathId),
    mathName: text(mathName),
    filters: list(filters, text),
  }));
}

export interface ServerAnswer {
  /** Undefined if the server has none. */
  layout?: PortalLayout;
  /** From `withRequestTime`, as responses may arrive in another order. */
  askedAt: number;
}

/** Returns the server's copy of the layout, or undefined if the request failed. */
export const fetchServerLayout = (): Promise<ServerAnswer | undefined> =>
  withRequestTime(
    () => ask("/user/portal-layout", "Failed to fetch portal layout from server:"),
    (answer, askedAt) => answer && { layout: readLayout(answer.layout), askedAt },
  );

export async function putServerLayout(layout: PortalLayout): Promise<void> {
  const headers = await getAuthHeaders();
  if (!headers) throw new Error("This session has no server");
  await apiClient.put("/user/portal-layout", { layout }, { headers, outlivesPage: true });
}

/**
 * Returns undefined if the session has no server or the request failed: the layout is then kept on this device only.
 */
async function ask(path: string, failure: string): Promise<Json | undefined> {
  try {
    const headers = await getAuthHeaders();
    if (!headers) return undefined;
    return (await apiClient.get(path, { headers })).data;
  } catch (error) {
    if (isGone(error)) return {}; // 404: nothing has been saved yet
    log.failure(failure, error);
    return undefined;
  }
}

let isOfflineNoted = false;

/** Sets the token explicitly, so that a user's request can't be sent with the next user's token. */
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
