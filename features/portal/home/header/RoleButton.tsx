/*
 * Draws the role button and keeps the open state of its info modal. The role's data comes from the
 * session, the colours from the header's look.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { RoleInfoModal } from "features/account";
import Compass from "lucide-react-native/icons/compass";
import Heart from "lucide-react-native/icons/heart";
import InfinitySign from "lucide-react-native/icons/infinity";
import Leaf from "lucide-react-native/icons/leaf";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { HeaderButton } from "./HeaderButton";
import type { HeaderLook } from "./useHeaderLook";

/** Shows the user's role; a press explains which services it highlights. */
export function RoleButton({ look: { role: look, isBranded } }: { look: HeaderLook }) {
  const { t, find } = useTranslation();
  const { roleDescriptor } = useUser();
  const [isOpen, setOpen] = useState(false);
  // Users without a role descriptor get no button. The return has to stay below the hooks, which
  // must run in each render.
  if (!roleDescriptor) return null;
  const { role, highlightColor, servicesHint } = roleDescriptor;
  // `||` also replaces an empty title. The label then looks for a translation under the lower-case
  // title and falls back to the title itself.
  const title = roleDescriptor.title || t("portal.roleFallbackTitle");
  // Closes the modal first, or it would still be open on return from the profile screen.
  const changeRole = () => {
    setOpen(false);
    open("EditProfile");
  };
  return (
    <>
      <HeaderButton
        label={`${t("portal.roleFallbackTitle")}: ${find(`portal.roles.${title.toLowerCase()}`) ?? title}`}
        icon={icons[role] ?? Compass}
        size={isBranded ? 18 : 14}
        look={look}
        onPress={() => setOpen(true)}
      >
        {isBranded ? null : (
          <View style={[StyleSheet.absoluteFill, styles.disc, { backgroundColor: highlightColor }]} />
        )}
      </HeaderButton>
      {isOpen ? (
        <RoleInfoModal
          title={title}
          servicesHint={servicesHint}
          role={role}
          onClose={() => setOpen(false)}
          onEditRole={changeRole}
        />
      ) : null}
    </>
  );
}

/**
 * Keyed by `role`, not by title. Other roles get the compass.
 */
const icons: Partial<Record<string, typeof Compass>> = {
  in_goodness: Leaf,
  yogi: InfinitySign,
  devotee: Heart,
};

/**
 * Needs no radius, as `HeaderCircle` clips its content to the circle.
 */
const styles = StyleSheet.create({ disc: { opacity: 0.9 } });
