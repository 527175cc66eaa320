/*
 * Holds a fixed table of 48 countries with their capital and a few large or well-known cities, and
 * serves it in the forms that `locationService` returns. Countries appear in the order in which
 * they are written here, because nothing sorts them later, so a new one belongs in its
 * alphabetical place. City lists are also returned as written, whereas fetched ones are sorted.
 * The capital is separate from the cities and needn't be among them: "New Delhi" and "Washington,
 * D.C." are not. A test expects exactly 48 countries, so it has to change along with the table.
 */
import type { CountryEntry } from "./locationService";

/** Used while the public services can't be reached. */
const places: Record<string, { capital: string; cities: string[] }> = {
  Afghanistan: { capital: "Kabul", cities: ["Kabul", "Kandahar", "Herat", "Mazar-i-Sharif"] },
  Albania: { capital: "Tirana", cities: ["Tirana", "Durres", "Vlore", "Shkoder"] },
  Algeria: { capital: "Algiers", cities: ["Algiers", "Oran", "Constantine", "Annaba"] },
  Argentina: { capital: "Buenos Aires", cities: ["Buenos Aires", "Cordoba", "Rosario", "Mendoza"] },
  Australia: { capital: "Canberra", cities: ["Sydney", "Melbourne", "Brisbane", "Perth"] },
  Austria: { capital: "Vienna", cities: ["Vienna", "Graz", "Linz", "Salzburg"] },
  Belgium: { capital: "Brussels", cities: ["Brussels", "Antwerp", "Ghent", "Liege"] },
  Brazil: { capital: "Brasilia", cities: ["Sao Paulo", "Rio de Janeiro", "Brasilia", "Salvador"] },
  Canada: { capital: "Ottawa", cities: ["Toronto", "Montreal", "Vancouver", "Ottawa"] },
  China: { capital: "Beijing", cities: ["Beijing", "Shanghai", "Guangzhou", "Shenzhen"] },
  Colombia: { capital: "Bogota", cities: ["Bogota", "Medellin", "Cali", "Barranquilla"] },
  "Czech Republic": { capital: "Prague", cities: ["Prague", "Brno", "Ostrava", "Plzen"] },
  Denmark: { capital: "Copenhagen", cities: ["Copenhagen", "Aarhus", "Odense", "Aalborg"] },
  Egypt: { capital: "Cairo", cities: ["Cairo", "Alexandria", "Giza", "Luxor"] },
  Finland: { capital: "Helsinki", cities: ["Helsinki", "Espoo", "Tampere", "Turku"] },
  France: { capital: "Paris", cities: ["Paris", "Marseille", "Lyon", "Toulouse"] },
  Germany: { capital: "Berlin", cities: ["Berlin", "Munich", "Hamburg", "Cologne"] },
  Greece: { capital: "Athens", cities: ["Athens", "Thessaloniki", "Patras", "Heraklion"] },
  Hungary: { capital: "Budapest", cities: ["Budapest", "Debrecen", "Szeged", "Pecs"] },
  India: {
    capital: "New Delhi",
    cities: ["Mumbai", "Delhi", "Bengaluru", "Kolkata", "Chennai", "Hyderabad", "Vrindavan", "Mayapur"],
  },
  Indonesia: { capital: "Jakarta", cities: ["Jakarta", "Surabaya", "Bandung", "Denpasar"] },
  Ireland: { capital: "Dublin", cities: ["Dublin", "Cork", "Limerick", "Galway"] },
  Israel: { capital: "Jerusalem", cities: ["Jerusalem", "Tel Aviv", "Haifa", "Beersheba"] },
  Italy: { capital: "Rome", cities: ["Rome", "Milan", "Naples", "Turin"] },
  Japan: { capital: "Tokyo", cities: ["Tokyo", "Osaka", "Yokohama", "Kyoto"] },
  Malaysia: { capital: "Kuala Lumpur", cities: ["Kuala Lumpur", "George Town", "Johor Bahru", "Ipoh"] },
  Mexico: { capital: "Mexico City", cities: ["Mexico City", "Guadalajara", "Monterrey", "Puebla"] },
  Netherlands: { capital: "Amsterdam", cities: ["Amsterdam", "Rotterdam", "The Hague", "Utrecht"] },
  "New Zealand": { capital: "Wellington", cities: ["Auckland", "Wellington", "Christchurch", "Hamilton"] },
  Norway: { capital: "Oslo", cities: ["Oslo", "Bergen", "Trondheim", "Stavanger"] },
  Philippines: { capital: "Manila", cities: ["Manila", "Quezon City", "Davao", "Cebu"] },
  Poland: { capital: "Warsaw", cities: ["Warsaw", "Krakow", "Wroclaw", "Gdansk"] },
  Portugal: { capital: "Lisbon", cities: ["Lisbon", "Porto", "Braga", "Coimbra"] },
  Romania: { capital: "Bucharest", cities: ["Bucharest", "Cluj-Napoca", "Timisoara", "Iasi"] },
  Russia: {
    capital: "Moscow",
    cities: ["Moscow", "Saint Petersburg", "Novosibirsk", "Yekaterinburg", "Kazan", "Nizhny Novgorod"],
  },
  "Saudi Arabia": { capital: "Riyadh", cities: ["Riyadh", "Jeddah", "Mecca", "Medina"] },
  "South Africa": { capital: "Pretoria", cities: ["Johannesburg", "Cape Town", "Durban", "Pretoria"] },
  "South Korea": { capital: "Seoul", cities: ["Seoul", "Busan", "Incheon", "Daegu"] },
  Spain: { capital: "Madrid", cities: ["Madrid", "Barcelona", "Valencia", "Seville"] },
  Sweden: { capital: "Stockholm", cities: ["Stockholm", "Gothenburg", "Malmo", "Uppsala"] },
  Switzerland: { capital: "Bern", cities: ["Zurich", "Geneva", "Basel", "Bern"] },
  Thailand: { capital: "Bangkok", cities: ["Bangkok", "Chiang Mai", "Phuket", "Pattaya"] },
  Turkey: { capital: "Ankara", cities: ["Istanbul", "Ankara", "Izmir", "Antalya"] },
  Ukraine: { capital: "Kyiv", cities: ["Kyiv", "Kharkiv", "Odesa", "Lviv"] },
  "United Arab Emirates": { capital: "Abu Dhabi", cities: ["Dubai", "Abu Dhabi", "Sharjah", "Al Ain"] },
  "United Kingdom": { capital: "London", cities: ["London", "Manchester", "Birmingham", "Edinburgh"] },
  "United States": {
    capital: "Washington, D.C.",
    cities: ["New York", "Los Angeles", "Chicago", "Houston", "San Francisco", "Miami"],
  },
  Vietnam: { capital: "Hanoi", cities: ["Ho Chi Minh City", "Hanoi", "Da Nang", "Hai Phong"] },
};

/**
 * Brings the table into the shape of the countries service, so that callers can't tell the two
 * sources apart: Afghanistan becomes `{ name: { common: "Afghanistan" }, capital: ["Kabul"] }`.
 * The single capital is wrapped in an array because `CountryEntry` allows several. The list and
 * its entries are built anew on each call, so a caller may sort or change them without affecting
 * the table.
 */
export const getFallbackCountries = (): CountryEntry[] =>
  Object.entries(places).map(([common, { capital }]) => ({ name: { common }, capital: [capital] }));

/**
 * The name must match a key of the table exactly, including case: "India" finds eight cities,
 * "india" none. An unlisted country gives an empty list, not an error. The array is the table's
 * own, so copy it before sorting or changing it. `findCities` also uses this list when the service
 * knows no cities for a country, and then stores it, whereas after a failed request it is only
 * returned.
 */
export const getFallbackCities = (country: string): string[] => places[country]?.cities ?? [];
