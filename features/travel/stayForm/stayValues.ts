import type { Picture } from "core/files/pictures";
import { readWholeNumber } from "core/language/readWholeNumber";
import type { Fault } from "core/ui/FormField";
import type { Shelter, ShelterRequest } from "../shelterRecords";
import { storePhoto } from "../storePhoto";

/** What the form holds. A new photo goes out when it is saved. */
export interface StayValues extends Omit<ShelterRequest, "capacity" | "photos" | "amenities" | "whatsapp"> {
  /** Only the first one can be changed. */
  photos: Picture[];
  amenities: string[];
  capacity: string;
  sevaDescription: string;
}

export const emptyStay: StayValues = {
  photos: [],
  type: "ashram",
  title: "",
  description: "",
  city: "",
  address: "",
  pricePerNight: "",
  capacity: "",
  amenities: [],
  sevaExchange: false,
  sevaDescription: "",
  phone: "",
  houseRules: "",
};

export const fillStay = (shelter: Shelter): StayValues => ({
  ...shelter,
  capacity: shelter.capacity ? String(shelter.capacity) : "",
  phone: shelter.phone || shelter.whatsapp,
});

export function findStayFault(values: StayValues): Fault<StayValues> | undefined {
  const field = (["title", "city", "pricePerNight"] as const).find((name) => !values[name].trim());
  return field && { field, text: "travel.stayForm.required" };
}

type StayRequest = Omit<ShelterRequest, "photos"> & Pick<StayValues, "photos">;

/** As the server takes it, but for photos that it doesn't have yet. One number serves for calls and messages. */
export const writeStay = (values: StayValues): StayRequest => ({
  ...values,
  address: values.address || values.city,
  capacity: readWholeNumber(values.capacity) || 1,
  amenities: JSON.stringify(values.amenities),
  whatsapp: values.phone,
  sevaDescription: values.sevaExchange ? values.sevaDescription : undefined,
});

export const writeNewStay = async (changes: Partial<StayRequest>): Promise<ShelterRequest> =>
  (await storePhotos({ ...writeStay(emptyStay), ...changes })) as ShelterRequest;

export async function storePhotos({
  photos,
  ...words
}: Partial<StayRequest>): Promise<Partial<ShelterRequest>> {
  if (!photos) return words;
  const stored = await Promise.all(photos.map((photo) => storePhoto(photo, "shelter")));
  return { ...words, photos: JSON.stringify(stored) };
}
