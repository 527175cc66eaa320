import { type ImageProps, Image as KitImage } from "expo-image";

/**
 * In browsers the kit (56.0) drops `alt`, and screen readers spell the picture's address instead. metro.config.js puts
 * this in the kit's place.
 */
export const Image = (props: ImageProps) => <KitImage accessibilityLabel={props.alt ?? ""} {...props} />;

Image.prefetch = KitImage.prefetch;
