export { OrganizerBadge } from "./OrganizerBadge";
export type { OrganizerStats } from "./organizerStats";
