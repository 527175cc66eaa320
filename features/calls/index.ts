export { webRTCService } from "./engine/WebRTCService";
export { hearIncomingCall, showIncomingCall, watchSystemCalls } from "./incoming/incomingCalls";
