/*
 * Checks which messages the list announces to screen readers. A case renders the list with some
 * messages, renders it again with others and compares what reached the mocked `tellScreenReader`.
 */
import { NavigationContext } from "@react-navigation/native";
import { render } from "@testing-library/react-native";
import { tellScreenReader } from "platform/screenReader";
import { Text } from "react-native";
import { TalkList } from "./TalkList";

jest.mock("platform/screenReader", () => ({ tellScreenReader: jest.fn() }));
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

const say = (id: string) => ({ id, text: `Слова ${id}`, createdAt: "2026-03-01T10:00:00Z" });

/**
 * A stub of the navigation context decides whether the screen counts as focused. Its `addListener`
 * returns an unsubscribe function that does nothing.
 */
const draw = (ids: string[], isSeen = true) => (
  <NavigationContext value={{ isFocused: () => isSeen, addListener: () => () => {} } as never}>
    <TalkList
      messages={ids.map(say)}
      renderMessage={({ text }) => <Text>{text}</Text>}
      kindOf={() => "text"}
      sayOf={({ text }) => text}
      hasOlder={false}
      loadOlder={async () => undefined}
      dayColors={{ text: "black", rule: "black" }}
      footer={<Text>.</Text>}
      empty={<Text>Пока тихо</Text>}
    />
  </NavigationContext>
);

// In the third case message 2 is deleted: message 1 is the newest again, but was there before, so
// nothing is said. Where `isSeen` is missing, `draw` uses true.
test.each([
  { there: [], come: ["1"], told: ["Слова 1"] },
  { there: ["1"], come: ["1", "2"], told: ["Слова 2"] },
  { there: ["1", "2"], come: ["1"], told: [] },
  { there: ["1"], come: ["1", "2"], isSeen: false, told: [] },
])(
  "announces only messages that arrive after $there, while it is visible",
  async ({ there, come, isSeen, told }) => {
    jest.mocked(tellScreenReader).mockClear();
    const { rerender } = await render(draw(there, isSeen));
    // Messages of the first render were there already and don't count as arrivals.
    expect(tellScreenReader).not.toHaveBeenCalled();
    await rerender(draw(come, isSeen));
    expect(jest.mocked(tellScreenReader).mock.calls.flat()).toEqual(told);
  },
);
