import { StyleSheet } from "react-native";
import { WebView } from "react-native-webview";
import type { AudioElementProps } from "./AudioElement.types";

export function AudioElement({ address }: AudioElementProps) {
  return (
    <WebView
      source={{ html: writePage(address) }}
      javaScriptEnabled={false}
      scrollEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      androidLayerType="hardware"
      style={styles.page}
    />
  );
}

const writePage = (address: string) => `<!DOCTYPE html>
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>
  body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: center; overflow: hidden; }
  audio { width: 95%; max-width: 400px; height: 40px; border-radius: 20px; }
</style>
<audio controls controlsList="nodownload" src="${escapeHtml(address)}"></audio>`;

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "transparent" } });
