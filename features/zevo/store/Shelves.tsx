/*
 * Lists the store's items in sections, each with a title and a card. The grouping comes from
 * `getZevoStoreSections`, and each item is joined with the state of the player's own copy and with
 * both balances.
 */
import { useTranslation } from "core/language/useTranslation";
import { Fragment } from "react";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import type { ZevoBootstrap } from "../records/bootstrap";
import { getZevoStoreSections } from "../records/storeRecords";
import { StoreItem } from "./StoreItem";

export function Shelves({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const { storeItems, ownedItems, bonusBalance, realBalance } = bootstrap;
  // Looks up the state by item code. An item that the player doesn't own gives undefined, and if a
  // code occurs twice, the later entry counts.
  const stateOf = new Map(ownedItems.map(({ code, state }) => [code, state]));
  return getZevoStoreSections(storeItems).map(({ id, items }) => (
    <Fragment key={id}>
      <ZevoSectionTitle title={t(`portal.zevo.store.sections.${id}`)} />
      <ZevoCard>
        {items.map((item) => (
          <StoreItem
            key={item.code}
            item={item}
            balances={{ bonus: bonusBalance, real: realBalance }}
            ownedState={stateOf.get(item.code)}
            isForOthers={id === "gifts" || id === "dharmaFund"}
          />
        ))}
      </ZevoCard>
    </Fragment>
  ));
}
