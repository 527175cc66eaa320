/*
 * Leads one `SwitchLog` to the widgets and back and compares all its lines.
 */
import { log } from "core/log";
import { SwitchLog } from "./SwitchLog";

test("a page shown for the first time is timed until its layout is done", () => {
  const lines: string[] = [];
  // Replaces the elapsed time at the end of a line, which differs between runs.
  jest.spyOn(log, "info").mockImplementation((line) => void lines.push(line.replace(/\d+$/, "N")));
  const switches = new SwitchLog();
  switches.select("portal"); // the initial page
  switches.markReady("portal");
  switches.start("widgets", "portal_header");
  switches.select("widgets");
  switches.markReady("widgets");
  // The grid was marked ready at the beginning, so `select` alone completes this switch and logs
  // both remaining lines.
  switches.start("portal", "widget_swipe");
  switches.select("portal");
  expect(lines).toEqual([
    "[portal_widgets_switch_start] source=portal_header",
    "[portal_widgets_page_selected] source=portal_header elapsedMs=N",
    "[portal_widgets_page_ready] source=portal_header elapsedMs=N",
    "[widgets_portal_switch_start] source=widget_swipe",
    "[widgets_portal_page_selected] source=widget_swipe elapsedMs=N",
    "[widgets_portal_page_ready] source=widget_swipe elapsedMs=N",
  ]);
});
