import { API_BASE_URL } from "core/api/config";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Empty, Loading } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import MapIcon from "lucide-react-native/icons/map";
import { WebPage } from "platform/WebPage";
import type { WebPageControls } from "platform/WebPage.types";
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { mapConfigQuery } from "./mapConfigQuery";
import { type MapView, writeMapPage, writeValue } from "./mapPage";

/** Messages from the map's page. */
export type MapMessage =
  | { type: "boundsChanged"; bounds: Record<"north" | "south" | "east" | "west", number>; zoom: number }
  | { type: "markerClick"; id: number; markerType?: string }
  | { type: "clusterClick"; lat: number; lng: number }
  | { type: "select"; slug: string }
  | { type: "mapClick" };

export interface MapControls {
  show: (view: MapView) => void;
  /** Calls a function of the script once. What must survive a reload of the page belongs in `layers`. */
  call: (name: string, ...values: unknown[]) => void;
}

interface Props {
  /** Initial view. */
  view: MapView;
  script: string;
  styles: string;
  /** Data to draw, by the names of the script's functions that draw it. Undefined leaves a layer as it is. */
  layers: Record<string, unknown>;
  onMessage: (message: MapMessage) => void;
  /** Shown in place of the default texts if the map fails to load. */
  failedTexts?: { title: string; body: string };
  /** Rendered above the map, unless it failed to load. */
  children?: ReactNode;
  ref?: Ref<MapControls>;
}

/** Timeout for the map to load, in milliseconds. */
const timeout = 9000;

const openTiles = "https://tile.openstreetmap.org/{z}/{x}/{y}.png";

/** A map in a web view. Each feature draws its own layers on it. */
export function MapFrame({
  view,
  script,
  styles: looks,
  layers,
  onMessage,
  failedTexts,
  children,
  ref,
}: Props) {
  const { t, language } = useTranslation();
  const theme = useTheme();
  const page = useRef<WebPageControls>(null);
  const drawn = useRef<Record<string, string>>({});
  const [start] = useState(view);
  const [hasFailed, setFailed] = useState(false);
  const config = useRead(mapConfigQuery(useUserId()));
  const tileUrl = config.isError ? openTiles : config.data && (config.data.tileUrl || openTiles);
  const html = tileUrl && writeMapPage({ theme, view: start, tileUrl, language, script, styles: looks });
  // A change of the theme creates a new page, which has to load and be drawn on again.
  const [begun, setBegun] = useState<{ html?: string }>();
  const isWaiting = !hasFailed && (!html || begun?.html !== html);

  const call = (name: string, ...values: unknown[]) =>
    page.current?.run(`${name}(${values.map(writeValue).join(", ")})`);
  useImperativeHandle(ref, () => ({
    show: ({ latitude, longitude, zoom }) => call("map.setView", [latitude, longitude], zoom),
    call,
  }));

  const draw = useEffectEvent(() => {
    for (const [name, value] of Object.entries(layers)) {
      const text = value === undefined ? undefined : writeValue(value);
      if (text === undefined || text === drawn.current[name]) continue;
      drawn.current[name] = text;
      page.current?.run(`${name}(${text})`);
    }
  });
  useEffect(() => {
    if (begun && layers) draw();
  }, [begun, layers]);

  const fail = (reason: string) => {
    log.warn(`The map failed to load: ${reason}`);
    setFailed(true);
  };
  const giveUp = useEffectEvent(fail);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => giveUp(html ? "map_init_timeout" : "no configuration"), timeout);
    return () => clearTimeout(timer);
  }, [isWaiting, html]);

  const handleMessage = (text: string) => {
    const message = readMessage(text);
    if (message?.type === "mapReady") {
      drawn.current = {};
      setBegun({ html });
    } else if (message?.type === "mapError") {
      // Errors after the start affect a single layer, not the map.
      if (isWaiting) fail(message.message);
      else log.warn(`Error in the map's page: ${message.message}`);
    } else if (message) onMessage(message);
  };
  const tryAgain = () => {
    if (config.isError) void config.refetch();
    setBegun(undefined);
    setFailed(false);
  };

  if (hasFailed)
    return (
      <Empty
        icon={MapIcon}
        title={failedTexts?.title ?? t("map.load_error_title")}
        body={failedTexts?.body ?? t("map.load_error_body")}
      >
        <Button kind="secondary" title={t("common.retry")} onPress={tryAgain} />
      </Empty>
    );
  return (
    <View style={styles.fill}>
      {html ? (
        <WebPage
          ref={page}
          address={API_BASE_URL}
          html={html}
          title={t("map.title")}
          onMessage={handleMessage}
          onFailure={fail}
          style={styles.page}
        />
      ) : null}
      {isWaiting ? (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.colors.background }]}>
          <Loading />
        </View>
      ) : null}
      {children}
    </View>
  );
}

type PageMessage = MapMessage | { type: "mapReady" } | { type: "mapError"; message: string };

function readMessage(text: string): PageMessage | undefined {
  try {
    return JSON.parse(text);
  } catch (error) {
    log.failure("WebView message error:", error);
    return undefined;
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, width: "100%", height: "100%", backgroundColor: "transparent" },
});
