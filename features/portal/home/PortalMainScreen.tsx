/*
 * Connects start-up, background, pages and route parameters, and decides how much of the portal is
 * rendered. The stage leads from `StartUpShell` through a plain `Portal` ("light") to the full
 * one. Shell and portal both report their layout through `markLaidOut`, and `BootOverlay` lies on
 * top for as long as `isBooting` holds.
 */
import { StyleSheet, View } from "react-native";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { usePortalBackground } from "./background/usePortalBackground";
import { Portal } from "./Portal";
import { usePages } from "./pages/usePages";
import { BootOverlay } from "./start/BootOverlay";
import { StartUpShell } from "./start/StartUpShell";
import { useBoot } from "./start/useBoot";
import { useRenderStress } from "./start/useRenderStress";
import { useStage } from "./start/useStage";
import { findFirstPage, type PortalParams, useRouteParams } from "./useRouteParams";
import { useServicePress } from "./useServicePress";

/** The start screen for signed-in users. */
export default function PortalMainScreen(params: PortalParams) {
  const { isLoading, isVisibilityKnown } = usePortalLayout();
  const background = usePortalBackground();
  // Only a picture has to be loaded, so colours and gradients give `useBoot` nothing to wait for.
  const picture = background.type === "image" ? background.background : undefined;
  const { isBooting, markLaidOut } = useBoot(picture, isLoading);
  const stage = useStage(isBooting);
  const pages = usePages(findFirstPage(params));
  const openService = useServicePress();
  // Gets the page functions and `openService` in one object, so it has to come after the hooks
  // that create them.
  useRouteParams(params, { ...pages, openService, isVisibilityKnown });
  useRenderStress();

  return (
    <View style={styles.fill}>
      {stage === "shell" ? (
        <StartUpShell onLayout={markLaidOut} />
      ) : (
        <Portal
          background={background}
          pages={pages}
          onServicePress={openService}
          isPlain={stage === "light"}
          onLaidOut={markLaidOut}
        />
      )}
      {isBooting ? <BootOverlay /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
