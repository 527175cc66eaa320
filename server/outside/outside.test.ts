import { type RunningServer, startServer } from "../index";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ scene: "empty" });
});
afterAll(() => server.close());

/**
 * Parses the answer as JSON, so the tile test, which gets SVG, calls inject itself.
 */
async function ask(address: string) {
  const answer = await server.app.inject(`/outside/${address}`);
  return { status: answer.statusCode, body: answer.json() };
}

test("finds a country's code, and the cities for a code", async () => {
  const { body } = await ask("countries/v3.1/all?fields=name,capital");
  expect(body).toContainEqual({ name: { common: "Russia" }, capital: ["Moscow"] });
  // The code found for a name is passed on to the city search, as a client would do. The
  // lower-case "india" checks that case doesn't matter in names.
  for (const [name, city] of [
    ["United States", "Washington, D.C."],
    ["india", "Mayapur"],
  ]) {
    const [{ cca2 }] = (await ask(`countries/v3.1/name/${name}?fields=cca2`)).body;
    const query = `country=${cca2}&featureClass=P&maxRows=100&username=demo`;
    expect((await ask(`geonames/searchJSON?${query}`)).body.geonames).toContainEqual({ name: city });
  }
  expect((await ask("countries/v3.1/name/Atlantis?fields=cca2")).status).toBe(404);
});

test("finds the place at a position, and the position of a place", async () => {
  const near = await ask("nominatim/reverse?format=json&lat=27.57&lon=77.69&zoom=10&addressdetails=1");
  expect(near.body.address).toMatchObject({ city: "Vrindavan", country: "India" });
  // Far out at sea there is no place to return, and the answer is an object with an error field.
  expect((await ask("nominatim/reverse?format=json&lat=-50&lon=-130")).body).toHaveProperty("error");
  const [found] = (await ask("nominatim/search?format=json&q=saint%20petersb&limit=5")).body;
  expect(found).toMatchObject({ lat: expect.any(String), address: { city: "Saint Petersburg" } });
});

test("every map tile is an image, with cities named in the user's language", async () => {
  // Zoom 0 shows the world in one tile. At zoom 5 there are 32 columns, so column 19 begins at 19
  // / 32 * 360 - 180 = 33.75 degrees east, and the tile includes Moscow; the last one is a close
  // view of the same city.
  for (const tile of ["0/0/0", "5/19/10", "18/158441/82012"]) {
    const { headers, body } = await server.app.inject(`/outside/tiles/${tile}.svg`);
    expect(headers["content-type"]).toBe("image/svg+xml");
    expect(body).toMatch(/^<svg .*<\/svg>$/s);
    // A failed calculation would still give well-formed SVG, with these words among its
    // coordinates or labels.
    expect(body).not.toMatch(/NaN|undefined/);
  }
  expect((await server.app.inject("/outside/tiles/5/19/10.svg?language=ru")).body).toContain(">Москва<");
  // Tile numbers have to be whole: letters and fractions are refused before anything is drawn.
  for (const tile of ["a/0/0", "11.001/0/0"])
    expect((await server.app.inject(`/outside/tiles/${tile}.svg`)).statusCode).toBe(400);
});
