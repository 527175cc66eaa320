/*
 * Mounts a one-screen app whose time until its text shows is the unit that start times are
 * measured in. The providers and the stack wrap Home as they would wrap a real screen, so loading
 * and mounting them counts too. Home renders the word Selvara, and the measurement waits for
 * exactly that text.
 */
import { NavigationContainer } from "@react-navigation/native";
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { createStack } from "app/createStack";
import { registerRootComponent } from "expo";
import russian from "i18n/ru/start";
import i18next from "i18next";
import House from "lucide-react-native/icons/house";
import { Text, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";

const Stack = createStack();
const queries = new QueryClient();
// Without the asynchronous init, the texts are ready before the first render calls i18next.t.
i18next.init({ lng: "ru", resources: { ru: { translation: russian } }, initAsync: false });

const Home = () => (
  <View>
    <House />
    <Text>Selvara {i18next.t("common.done")}</Text>
  </View>
);

/** The smallest possible app with the same framework, libraries and texts, as a baseline for the start time. */
registerRootComponent(() => (
  <SafeAreaProvider>
    <QueryClientProvider client={queries}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home" component={Home} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </SafeAreaProvider>
));
