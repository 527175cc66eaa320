import { Camera, CameraView } from "expo-camera";
import { serializeAndroidPermissionRequest } from "./androidPermissions";
import type { AskForCamera, CodeScannerComponent } from "./CodeScanner.types";

export const askForCamera: AskForCamera = async () =>
  (await serializeAndroidPermissionRequest(Camera.requestCameraPermissionsAsync)).granted;

export const CodeScanner: CodeScannerComponent = ({ onCode, isLit, style }) => (
  <CameraView
    style={style}
    facing="back"
    enableTorch={isLit}
    barcodeScannerSettings={{ barcodeTypes: ["qr", "ean13"] }}
    onBarcodeScanned={({ data }) => {
      if (data) onCode(data);
    }}
  />
);
