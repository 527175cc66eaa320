/*
 * Lays the back, share, assistant and balance buttons over the top of a service page. They stay in
 * place while the page scrolls beneath them, so the caller says whether they now lie over the
 * cover or over text, and their look follows.
 */
import { WEB_SITE_URL } from "core/api/config";
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { shades } from "core/theme/shades";
import { CoverBar } from "core/ui/CoverBar";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Share2 from "lucide-react-native/icons/share-2";
import { StyleSheet, View } from "react-native";
import type { BookableService } from "../serviceRecords";

interface Props {
  service: BookableService;
  /**
   * True once the cover has scrolled away. The balance then drops its dark backing and its light
   * mode together.
   */
  isOverText: boolean;
}

/** Buttons that float over the cover. */
export function PageButtons({ service: { id, title, description }, isOverText }: Props) {
  const { t } = useTranslation();
  // The shared message carries this web address, so that it can be opened outside the app.
  const link = `${WEB_SITE_URL}/services/${id}`;
  const sharing = useAction(() =>
    share({ message: t("portal.serviceDetail.shareMessage", { title, description, link }) }),
  );
  return (
    <CoverBar
      isOverText={isOverText}
      onBack={() => goBackOr("ServicesHome")}
      actions={[{ icon: Share2, label: t("chat.share"), onPress: sharing.run }]}
    >
      <AssistantChatButton size={36} />
      <View>
        {isOverText ? null : <View style={styles.shade} />}
        <BalancePill size="small" lightMode={!isOverText} />
      </View>
    </CoverBar>
  );
}

/**
 * The shade comes before the balance in the tree, so it is painted behind it.
 */
const styles = StyleSheet.create({
  // Darkens the cover behind the balance, whose small digits must stay readable on bright pictures.
  shade: {
    position: "absolute",
    inset: 0,
    marginVertical: 6,
    borderRadius: 16,
    backgroundColor: shades.words,
  },
});
