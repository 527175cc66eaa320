import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Tabs } from "core/ui/Tabs";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Plus from "lucide-react-native/icons/plus";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Feed } from "./Feed";
import { MyChannels } from "./MyChannels";

const tabs = ["feed", "my"] as const;

/** Feed of all channels, and the user's own channels. Always dark. */
export default function ChannelsHubScreen() {
  const { t } = useTranslation();
  const [tab, setTab] = useState<(typeof tabs)[number]>("feed");
  return (
    <Look value="roleGround">
      <Screen backdrop={<Ground />} header={<HubHeader canCreate={tab === "my"} />}>
        <View style={styles.tabs}>
          <Tabs
            tabs={tabs}
            value={tab}
            titleOf={(tab) => t(`portal.channelsHub.tabs.${tab}`)}
            onChange={setTab}
          />
        </View>
        {tab === "feed" ? <Feed /> : <MyChannels />}
      </Screen>
    </Look>
  );
}

function HubHeader({ canCreate }: { canCreate: boolean }) {
  const { t } = useTranslation();
  return (
    <Header
      title={t("portal.channelsHub.headerTitle")}
      onBack={() => goBackOr("Portal")}
      actions={
        <View style={styles.actions}>
          <AssistantChatButton size={36} />
          <BalancePill size="small" lightMode />
          {canCreate ? (
            <IconButton
              icon={Plus}
              label={t("portal.createChannel.cta")}
              onPress={() => open("CreateChannel")}
            />
          ) : null}
        </View>
      }
    />
  );
}

function Ground() {
  const { role } = useTheme();
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({
  // Wraps to two lines beside three buttons on small phones.
  tabs: { ...column, paddingHorizontal: 16, paddingVertical: 6 },
  actions: { flexDirection: "row", alignItems: "center", gap: 4, paddingRight: 6 },
});
