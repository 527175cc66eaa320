/*
 * Lists the players with a shield icon that shows whether each is ready. In the "sabha" mode the
 * queue entries are split into one card per team; otherwise, or while there are no entries, all
 * players share one card. Both paths end in the same seat rows.
 */
import { useTranslation } from "core/language/useTranslation";
import { LabelledIcon } from "core/ui/LabelledIcon";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import Users from "lucide-react-native/icons/users";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { useInk, ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { usePlayerName } from "../usePlayerName";
import { groupByTeam } from "./lobbyFigures";

interface Props {
  mode: ZevoMode;
  snapshot: ZevoMatchSnapshot | null;
}

/**
 * The part of a queue entry that a row needs. The name is optional because seats built from bare
 * user ids have none.
 */
interface Seat {
  userId: number;
  name?: string;
  status: string;
}

/** List of players, showing who is ready. */
export function Roster({ mode, snapshot }: Props) {
  const { t } = useTranslation();
  const { queueEntries = [], players = [] } = snapshot ?? {};
  // An empty queue gives no groups, so "sabha" also falls through to the single card until entries
  // arrive.
  const teams = mode === "sabha" ? groupByTeam(queueEntries) : [];
  if (teams.length === 0) {
    // Without queue entries, seats are made from the player ids. Their status "matched" differs
    // from "ready", so these players appear as waiting.
    const seats =
      queueEntries.length > 0 ? queueEntries : players.map((userId) => ({ userId, status: "matched" }));
    return (
      <ZevoCard>
        <Seats seats={seats} />
      </ZevoCard>
    );
  }
  // The first group gets the sun name and any other the moon name. Groups come in the order in
  // which their team keys first appear in queueEntries.
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.lobby.teamPanels")}
        subtitle={t("portal.zevo.lobby.consultWindow")}
      />
      {teams.map((team, index) => (
        <ZevoCard key={team[0]?.teamKey}>
          <View style={styles.head}>
            <TeamIcon />
            <ZevoText kind="strong" style={styles.name}>
              {t(index === 0 ? "portal.zevo.lobby.sampradaya_sun" : "portal.zevo.lobby.sampradaya_moon")}
            </ZevoText>
            <ZevoPill tone="night" label={t("portal.zevo.lobby.consultBadge")} />
          </View>
          <Seats seats={team} />
        </ZevoCard>
      ))}
    </>
  );
}

/**
 * A component of its own because useInk has to run inside the ZevoCard. Called in Roster, it would
 * read the context outside the card and give light ink on a light surface.
 */
const TeamIcon = () => <Users size={20} color={useInk()} />;

/**
 * Returns bare rows, so the gap of the surrounding card spaces them. The name hook runs once, and
 * the function it returns is called for each seat.
 */
function Seats({ seats }: { seats: Seat[] }) {
  const { t } = useTranslation();
  const getName = usePlayerName();
  return seats.map((seat) => {
    // Any status other than "ready" is shown as waiting. The label on the icon says the same in
    // words, so the meaning doesn't depend on colour alone.
    const isReady = seat.status === "ready";
    return (
      <View key={seat.userId} style={styles.row}>
        <ZevoText style={styles.name}>{getName(seat)}</ZevoText>
        <LabelledIcon
          name={t(isReady ? "portal.zevo.queue.statuses.ready" : "portal.zevo.queue.statuses.waiting")}
        >
          <ShieldCheck size={22} color={isReady ? ZEVO_COLORS.emerald : ZEVO_COLORS.saffron} />
        </LabelledIcon>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", flexWrap: "wrap", gap: 10 },
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 32 },
  name: { flex: 1 },
});
