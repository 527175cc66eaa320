/*
 * Asks for the camera on mounting and shows either the scanner or the view for missing access.
 * `useTableScan` handles the codes, and its `isHeld` flows back to pause the camera.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { Look } from "core/ui/useTheme";
import { askForCamera } from "platform/CodeScanner";
import { useEffect, useState } from "react";
import { NoCameraView } from "./NoCameraView";
import { ScannerView } from "./ScannerView";
import { useTableScan } from "./useTableScan";

interface Props {
  /** Opens the menu even if the cart belongs to the same cafe. */
  opensMenu?: boolean;
}

export default function QRScannerScreen({ opensMenu = false }: Props) {
  const { t } = useTranslation();
  const isSeen = useIsSeen();
  // Starts as false, so the view without a camera is also what renders until the request is
  // answered.
  const [isAllowed, setAllowed] = useState(false);
  const { isHeld, onCode } = useTableScan(opensMenu);
  const findCafe = () => open("CafeHome");

  useEffect(() => {
    void askForCamera().then(setAllowed);
  }, []);

  if (!isAllowed) return <NoCameraView title={t("cafe.qr.title")} onFindCafe={findCafe} />;
  // The camera runs while this screen is seen and no code is held, so it stops during a lookup or
  // its dialog.
  return (
    <Look value="dark">
      <ScannerView isRunning={isSeen && !isHeld} isHeld={isHeld} onCode={onCode} onFindCafe={findCafe} />
    </Look>
  );
}
