/*
 * Lays out the app's settings as one scrolling screen: the language choice and a headline, then
 * seven titled panels, then the legal links and account actions. It holds no settings itself and
 * passes none down. The sections take no props from here, so one can be moved or removed without
 * touching the others. What this screen decides is the order, the panel titles and icons, and the
 * haptic feedback setting around them all.
 */
import { useTranslation } from "core/language/useTranslation";
import { HapticFeedback } from "core/ui/Pressable";
import { Screen } from "core/ui/Screen";
import Boxes from "lucide-react-native/icons/boxes";
import Gauge from "lucide-react-native/icons/gauge";
import ImageIcon from "lucide-react-native/icons/image";
import MapPin from "lucide-react-native/icons/map-pin";
import Palette from "lucide-react-native/icons/palette";
import WandSparkles from "lucide-react-native/icons/wand-sparkles";
import Zap from "lucide-react-native/icons/zap";
import { LegalAndAccount } from "./account/LegalAndAccount";
import { QuickAccess } from "./account/QuickAccess";
import { Appearance } from "./appearance/Appearance";
import { LanguageChoice } from "./appearance/LanguageChoice";
import { PerformanceModes } from "./appearance/PerformanceModes";
import { Backgrounds } from "./backgrounds/Backgrounds";
import { Hero } from "./Hero";
import { LocationCache } from "./LocationCache";
import { AIModelsSection } from "./models/AIModelsSection";
import { AutoMagic } from "./models/AutoMagic";
import { Panel } from "./panel/Panel";

/**
 * To add a section, wrap it in a `Panel` with a `name` that no other panel here uses; the seven
 * present ones all differ. The order of the elements is the order on screen. The two AI sections
 * are separate panels: "ai" holds `AutoMagic`, and "models" holds the model list.
 */
export default function AppSettingsScreen() {
  // Titles are looked up while rendering because the language can be changed on this very screen.
  // As constants outside the component, they would keep the language they were first read in.
  const { t } = useTranslation();
  // Haptic feedback is switched on around the whole screen, including the sections outside panels.
  // `LocationCache` sets it to false again around its own button.
  return (
    <HapticFeedback value={true}>
      <Screen title={t("settings.appSettings")} variant="settings" scroll>
        <LanguageChoice />
        <Hero />
        <Panel
          name="quick"
          icon={Zap}
          title={t("settings.appScreen.quickAccess.title")}
          detail={t("settings.appScreen.quickAccess.subtitle")}
        >
          <QuickAccess />
        </Panel>
        <Panel
          name="appearance"
          icon={Palette}
          title={t("settings.appScreen.appearance.title")}
          detail={t("settings.appScreen.appearance.subtitle")}
        >
          <Appearance />
        </Panel>
        <Panel
          name="performance"
          icon={Gauge}
          title={t("settings.appScreen.performance.title")}
          detail={t("settings.appScreen.performance.subtitle")}
        >
          <PerformanceModes />
        </Panel>
        <Panel
          name="background"
          icon={ImageIcon}
          title={t("settings.appScreen.portalBackground.title")}
          detail={t("settings.appScreen.portalBackground.subtitle")}
        >
          <Backgrounds />
        </Panel>
        <Panel
          name="ai"
          icon={WandSparkles}
          title={t("settings.appScreen.aiSettings.title")}
          detail={t("settings.appScreen.aiSettings.subtitle")}
        >
          <AutoMagic />
        </Panel>
        <Panel
          name="location"
          icon={MapPin}
          title={t("settings.location")}
          detail={t("settings.locationCacheDescription")}
        >
          <LocationCache />
        </Panel>
        <Panel
          name="models"
          icon={Boxes}
          title={t("settings.appScreen.models.title")}
          detail={t("settings.appScreen.models.subtitle")}
        >
          <AIModelsSection />
        </Panel>
        <LegalAndAccount />
      </Screen>
    </HapticFeedback>
  );
}
