/*
 * Draws the small portal tile that opens the channels hub, like a press on the larger feed panel.
 * It passes no long-press handler, so WidgetBox ignores long presses.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Newspaper from "lucide-react-native/icons/newspaper";
import { QuickWidget } from "../frame/QuickWidget";

export function FeedQuickWidget() {
  const { t } = useTranslation();
  return (
    <QuickWidget
      icon={Newspaper}
      color="#0EA5A4"
      title={t("portal.widgets.feed.title")}
      hint={t("portal.widgets.feed.open")}
      onPress={() => open("ChannelsHub")}
    />
  );
}
