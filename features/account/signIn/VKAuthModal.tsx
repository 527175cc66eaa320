/*
 * Shows VK's sign-in page and watches for the callback address that ends the sign-in. Addresses
 * arrive in three ways: from the injected script's messages, from the web view asking whether it
 * may open one, and from its reports of moves. All three lead to one function, which passes the
 * first callback to the parent and blocks its opening. The modal doesn't close itself after that;
 * the parent has to stop rendering it.
 */
import { useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import { Layer } from "core/ui/Layer";
import { Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import { WebPage } from "platform/WebPage";
import type { WebPageControls } from "platform/WebPage.types";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isVKAuthCallbackUrl } from "../callbackLinks";

interface Props {
  authorizeUrl: string;
  onClose: () => void;
  /** Called with the callback address, which the page itself never opens. */
  onComplete: (address: string) => void;
}

// The address can also change within a page, which the web view doesn't report.
const tellAddress = `(function () {
  var tell = function () {
    if (window.ReactNativeWebView)
      window.ReactNativeWebView.postMessage(JSON.stringify({ type: "vk-auth-url", url: location.href }));
  };
  tell();
  window.addEventListener("load", tell);
  window.addEventListener("hashchange", tell);
})()`;

/** VK's sign-in page in a web view, for phones on which no other app can open it. */
export function VKAuthModal({ authorizeUrl, onClose, onComplete }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const title = t("auth.loginScreen.social.vk");
  const { top, bottom } = useSafeAreaInsets();
  // Gives the retry button access to the page's reload.
  const page = useRef<WebPageControls>(null);
  // Starts as true, so that the cover is there before the web view first reports its loading
  // state.
  const [isLoading, setLoading] = useState(true);
  // A ref rather than state, because several reports can arrive before the next render and each
  // must see the change at once.
  const isHandled = useRef(false);

  // Returns whether the candidate is the callback address. Undefined, as from an unusable message,
  // becomes an empty text and goes through the same check.
  const interceptCallbackUrl = (candidate?: string): boolean => {
    const address = candidate?.trim() ?? "";
    if (!isVKAuthCallbackUrl(address)) return false;
    if (!isHandled.current) {
      isHandled.current = true;
      onComplete(address);
    }
    // Repeated reports return true as well. Otherwise `mayOpen` would let the page open the
    // callback when a message had already reported it.
    return true;
  };

  // The loading view covers the web page instead of replacing it, since the page must stay mounted
  // to load. `mayOpen` negates the result: the callback is refused, other addresses may open.
  return (
    <Layer onClose={onClose}>
      <View
        role="dialog"
        aria-label={title}
        style={[styles.page, { backgroundColor: colors.background, paddingTop: top }]}
      >
        <View style={styles.header}>
          <IconButton icon={ChevronLeft} size={26} label={t("common.close")} onPress={onClose} />
          <Text kind="title" isHeading lines={1} style={styles.title}>
            {title}
          </Text>
          <IconButton icon={RotateCw} label={t("common.retry")} onPress={() => page.current?.reload()} />
        </View>
        <View style={[styles.content, { marginBottom: bottom }]}>
          <WebPage
            ref={page}
            address={authorizeUrl}
            title={title}
            script={tellAddress}
            onMessage={(message) => interceptCallbackUrl(safeParseBridgeMessage(message))}
            mayOpen={(address) => !interceptCallbackUrl(address)}
            onMove={interceptCallbackUrl}
            onLoading={setLoading}
            style={styles.content}
          />
          {isLoading ? (
            <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
              <Loading />
            </View>
          ) : null}
        </View>
      </View>
    </Layer>
  );
}

/** Returns the address from a message of our script in the page. Other scripts can send messages, too. */
export function safeParseBridgeMessage(message: string): string | undefined {
  // The parsing and the destructuring both belong in the try: "{" fails in the first, "null" in
  // the second.
  try {
    const { type, url } = JSON.parse(message);
    // The type check on `url` matters because the result is trimmed later, which would throw on a
    // number.
    return type === "vk-auth-url" && typeof url === "string" ? url : undefined;
  } catch {
    return undefined;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { height: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 6, gap: 4 },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
  content: { flex: 1 },
});
