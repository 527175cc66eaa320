export type { RealtimeMessage } from "./RealtimeMessage";
export type { Realtime } from "./realtime";
export { useWebSocket, WebSocketContext, WebSocketProvider } from "./WebSocketProvider";
