import { useUser } from "core/session/UserProvider";
import { useLazyComponent } from "core/ui/useLazyComponent";
import { loadCode } from "platform/lazyCode";

export interface SettingsDrawerProps {
  isVisible: boolean;
  onClose: () => void;
  /** Called after a conversation was chosen or started. */
  onNavigateToChat: () => void;
}

/** Drawer with the conversations with the assistant, at the right edge of every screen. */
export function SettingsDrawer(props: SettingsDrawerProps) {
  const { isLoggedIn } = useUser();
  return isLoggedIn || props.isVisible ? <DrawerPlace {...props} /> : null;
}

const loadDrawer = async () => (await loadCode(() => import("./HistoryDrawer"))).HistoryDrawer;

function DrawerPlace({ isVisible, ...actions }: SettingsDrawerProps) {
  const Drawer = useLazyComponent(loadDrawer, isVisible);
  return isVisible && Drawer ? <Drawer {...actions} /> : null;
}
