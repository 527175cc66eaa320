export { webRTCService } from "./engine/WebRTCService";
export { hearIncomingCall, returnToCall, showIncomingCall, watchSystemCalls } from "./incoming/incomingCalls";
