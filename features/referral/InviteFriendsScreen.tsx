/*
 * Loads the user's referral overview and builds the invitation screen from it. The outer component
 * owns the read and shows either its state or the content, and Content spreads the parts of the
 * overview over the sections. Refreshing by a pull runs the same read again, and the new data flow
 * down through the props.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { column } from "core/ui/column";
import { NightGround } from "core/ui/NightGround";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look } from "core/ui/useTheme";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Friends } from "./Friends";
import { Hero, HowItWorks } from "./Introduction";
import { Invitation } from "./Invitation";
import { ReferralRulesModal } from "./ReferralRulesModal";
import { type ReferralOverview, referralOverviewQuery } from "./referralService";

/** Invites friends, and lists those who have joined. */
export default function InviteFriendsScreen() {
  const { t } = useTranslation();
  // The query is made for the current user's id, so a change of user leads to a different
  // overview.
  const overview = useRead(referralOverviewQuery(useUserId()));
  // Data take precedence over the state of the read, so an overview already loaded stays visible
  // if a refresh fails. Look has to enclose Screen, because it gives the night colours only to
  // what is inside it.
  return (
    <Look value="night">
      <Screen title={t("referralScreen.title")} backdrop={<NightGround />}>
        {overview.data ? (
          <Content overview={overview.data} onRefresh={overview.refetch} />
        ) : (
          <ReadState query={overview} failedText={t("referralScreen.loadError")} />
        )}
      </Screen>
    </Look>
  );
}

interface ContentProps {
  overview: ReferralOverview;
  onRefresh: () => Promise<unknown>;
}

/**
 * Rendered only when an overview exists, so it needs no loading or error state of its own.
 */
function Content({ overview, onRefresh }: ContentProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // The rules are mounted only while open, so each opening starts them afresh.
  const [areRulesOpen, setRulesOpen] = useState(false);
  // The invite and the stats can be null, but the sections declare them as optional. Hence the
  // conversion to undefined below.
  const { invite, stats, referrals } = overview;
  // PullToRefresh passes its scroll props to the function, and they must reach the ScrollView for
  // the two to work together. The bottom padding adds the safe area: an inset of 34 gives 58.
  return (
    <PullToRefresh onRefresh={onRefresh}>
      {(scrolling) => (
        <ScrollView {...scrolling} contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}>
          <Hero />
          <Invitation invite={invite ?? undefined} />
          <Touchable onPress={() => setRulesOpen(true)} style={styles.terms}>
            <Text kind="label" tone="secondary" align="center" style={styles.underlined}>
              {t("referralScreen.terms")}
            </Text>
          </Touchable>
          <Friends stats={stats ?? undefined} referrals={referrals} />
          <HowItWorks />
          {areRulesOpen ? <ReferralRulesModal onClose={() => setRulesOpen(false)} /> : null}
        </ScrollView>
      )}
    </PullToRefresh>
  );
}

/**
 * The shared column comes last, so its values win over the padding and the gap if it sets them
 * too.
 */
const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, ...column },
  terms: { justifyContent: "center" },
  underlined: { textDecorationLine: "underline" },
});
