export type { RealtimeMessage } from "./messages";
export type { Realtime } from "./realtime";
export { useWebSocket, WebSocketProvider } from "./WebSocketProvider";
