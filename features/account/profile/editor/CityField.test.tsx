import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { mapService } from "core/map/mapService";
import { queryClient } from "core/query/queryClient";
import { CityField } from "./CityField";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 1 }));
afterAll(() => queryClient.clear());

test("a city typed back to its old name keeps its position, and the rest of the form stays as typed", async () => {
  jest.spyOn(mapService, "autocomplete").mockResolvedValue({ features: [] });
  const moscow = { city: "Moscow", country: "Russia", latitude: 55.7, longitude: 37.6 };
  let values = { ...moscow, bio: "" };
  const change = (changes: object) => {
    values = { ...values, ...changes };
  };
  const draw = () => (
    <QueryClientProvider client={queryClient}>
      <CityField form={{ values, change }} onScroll={() => {}} />
    </QueryClientProvider>
  );
  const { rerender } = await render(draw());
  const type = async (text: string) => {
    await fireEvent.changeText(screen.getByDisplayValue(values.city), text);
    await rerender(draw());
  };
  change({ bio: "New" });
  await type("Mosco");
  expect(values).toEqual({ city: "Mosco", country: "", latitude: null, longitude: null, bio: "New" });
  await type("Moscow");
  expect(values).toEqual({ ...moscow, bio: "New" });
});
