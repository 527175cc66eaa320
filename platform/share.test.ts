import { Share as Sheet } from "react-native";
import { share } from "./share";

const photo = { uri: "file:///photo.jpg", type: "image/jpeg", name: "photo.jpg" };

test.each([
  ["a text", { message: "Hello" }, { message: "Hello" }],
  ["a link", { message: "Come", url: "https://a.example" }, { message: "Come", url: "https://a.example" }],
  ["a photo", { file: photo }, { url: photo.uri }],
])("an iPhone's share sheet gets %s and nothing else", async (_, content, shared) => {
  const open = jest.spyOn(Sheet, "share").mockResolvedValue({ action: Sheet.dismissedAction });
  expect(await share(content)).toBe("dismissed");
  expect(open.mock.lastCall?.[0]).toEqual(shared);
});
