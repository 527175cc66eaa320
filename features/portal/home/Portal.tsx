/*
 * Assembles the portal: background, header, a pager holding grid and widgets, dock and page
 * indicator. The open page is owned by the caller and comes in through `pages`, and header, pager,
 * grid and widgets report back through its functions. The flags for drags and overlays live here,
 * because the grid and the widgets raise them while the pager has to react. `isPlain` reduces the
 * tree to what the first frames need, and the rest appears once it turns false.
 */
import { ScreenScaffold } from "core/frame/ScreenScaffold";
import { GodModeFiltersPanel } from "core/godMode/GodModeFiltersPanel";
import { useTranslation } from "core/language/useTranslation";
import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { useUser } from "core/session/UserProvider";
import { useSetting } from "core/settings/useSetting";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PortalGrid } from "../grid/PortalGrid";
import { PortalQuickAccessDock } from "../grid/PortalQuickAccessDock";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { LazyWidgets } from "../widgets/LazyWidgets";
import { type PortalBackground, PortalBackgroundLayer } from "./background/PortalBackgroundLayer";
import { PortalStatusBar } from "./background/PortalStatusBar";
import { RisingSun } from "./background/RisingSun";
import { PortalHeader } from "./header/PortalHeader";
import { LockedServiceHint } from "./LockedServiceHint";
import { PageIndicator } from "./PageIndicator";
import { PortalPager } from "./pages/PortalPager";
import type { usePages } from "./pages/usePages";
import { useServiceBadges } from "./useServiceBadges";

interface Props {
  background: PortalBackground;
  /**
   * The type follows the hook, so a changed return value of `usePages` shows up here at compile
   * time.
   */
  pages: ReturnType<typeof usePages>;
  onServicePress: (serviceId: string) => void;
  /** Renders without costly effects while an Android phone is still starting. */
  isPlain: boolean;
  /**
   * Called when the grid reports its initial layout.
   */
  onLaidOut: () => void;
}

/** Pager with the grid and the widgets, between the header and the dock. */
export function Portal({ background, pages, onServicePress, isPlain, onLaidOut }: Props) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const screenVisualStyle = useSetting("screenVisualStyle");
  const { roleDescriptor, user, godModeFilters, activeMathId, setActiveMath } = useUser();
  const { isEditMode, setEditMode } = usePortalLayout();
  // A hook can't be skipped by a condition, so the plain stage is passed on as an argument.
  const serviceBadges = useServiceBadges(!isPlain);
  // While one of these four flags is set, or in edit mode, the pager is locked. Without the lock,
  // dragging a tile sideways could also swipe to the other page.
  const [isTileDragged, setTileDragged] = useState(false);
  const [isFolderOpen, setFolderOpen] = useState(false);
  const [isWidgetDragged, setWidgetDragged] = useState(false);
  const [isPickerOpen, setPickerOpen] = useState(false);
  // The widget picker handles "Back" itself: it is open before edit mode ends.
  useCloseOnBack(isEditMode && !isPickerOpen, () => setEditMode(false));

  const { page, switchPage, isAnimated, markReady } = pages;
  // The classic style shows the user's own background, so the scaffold has to be transparent. The
  // other styles get the aura and the sun instead. While `isPlain` is true, all three are off.
  const isClassic = screenVisualStyle === "classic";
  // Without a role descriptor no service is highlighted.
  const roleHighlights = roleDescriptor?.heroServices ?? [];
  // Spread after `background`, so it replaces just type and value. A picture "own.jpg" with the
  // fallback "#FAF7F0" becomes the plain colour "#FAF7F0", and no picture is loaded. The content
  // sees this through `useGround` too, and picks its colours for a plain background.
  const plainGround = { type: "color", background: background.fallbackColor } as const;
  // Parts left out while `isPlain` is true are replaced by null instead of being taken out of the
  // tree. React matches children by position, so the grid keeps its place among its siblings, and
  // with it its state, when the costly parts arrive.
  return (
    <PortalBackgroundLayer {...background} {...(isPlain && plainGround)}>
      <ScreenScaffold
        variant="portal"
        enableAura={!isClassic && !isPlain}
        transparentBackground={isClassic && !isPlain}
      >
        <PortalStatusBar />
        {isClassic || isPlain ? null : <RisingSun />}
        <View style={[styles.fill, { paddingTop: top, paddingBottom: bottom }]}>
          <HiddenTitle>{t(`portal.pages.${page}`)}</HiddenTitle>
          <PortalHeader
            page={page}
            switchPage={switchPage}
            onServicePress={onServicePress}
            isPlain={isPlain}
          />
          <PortalPager
            page={page}
            isAnimated={isAnimated}
            isLocked={isEditMode || isTileDragged || isFolderOpen || isWidgetDragged || isPickerOpen}
            onSwipe={(target) => switchPage(target, `${page === "portal" ? "portal" : "widget"}_swipe`)}
            grid={
              <>
                {isPlain ? null : (
                  <>
                    <GodModeFiltersPanel
                      filters={user?.godModeEnabled ? godModeFilters : []}
                      activeMathId={activeMathId}
                      onSelectMath={setActiveMath}
                    />
                    <LockedServiceHint />
                  </>
                )}
                <PortalGrid
                  onServicePress={onServicePress}
                  onOpenWidgets={() => switchPage("widgets", "edit_toolbar")}
                  roleHighlights={roleHighlights}
                  serviceBadges={serviceBadges}
                  onInitialLayoutReady={() => {
                    // One layout event serves two receivers: the page logic learns that this page
                    // is ready, and the start-up logic that the portal is laid out. The widgets
                    // report only to the first.
                    markReady("portal");
                    onLaidOut();
                  }}
                  hideQuickAccessDock
                  onDraggingStateChange={setTileDragged}
                  onBlockingOverlayChange={setFolderOpen}
                />
              </>
            }
            widgets={
              <LazyWidgets
                isOpen={page === "widgets"}
                isPickerOpen={isPickerOpen}
                onSetPickerOpen={setPickerOpen}
                onDraggingChange={setWidgetDragged}
                onPageReady={() => markReady("widgets")}
              />
            }
          />
          {isPlain ? null : (
            <>
              <PortalQuickAccessDock
                onServicePress={onServicePress}
                hidden={page === "portal" && isEditMode}
                forceReadOnly={page === "widgets"}
                roleHighlights={roleHighlights}
                serviceBadges={serviceBadges}
              />
              <PageIndicator page={page} />
            </>
          )}
        </View>
      </ScreenScaffold>
    </PortalBackgroundLayer>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
