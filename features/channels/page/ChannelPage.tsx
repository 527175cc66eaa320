import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { canEditPosts, canModeratePosts } from "../channelRights";
import { ChannelPosts } from "./ChannelPosts";
import type { ChannelView } from "./ChannelView";
import { Circles } from "./Circles";
import { DraftsSwitch } from "./DraftsSwitch";
import { IntroCard } from "./IntroCard";
import { Showcases } from "./showcases/Showcases";
import { Tip } from "./Tip";

/** A channel's regular page, for readers and the team. */
export function ChannelPage({ channel, role }: ChannelView) {
  const { t } = useTranslation();
  const [hasDrafts, setHasDrafts] = useState(false);
  return (
    <ChannelPosts
      channel={channel}
      role={role}
      includeDraft={hasDrafts}
      onShowDrafts={() => setHasDrafts(true)}
      header={
        <View style={styles.sections}>
          <IntroCard channel={channel}>
            {canModeratePosts(role) ? (
              <Button
                kind="secondary"
                icon={ShoppingBag}
                title={t("portal.channelPage.orders")}
                onPress={() => open("SellerOrders", { source: "channel_post", sourceChannelId: channel.ID })}
              />
            ) : null}
          </IntroCard>
          {canModeratePosts(role) ? <Tip channelId={channel.ID} /> : null}
          <Circles channelId={channel.ID} />
          {canEditPosts(role) ? <DraftsSwitch isOn={hasDrafts} onChange={setHasDrafts} /> : null}
          <Showcases channelId={channel.ID} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ sections: { gap: 14 } });
