/*
 * Brings together what is fixed about each role, such as its picture, colour and services, and
 * looks up its texts. The options are built once, when the module loads. The texts come from hooks
 * instead, because they depend on the language at the time of rendering.
 */
import devotee from "assets/roles/devotee.png";
import inGoodness from "assets/roles/in_goodness.png";
import user from "assets/roles/user.png";
import yogi from "assets/roles/yogi.png";
import { useTranslation } from "core/language/useTranslation";
import { type PortalRole, ROLE_THEMES, resolvePortalRole } from "core/theme/roleThemes";
import type { LucideIcon } from "lucide-react-native";
import Compass from "lucide-react-native/icons/compass";
import Heart from "lucide-react-native/icons/heart";
import InfinitySign from "lucide-react-native/icons/infinity";
import Leaf from "lucide-react-native/icons/leaf";
import type { ImageSourcePropType } from "react-native";

export interface RoleOption {
  id: PortalRole;
  image: ImageSourcePropType;
  icon: LucideIcon;
  highlightColor: string;
  /** Services that the portal lists first for this role. */
  servicesHint: string[];
}

/**
 * Has to stand above `ROLE_OPTIONS`, which reads it through `describe` while the module loads.
 */
const services: Record<PortalRole, string[]> = {
  user: ["Media", "News", "Library", "Education"],
  in_goodness: ["Cafe", "Education", "Services"],
  yogi: ["Services", "Yatra", "Media"],
  devotee: ["Seva", "Charity", "Yatra", "News"],
};

/** The roles that users can choose. */
export const ROLE_OPTIONS: readonly RoleOption[] = [
  describe("user", user, Compass),
  describe("in_goodness", inGoodness, Leaf),
  describe("yogi", yogi, InfinitySign),
  describe("devotee", devotee, Heart),
];

/**
 * A function declaration is hoisted, which is why the list above can already call it.
 */
function describe(id: PortalRole, image: ImageSourcePropType, icon: LucideIcon): RoleOption {
  return { id, image, icon, highlightColor: ROLE_THEMES[id].accent, servicesHint: services[id] };
}

/**
 * The cast relies on an entry in `ROLE_OPTIONS` for every `PortalRole`. The compiler doesn't check
 * this, so a new role must be added there too.
 */
export function getRoleOption(role?: string): RoleOption {
  const id = resolvePortalRole(role);
  return ROLE_OPTIONS.find((option) => option.id === id) as RoleOption;
}

/**
 * Names as used in the translation keys: `in_goodness` leads to `roleDetail.roles.inGoodness`,
 * with `Sub` or `Desc` appended for the other two texts.
 */
const textNames = { user: "user", in_goodness: "inGoodness", yogi: "yogi", devotee: "devotee" } as const;

/**
 * Returns a function, so that the hook runs unconditionally and the role is chosen afterwards.
 */
export function useRoleTexts() {
  const { t } = useTranslation();
  return (role: PortalRole) => {
    const name = textNames[role];
    return {
      title: t(`roleDetail.roles.${name}`),
      subtitle: t(`roleDetail.roles.${name}Sub`),
      description: t(`roleDetail.roles.${name}Desc`),
    };
  };
}

/** Returns a function that translates the name of a service, or returns it unchanged if there is no translation. */
export function useServiceTitle(): (name: string) => string {
  const { find } = useTranslation();
  return (name) => find(`services.titles.${name.toLowerCase()}`) ?? name;
}
