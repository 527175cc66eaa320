import { textsReady } from "core/language/i18n";
import { loadCode } from "platform/lazyCode";
import type { ComponentType } from "react";
import type { AnyRoute } from "./routes";

// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type ScreenComponent = ComponentType<any>;

const loaded = new Map<AnyRoute["screen"], ScreenComponent>();

/** The screen's component, if it is already loaded. */
export function getScreen({ screen }: AnyRoute): ScreenComponent | undefined {
  return "default" in screen ? screen.default : loaded.get(screen);
}

/** Loads a screen's component, and the texts with the first one. After an error the next call tries again. */
export async function loadScreen({ screen, isHome }: AnyRoute): Promise<ScreenComponent> {
  if ("default" in screen) return screen.default;
  const [{ default: component }] = await Promise.all([loadCode(screen, { isHome }), textsReady()]);
  loaded.set(screen, component);
  return component;
}
