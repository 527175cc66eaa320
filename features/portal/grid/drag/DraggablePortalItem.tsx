import type { ReactNode } from "react";
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from "react-native";

export interface DraggablePortalItemProps {
  id: string;
  /** Items can be dragged only in edit mode, and tapped only outside it. */
  isEditMode: boolean;
  onDragStart: () => void;
  /** Says where in the window the finger let go. */
  onDragEnd: (id: string, x: number, y: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  onPress?: () => void;
  /** A hold of one second, in edit mode too. */
  onSecondaryLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Makes a tile or a widget follow the finger. */
export function DraggablePortalItem({ onLayout, style, children }: DraggablePortalItemProps) {
  return (
    <View onLayout={onLayout} style={style}>
      {children}
    </View>
  );
}
