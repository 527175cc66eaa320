import { registerRootComponent } from "expo";
import { Text } from "react-native";

/** The least that an app of this kit can be: what the real one is measured against. */
registerRootComponent(() => <Text>Selvara</Text>);
