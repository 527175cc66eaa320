import { useIsFocused, useNavigationState } from "@react-navigation/native";
import { onlineManager } from "@tanstack/react-query";
import { UserError } from "core/api/failure";
import { useBottomBarHeight } from "core/frame/bottomBar";
import { ScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import type { AnyRoute } from "core/navigation/routes";
import { getScreen, loadScreen, type ScreenComponent } from "core/navigation/screens";
import { useCanGoBack } from "core/navigation/useCanGoBack";
import { Boundary } from "core/ui/Boundary";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { Empty, Failed, Loading } from "core/ui/states";
import { useAnnouncement } from "core/ui/useAnnouncement";
import Sparkles from "lucide-react-native/icons/sparkles";
import Unplug from "lucide-react-native/icons/unplug";
import { isPageOutdated } from "platform/newVersion";
import { reloadTab } from "platform/otherTabs";
import { useEffect, useState } from "react";
import { Platform, StyleSheet, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { hasMemberProviders, loadMemberProviders } from "./members/LazyMemberProviders";
import { WithMemberContexts } from "./members/memberContexts";
import { isOpenTo, type RouteName, routes } from "./routes";

interface Props {
  route: { key: string; name: string; params?: object };
}

/** Renders the screen of any route, with the route's parameters as props. */
export function ScreenHost({ route: { key, name, params } }: Props) {
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const barHeight = useBottomBarHeight();
  const { presentation, isFullHeight, isPlayer } = routes[name as RouteName];
  // iOS shows modal screens, and those above them, as cards below the status bar.
  const isModal = useNavigationState(({ routes: open }) => Platform.OS === "ios" && isAboveModal(open, key));
  const isCard = isModal && presentation !== "fullScreen";
  const isAboveBar = isPlayer || isModal;
  // In browsers a covered screen keeps its size, or its lists would lose their scroll position.
  const isHidden = Platform.OS === "web" && !isFocused;
  const covered = isCard ? 0 : top;
  const space = { paddingTop: isFullHeight ? 0 : covered, paddingBottom: isAboveBar ? 0 : barHeight };
  return (
    <View style={[styles.fill, space, isHidden && styles.hidden]}>
      <ScreenPlace value={{ top: covered, isBelowBar: !isFullHeight, isInFront: isFocused }}>
        <ScreenCode name={name as RouteName} params={params} />
      </ScreenPlace>
    </View>
  );
}

/** Whether the screen or one below it is modal. */
const isAboveModal = (open: { key: string; name: string }[], key: string): boolean =>
  open
    .slice(0, open.findIndex((screen) => screen.key === key) + 1)
    .some(({ name }) => routes[name as RouteName].presentation !== undefined);

/** Loads the screen's code if `open` hasn't done so already: on a slow connection, after a deep link or a sign-in. */
function ScreenCode({ name, params }: { name: RouteName; params?: object }) {
  const { t } = useTranslation();
  const route = routes[name];
  const [LoadedScreen, setLoadedScreen] = useState(() => getCode(route));
  /** Why the code couldn't be fetched (browsers only): offline, or the server has only a newer version by now. */
  const [trouble, setTrouble] = useState<"offline" | "version">();

  useEffect(() => {
    if (LoadedScreen || trouble) return;
    loadCode(route).then(
      (screen) => setLoadedScreen(() => screen),
      async () => setTrouble((await isPageOutdated()) ? "version" : "offline"),
    );
  }, [route, LoadedScreen, trouble]);
  useEffect(() => {
    if (trouble === "offline")
      return onlineManager.subscribe((isOnline) => isOnline && setTrouble(undefined));
  }, [trouble]);

  // The screen can't render its own header yet, but the back button has to be there.
  if (!LoadedScreen)
    return (
      <Screen title="">
        {trouble === "offline" ? (
          <Failed error={new UserError(t("app.noConnection"))} onRetry={() => setTrouble(undefined)} />
        ) : trouble === "version" ? (
          <NewVersion />
        ) : (
          <Loading />
        )}
      </Screen>
    );

  const screen = <LoadedScreen {...params} />;
  return (
    <Boundary fallback={(retry) => <Broken onRetry={retry} />}>
      {isForMembers(route) ? <WithMemberContexts>{screen}</WithMemberContexts> : screen}
    </Boundary>
  );
}

const isForMembers = (route: AnyRoute) => !isOpenTo(route, false);

/** Members' screens also need the member providers. */
const getCode = (route: AnyRoute): ScreenComponent | undefined =>
  isForMembers(route) && !hasMemberProviders() ? undefined : getScreen(route);

async function loadCode(route: AnyRoute): Promise<ScreenComponent> {
  const [screen] = await Promise.all([loadScreen(route), isForMembers(route) && loadMemberProviders()]);
  return screen;
}

function NewVersion() {
  const { t } = useTranslation();
  const [title, body] = [t("app.newVersion.title"), t("app.newVersion.body")];
  useAnnouncement(title, body);
  return (
    <Empty icon={Sparkles} title={title} body={body}>
      <Button title={t("app.loadAgain")} onPress={() => reloadTab()} />
    </Empty>
  );
}

function Broken({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  const canGoBack = useCanGoBack();
  return (
    <Screen title="">
      <Empty icon={Unplug} title={t("app.broken.title")} body={t("app.broken.body")}>
        <Button title={t("common.retry")} onPress={onRetry} />
        {canGoBack ? <Button kind="secondary" title={t("common.back")} onPress={goBack} /> : null}
      </Empty>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Missing in React Native's types: only browsers have it.
  hidden: { visibility: "hidden" } as ViewStyle,
});
