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
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type MapView, writeMapPage, writeValue } from "./mapPage";
import { mapService } from "./mapService";

/** What a map tells. */
export type MapMessage =
  | { type: "boundsChanged"; bounds: Record<"north" | "south" | "east" | "west", number>; zoom: number }
  | { type: "markerClick"; id: number }
  | { type: "clusterClick"; lat: number; lng: number }
  | { type: "mapClick" };

export interface MapControls {
  show: (view: MapView) => void;
}

interface Props {
  /** Where it opens. */
  view: MapView;
  script: string;
  styles: string;
  /** What is drawn, under the names of the script's functions that draw it. What isn't known yet stays as it was. */
  layers: Record<string, unknown>;
  onMessage: (message: MapMessage) => void;
  ref?: Ref<MapControls>;
}

/** How long a map may take to begin, in milliseconds. */
const patience = 9000;

const openTiles = "https://tile.openstreetmap.org/{z}/{x}/{y}.png";

/** A map, on which each area draws what it has. */
export function MapFrame({ view, script, styles: looks, layers, onMessage, ref }: Props) {
  const { t } = useTranslation();
  const theme = useTheme();
  const page = useRef<WebPageControls>(null);
  const [start] = useState(view);
  // A page begins anew when its colours change, and then has to be drawn on again.
  const [starts, setStarts] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const isWaiting = starts === 0 && !hasFailed;
  const config = useRead({ queryKey: [useUserId(), "map", "config"], queryFn: mapService.getTileConfig });
  const tileUrl = config.isError ? openTiles : config.data && (config.data.tileUrl || openTiles);

  useImperativeHandle(
    ref,
    () => ({
      show: ({ latitude, longitude, zoom }) =>
        page.current?.run(`map.setView([${latitude}, ${longitude}], ${zoom})`),
    }),
    [],
  );

  const draw = useEffectEvent(() => {
    for (const [name, value] of Object.entries(layers))
      if (value !== undefined) page.current?.run(`${name}(${writeValue(value)})`);
  });
  const drawn = writeValue(layers);
  useEffect(() => {
    if (starts > 0 && drawn) draw();
  }, [starts, drawn]);

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(setFailed, patience, true);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  const hear = (text: string) => {
    const message = readMessage(text);
    if (message?.type === "mapReady") setStarts((count) => count + 1);
    else if (message) onMessage(message);
  };

  if (hasFailed)
    return (
      <Empty icon={MapIcon} title={t("map.load_error_title")} body={t("map.load_error_body")}>
        <Button kind="secondary" title={t("common.retry")} onPress={() => setFailed(false)} />
      </Empty>
    );
  return (
    <View style={styles.fill}>
      {tileUrl ? (
        <WebPage
          ref={page}
          address={API_BASE_URL}
          html={writeMapPage({ theme, view: start, tileUrl, script, styles: looks })}
          title={t("map.title")}
          onMessage={hear}
          style={styles.page}
        />
      ) : null}
      {isWaiting ? (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.colors.background }]}>
          <Loading />
        </View>
      ) : null}
    </View>
  );
}

function readMessage(text: string): MapMessage | { type: "mapReady" } | undefined {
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
