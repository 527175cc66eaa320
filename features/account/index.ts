export { getLegalDocumentUrl } from "./legal/legalAddresses";
export { PathFields } from "./profile/PathFields";
export {
  DATING_TRADITIONS,
  GUNAS,
  IDENTITY_OPTIONS,
  useOptionTitle,
  YOGA_STYLES,
} from "./profile/profileOptions";
export { RoleInfoModal } from "./roles/RoleInfoModal";
export { ROLE_OPTIONS, useRoleTexts } from "./roles/roleOptions";
