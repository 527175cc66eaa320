import { useUser } from "core/session/UserProvider";

/** The traditions whose content a god-mode user can choose. */
export function useGodModeFilters() {
  const { user, godModeFilters: filters, activeMathId, setActiveMath } = useUser();
  return {
    enabled: user?.godModeEnabled === true,
    filters,
    /** For display only: until one is chosen, requests aren't filtered. */
    activeMath: filters.find(({ mathId }) => mathId === activeMathId) ?? filters[0],
    activeMathId,
    setActiveMath,
  };
}
