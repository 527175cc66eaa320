import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from "@react-navigation/native";
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from "@react-navigation/native-stack";
import { StyleSheet, View } from "react-native";

/**
 * Browsers have no screens of their own to stack: here one lies above the other. Covered ones keep their size, or lists
 * would lose their place. The phones' stack would do the same with a header and animations that we don't use.
 */
function Stack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    Record<string, () => void>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);
  return render(
    <View style={styles.stack}>
      {state.routes.map(({ key }, index) => (
        <View
          key={key}
          aria-hidden={index !== state.index}
          style={[StyleSheet.absoluteFill, descriptors[key]?.options.contentStyle]}
        >
          {descriptors[key]?.render()}
        </View>
      ))}
    </View>,
  );
}

export const createStack: typeof createNativeStackNavigator = createNavigatorFactory(Stack);

const styles = StyleSheet.create({ stack: { flex: 1 } });
