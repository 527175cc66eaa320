/*
 * Measures how late a one-second timer fires and keeps a flag in the settings store that tells
 * whether effects are reduced. Screens can raise the same flag themselves, and the watcher lowers
 * it after a calm period. Each change is also saved. The performance mode is checked when the
 * watcher starts, so it has to be restarted after a mode change.
 */
import { log } from "core/log";
import { Platform } from "react-native";
import { saveSettings } from "./loadAndSave";
import { settings } from "./settings";
import { autoDegradeKey } from "./storedSettings";

const tick = 1000;
const heavyDrift = 240;
const heavyTicksToDegrade = 2;
const calmTicksToRecover = 120;

const isDegraded = () => settings.get().runtimePerformanceState.isAutoDegraded;
const canDegrade = () => Platform.OS === "android" && settings.get().performanceMode !== "battery_saver";

/** Reduces the effects for a while. Call it when rendering can't keep up. */
export function reportRuntimeStress(reason: string): void {
  if (!canDegrade() || isDegraded()) return;
  log.warn(`[adaptive_degrade_on] reason=${reason}`);
  settings.change({ runtimePerformanceState: { isAutoDegraded: true, reason } });
  void saveSettings({ [autoDegradeKey]: "true" }, "Failed to save the reduced effects");
}

function recover(reason: string): void {
  if (!isDegraded()) return;
  log.info(`[adaptive_degrade_off] reason=${reason}`);
  settings.change({ runtimePerformanceState: { isAutoDegraded: false } });
  void saveSettings({ [autoDegradeKey]: "false" }, "Failed to save the reduced effects");
}

/**
 * Detects slow phones by timer drift, and reduces the effects. Returns a cleanup function. In battery saver mode it
 * only resets an earlier reduction.
 */
export function watchRenderDrift(): () => void {
  // No timer runs in this case, so nothing else here would end a reduction left over from another
  // mode.
  if (!canDegrade()) {
    recover("mode_change");
    return () => {};
  }
  let last = performance.now();
  let heavyTicks = 0;
  let calmTicks = 0;
  const timer = setInterval(() => {
    const now = performance.now();
    const drift = now - last - tick;
    // Measuring from the previous tick keeps one delay from counting again in later ticks.
    last = now;
    if (drift > heavyDrift) {
      heavyTicks += 1;
      calmTicks = 0;
    } else {
      // A calm tick cancels one heavy tick instead of all, so lag with short pauses can still add
      // up.
      heavyTicks = Math.max(0, heavyTicks - 1);
      calmTicks += 1;
    }
    if (!isDegraded()) {
      // Calm ticks before a reduction don't count, so recovery takes 120 in a row after it.
      calmTicks = 0;
      if (heavyTicks < heavyTicksToDegrade) return;
      log.warn(`[render_heavy_mode_entered] drift_ms=${Math.round(drift)}`);
      reportRuntimeStress("render");
    } else if (calmTicks >= calmTicksToRecover) {
      recover("recovered");
    }
  }, tick);
  return () => clearInterval(timer);
}
