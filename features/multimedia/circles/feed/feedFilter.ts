import { type PortalRole, resolvePortalRole } from "core/theme/roleThemes";
import type { CircleStatus } from "../circleRecords";
import type { MathaRule } from "../mathaRule";
import type { CircleScope, VideoCircleQuery } from "../videoCirclesService";

/** As it is chosen and typed. */
export interface FeedFilter {
  status: CircleStatus;
  city: string;
  matha: string;
  category: string;
  scope: CircleScope;
  /** Whose circles are shown, by the roles of their authors. Everybody's, when there are none. */
  roles: PortalRole[];
}

export const plainFilter = { status: "active", city: "", matha: "", category: "" } as const;

/** Most people begin among their own. */
export const startFilter = (rule: MathaRule, role?: string, scope: CircleScope = "all"): FeedFilter => ({
  ...plainFilter,
  scope,
  roles: rule.isFree ? [] : [resolvePortalRole(role?.trim().toLowerCase())],
});

/** The last one stays chosen. */
export function toggleRoleScope(roles: PortalRole[], role: PortalRole): PortalRole[] {
  if (!roles.includes(role)) return [...roles, role];
  return roles.length > 1 ? roles.filter((other) => other !== role) : roles;
}

export function writeQuery(filter: FeedFilter, rule: MathaRule, channelId?: number): VideoCircleQuery {
  const { status, city, matha, category, scope, roles } = filter;
  return {
    channelId,
    status,
    city: city.trim(),
    matha: rule.isFree ? matha.trim() : rule.own,
    category: category.trim(),
    roleScope: roles,
    scope,
    limit: 30,
    sort: "newest",
  };
}
