import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { getZevoSiddhis } from "../modes";

/** The powers that a player takes into a match. */
export function Loadout() {
  const { t } = useTranslation();
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.queue.loadoutTitle")}
        subtitle={t("portal.zevo.queue.loadoutSubtitle")}
      />
      <ZevoCard>
        <View style={styles.row}>
          {getZevoSiddhis().map((siddhi) => (
            <ZevoPill key={siddhi} label={t(`portal.zevo.siddhis.${siddhi}`)} />
          ))}
        </View>
      </ZevoCard>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
