import { type PortalRole, resolvePortalRole } from "core/theme/roleThemes";
import type { CircleStatus } from "../circleRecords";
import type { TraditionRule } from "../traditionRule";
import type { CircleScope, VideoCircleQuery } from "../videoCirclesService";

/** State of the filter form. */
export interface FeedFilter {
  status: CircleStatus;
  city: string;
  tradition: string;
  category: string;
  scope: CircleScope;
  /** Shows circles whose author has one of these roles. Empty: all circles. */
  roles: PortalRole[];
}

export const plainFilter = { status: "active", city: "", tradition: "", category: "" } as const;

/** By default the feed shows circles by authors with the user's own role. */
export const startFilter = (rule: TraditionRule, role?: string, scope: CircleScope = "all"): FeedFilter => ({
  ...plainFilter,
  scope,
  roles: rule.isFree ? [] : [resolvePortalRole(role?.trim().toLowerCase())],
});

/** At least one role stays selected. */
export function toggleRoleScope(roles: PortalRole[], role: PortalRole): PortalRole[] {
  if (!roles.includes(role)) return [...roles, role];
  return roles.length > 1 ? roles.filter((other) => other !== role) : roles;
}

export function writeQuery(filter: FeedFilter, rule: TraditionRule, channelId?: number): VideoCircleQuery {
  const { status, city, tradition, category, scope, roles } = filter;
  return {
    channelId,
    status,
    city: city.trim(),
    matha: rule.isFree ? tradition.trim() : rule.own,
    category: category.trim(),
    roleScope: roles,
    scope,
    limit: 30,
    sort: "newest",
  };
}
