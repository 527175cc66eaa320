import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useCanGoBack } from "core/navigation/useCanGoBack";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import Hammer from "lucide-react-native/icons/hammer";

/** Stands in for every screen that is still being built. */
export default function NotHereYetScreen() {
  const { t } = useTranslation();
  const canGoBack = useCanGoBack();
  return (
    <Empty icon={Hammer} title={t("app.notHereYet.title")} body={t("app.notHereYet.body")}>
      {canGoBack ? <Button kind="secondary" title={t("common.back")} onPress={goBack} /> : null}
    </Empty>
  );
}
