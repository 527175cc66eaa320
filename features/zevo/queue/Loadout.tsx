/*
 * Lists the siddhis with one line for each, under a section title. They come from `getZevoSiddhis`
 * and not from the bootstrap, so the list is the same for each mode and needs no loading state.
 */
import { useTranslation } from "core/language/useTranslation";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { getZevoSiddhis } from "../modes";
import { SiddhiLine } from "../SiddhiLine";

/** The siddhis (special powers) that can be used in a match. */
export function Loadout() {
  const { t } = useTranslation();
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.queue.loadoutTitle")}
        subtitle={t("portal.zevo.queue.loadoutSubtitle")}
      />
      <ZevoCard>
        {getZevoSiddhis().map((siddhi) => (
          <SiddhiLine key={siddhi} siddhi={siddhi} />
        ))}
      </ZevoCard>
    </>
  );
}
