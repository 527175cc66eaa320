/*
 * Finds places by the device's position or by a search text, with Nominatim as the geocoder.
 * Detection goes through permission, position and reverse geocoding in that order, and each step
 * needs the one before. Raw responses are reduced to coordinates and names by small readers at the
 * end. The methods differ in how they fail: `searchLocation` gives an empty list, `reverseGeocode`
 * and `findPlaces` log the error and rethrow it, and `detectLocation` survives a failed geocoding
 * but not a missing position.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure, UserError } from "core/api/failure";
import { type Json, list, number, record, text } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { buildValue } from "platform/buildValues";
import { getPosition, requestPositionPermission } from "platform/position";
import type { Position } from "platform/position.types";

/** Coordinates with country and city, which are "" if unknown. Names are in English, as in the list of countries. */
export interface ResolvedLocation extends Position {
  country: string;
  city: string;
}

const nominatimUrl = buildValue("NOMINATIM_URL") || "https://nominatim.openstreetmap.org";
const outside = {
  __skipAuthSession: true,
  timeout: 7_000,
  headers: { "User-Agent": "Quillat/1.0", "Accept-Language": "en-US,en;q=0.9" },
};

/** Device location and geocoding. */
export const geoLocationService = {
  async detectLocation(): Promise<ResolvedLocation> {
    // A permission request that fails ends here too, as `requestLocationPermission` turns its
    // error into false.
    if (!(await geoLocationService.requestLocationPermission())) {
      throw new UserError(getTranslation().t("location.permissionDenied"));
    }
    const { latitude, longitude } = await getPosition({ timeout: 15_000, maximumAge: 10_000 }).catch(
      (error) => {
        log.failure("Geolocation error:", error);
        throw error;
      },
    );
    // The coordinates are known by now, so a failed lookup costs only the names. Callers must
    // therefore expect an empty country, as `detectPlace` does.
    return geoLocationService.reverseGeocode(latitude, longitude).catch(() => {
      log.warn("Reverse geocoding failed, returning coords only");
      return { country: "", city: "", latitude, longitude };
    });
  },

  async requestLocationPermission(): Promise<boolean> {
    try {
      // The explanation is passed as a function, so its dialog opens only if and when
      // `requestPositionPermission` calls it.
      return await requestPositionPermission(explainPermission);
    } catch (error) {
      log.failure("Failed to request the location permission:", error);
      return false;
    }
  },

  async reverseGeocode(latitude: number, longitude: number): Promise<ResolvedLocation> {
    // Zoom 10 returns cities, not streets.
    const query = { format: "json", lat: latitude, lon: longitude, zoom: 10, addressdetails: 1 };
    try {
      const { data } = await apiClient.get(`${nominatimUrl}/reverse`, { query, ...outside });
      // The coordinates are the ones asked for, not those of the place in the response.
      return { ...readAddress(record(data.address)), latitude, longitude };
    } catch (error) {
      log.failure("Reverse geocode error:", error);
      throw error;
    }
  },

  /** At most five results; an empty list on errors. */
  async searchLocation(wanted: string): Promise<ResolvedLocation[]> {
    const query = { format: "json", q: wanted, addressdetails: 1, limit: 5 };
    try {
      const { data } = await apiClient.get(`${nominatimUrl}/search`, { query, ...outside });
      return list(data, readPlace);
    } catch (error) {
      log.failure("Error searching location:", error);
      return [];
    }
  },

  /** At most ten places with their full names. The service is rate-limited, so debounce the calls. */
  async findPlaces(wanted: string): Promise<NamedPlace[]> {
    // For Nominatim this `accept-language` parameter overrides the header of that name, so these
    // names come in Russian if possible, unlike the English ones of the other methods.
    const query = { q: wanted, format: "json", addressdetails: 1, limit: 10, "accept-language": "ru,en" };
    // Its usage policy requires an identifiable user agent with a contact address.
    const contact = buildValue("SUPPORT_EMAIL") || "support@selvara.example";
    const headers = { ...outside.headers, "User-Agent": `Selvara-Mobile-App/1.0 (${contact})` };
    // `headers` and `timeout` must follow the spread to replace those of `outside`. The request
    // starts here but is awaited inside `try`, so its rejection is still logged.
    const request = apiClient.get(`${nominatimUrl}/search`, { query, ...outside, headers, timeout: 5_000 });
    try {
      return list((await request).data, readNamedPlace);
    } catch (error) {
      log.failure("City search failed:", error);
      if (error instanceof ApiFailure && error.status === 403)
        log.warn("Nominatim blocked the request (403). Check User-Agent or usage policy.");
      throw error;
    }
  },

  /** "Mayapur, India". Components pass `t`, so that the text updates with the language. */
  formatLocation(
    { city, country }: Pick<ResolvedLocation, "city" | "country">,
    { t } = getTranslation(),
  ): string {
    // Empty parts are dropped before joining, so a country alone gives "India" without a comma.
    return [city, country].filter(Boolean).join(", ") || t("location.unknown");
  },
};

async function explainPermission(): Promise<boolean> {
  const { t } = getTranslation();
  return dialog.confirm({
    title: t("location.permissionTitle"),
    message: t("location.permissionMessage"),
    yes: t("common.ok"),
    no: t("location.askLater"),
  });
}

function readAddress({ country, city, town, village, municipality, state_district }: Json) {
  // The order decides: the first field with a text wins, so a village "Mayapur" is preferred to
  // its `state_district`, which covers a whole region and is only the last resort.
  const settlement = [city, town, village, municipality, state_district].map(text).find(Boolean);
  return { country: text(country), city: settlement ?? "" };
}

const readPlace = ({ address, lat, lon }: Json): ResolvedLocation => ({
  ...readAddress(record(address)),
  latitude: number(lat),
  longitude: number(lon),
});

/** A place with its full name: "Vrindavan, Mathura, Uttar Pradesh, India". */
export type NamedPlace = ReturnType<typeof readNamedPlace>;
const readNamedPlace = ({ display_name, lat, lon }: Json) => ({
  name: text(display_name),
  latitude: number(lat),
  longitude: number(lon),
});
