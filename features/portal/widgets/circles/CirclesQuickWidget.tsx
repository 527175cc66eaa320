/*
 * Draws the small portal tile for video circles on top of the shared QuickWidget. Both gestures
 * lead to the same screen, and only the openPublish parameter tells them apart. The camera icon
 * belongs to the hint about the long press.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Camera from "lucide-react-native/icons/camera";
import Film from "lucide-react-native/icons/film";
import { QuickWidget } from "../frame/QuickWidget";

/** A press opens the video circles, a long press records one. */
export function CirclesQuickWidget() {
  const { t } = useTranslation();
  return (
    <QuickWidget
      icon={Film}
      color="#EA580C"
      title={t("portal.widgets.circles.title")}
      hint={t("portal.widgets.circles.recording")}
      hintIcon={Camera}
      onPress={() => open("VideoCirclesScreen")}
      onLongPress={() => open("VideoCirclesScreen", { openPublish: true })}
    />
  );
}
