import { WidgetBox } from "../widgets/frame/WidgetBox";

/** The month at a glance, for those who keep them with its fasts and commemorations. */
export function CalendarWidget() {
  return <WidgetBox size="2x2">{null}</WidgetBox>;
}
