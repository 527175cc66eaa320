export type {
  EkadashiCalendarEvent,
  EkadashiCalendarMonth,
  EkadashiImportStatus,
  EkadashiOrganization,
  EkadashiPushPreference,
} from "./ekadashi/ekadashiRecords";
export { canAccessZovadCalendarRole } from "./layout/access";
export { PortalLayoutContext, PortalLayoutProvider, usePortalLayout } from "./layout/PortalLayoutProvider";
export type { PortalLayout } from "./layout/portalLayout";
export type { ServiceVisibilityMap } from "./layout/visibility";
