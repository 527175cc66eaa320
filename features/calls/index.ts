export type { Acceptance } from "./engine/Call";
export type { CallDiagnosticsContext } from "./engine/CallDiagnostics";
export type { CameraSwitchResult } from "./engine/LocalMedia";
export { type CallResult, webRTCService } from "./engine/WebRTCService";
export { hearIncomingCall, showIncomingCall, watchSystemCalls } from "./incoming/incomingCalls";
