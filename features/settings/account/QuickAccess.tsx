/*
 * Lists shortcuts from the settings to profile, linked accounts, wallet, invitations and support.
 * Apart from the wallet, they are plain rows that differ in icon, texts and target.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Row } from "core/ui/Row";
import LifeBuoy from "lucide-react-native/icons/life-buoy";
import Shield from "lucide-react-native/icons/shield";
import UserRound from "lucide-react-native/icons/user-round";
import Users from "lucide-react-native/icons/users";
import { View } from "react-native";
import { WalletRow } from "./WalletRow";

export function QuickAccess() {
  const { t } = useTranslation();
  // `open` is wrapped in a function for each row, as calling it directly would navigate during
  // rendering. The wallet has its own component because it shows live balances. Support is told
  // through `entryPoint` that the user came from the settings.
  return (
    <View>
      <Row
        icon={UserRound}
        title={t("profile.editProfile")}
        detail={t("profile.editProfileDesc")}
        onPress={() => open("EditProfile")}
      />
      <Row
        icon={Shield}
        title={t("settings.appScreen.quickAccess.authTitle")}
        detail={t("settings.appScreen.quickAccess.authDescription")}
        onPress={() => open("LinkedAccounts")}
      />
      <WalletRow />
      <Row
        icon={Users}
        title={t("settings.appScreen.quickAccess.inviteTitle")}
        detail={t("settings.appScreen.quickAccess.inviteDescription")}
        onPress={() => open("InviteFriends")}
      />
      <Row
        icon={LifeBuoy}
        title={t("settings.appScreen.quickAccess.supportTitle")}
        detail={t("settings.appScreen.quickAccess.supportDescription")}
        onPress={() => open("SupportHome", { entryPoint: "settings" })}
      />
    </View>
  );
}
