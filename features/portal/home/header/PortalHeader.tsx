/*
 * Lays out the portal's top bar as two halves of equal width. One call of `useHeaderLook` supplies
 * the colours for the whole bar: the left half uses `left`, the right half `right`, and the role
 * button picks its own part from the full look. The bar keeps no page state: the switch button
 * follows `page` and asks for the other page through `switchPage`.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { openAssistant } from "features/chat";
import { BellButton } from "features/notifications";
import Film from "lucide-react-native/icons/film";
import LayoutGrid from "lucide-react-native/icons/layout-grid";
import List from "lucide-react-native/icons/list";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Settings from "lucide-react-native/icons/settings";
import { StyleSheet, View } from "react-native";
import { usePortalLayout } from "../../layout/PortalLayoutProvider";
import type { PortalPageName } from "../pages/SwitchLog";
import type { SwitchPage } from "../pages/usePages";
import { HeaderButton } from "./HeaderButton";
import { HeaderCircle, headerPlace } from "./HeaderCircle";
import { InviteButton } from "./InviteButton";
import { PortalQmxCircleButton } from "./PortalQmxCircleButton";
import { RoleButton } from "./RoleButton";
import { type ButtonLook, useHeaderLook } from "./useHeaderLook";

interface Props {
  page: PortalPageName;
  switchPage: SwitchPage;
  /**
   * Gets the id of the pressed service, here "video_circles". The settings button doesn't use it
   * and calls `open` directly.
   */
  onServicePress: (serviceId: string) => void;
  /** Renders without costly effects while the portal is still starting. */
  isPlain: boolean;
}

export function PortalHeader({ page, switchPage, onServicePress, isPlain }: Props) {
  const { t } = useTranslation();
  // A hidden service's button is left out altogether, and the buttons after it move up towards the
  // start of the row.
  const { isServiceVisible } = usePortalLayout();
  const look = useHeaderLook(isPlain);
  const { left, right } = look;
  // The switch button names the page it leads to, not the current one. The source passed along
  // with the switch tells from which page's header it came.
  const isGrid = page === "portal";
  return (
    <View style={styles.header}>
      <View style={styles.half}>
        <InviteButton look={left} isPlain={isPlain} />
        {isServiceVisible("video_circles") ? (
          <HeaderButton
            label={t("portal.serviceLabels.video_circles")}
            icon={Film}
            size={16}
            look={left}
            onPress={() => onServicePress("video_circles")}
          />
        ) : null}
        <HeaderButton
          label={t(isGrid ? "portal.pages.widgets" : "portal.pages.portal")}
          icon={isGrid ? LayoutGrid : List}
          size={16}
          look={left}
          onPress={() =>
            isGrid ? switchPage("widgets", "portal_header") : switchPage("portal", "widget_header")
          }
        />
        <PortalQmxCircleButton look={left} onPress={() => open("Wallet")} />
      </View>
      <View style={[styles.half, styles.end]}>
        <AssistantButton look={right} />
        <View style={headerPlace}>
          <View style={styles.bell}>
            <HeaderCircle look={right} />
          </View>
          <BellButton size={18} color={right.ink} circularStyle />
        </View>
        <RoleButton look={look} />
        <HeaderButton
          label={t("portal.serviceLabels.settings")}
          icon={Settings}
          look={right}
          onPress={() => open("AppSettings")}
        />
      </View>
    </View>
  );
}

function AssistantButton({ look }: { look: ButtonLook }) {
  const { t } = useTranslation();
  return (
    <HeaderButton label={t("chat.openAssistant")} icon={MessageCircle} look={look} onPress={openAssistant} />
  );
}

/**
 * Each half gives a button a quarter of its width, up to 44. On a screen 320 wide a half has (320
 * - 8) / 2 = 156, so a button gets 39; at 400 a quarter would be 49 and is capped.
 */
const styles = StyleSheet.create({
  header: { flexDirection: "row", height: 48, alignItems: "center", paddingHorizontal: 4 },
  half: { flex: 1, flexDirection: "row" },
  end: { justifyContent: "flex-end" },
  // Behind the bell, whose badge extends beyond the circle.
  bell: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
