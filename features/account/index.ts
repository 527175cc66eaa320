export { getLegalDocumentUrl } from "./legal/legalAddresses";
export { AboutFields } from "./profile/AboutFields";
export { GoalFields } from "./profile/GoalFields";
export { PathFields } from "./profile/PathFields";
export { PhotoTip } from "./profile/PhotoTip";
export {
  DATING_INTENTIONS,
  DATING_TRADITIONS,
  GUNAS,
  IDENTITY_OPTIONS,
  useOptionTitle,
  YOGA_STYLES,
} from "./profile/profileOptions";
export { RoleInfoModal } from "./roles/RoleInfoModal";
export { ROLE_OPTIONS } from "./roles/roleOptions";
