import { findService, type PortalService } from "../layout/services";

/** Action that opens a service. */
export type ServiceLaunch =
  /** Starts a new conversation with the assistant. */
  | { kind: "assistant_chat" }
  | { kind: "navigate"; screen: ServiceScreen; params?: { entryPoint: "portal" } }
  | { kind: "unsupported" };

type ServiceScreen = Extract<PortalService, { screen: unknown }>["screen"];

export function resolveServiceLaunch(serviceId: string): ServiceLaunch {
  // The assistant's search has another name for the library.
  const service = findService(serviceId === "knowledge_base" ? "library" : serviceId);
  if (!service) return { kind: "unsupported" };
  if (!("screen" in service)) return { kind: "assistant_chat" };
  const { screen } = service;
  return { kind: "navigate", screen, ...(screen === "SupportHome" && { params: { entryPoint: "portal" } }) };
}
