export type { RealtimeMessage } from "./RealtimeMessage";
export { type CallEngine, type Realtime, registerCallEngine } from "./realtime";
export { useWebSocket, WebSocketContext, WebSocketProvider } from "./WebSocketProvider";
