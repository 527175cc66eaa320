/*
 * Moves a stay between its stored record, the editable form and the request. fillStay turns a
 * record into form values, findStayFault checks them, and writeStay builds the request, comparing
 * them with the stored form values to decide about the WhatsApp number.
 */
import { pickFields } from "core/api/records";
import { addressOf, type Picture } from "core/files/pictures";
import type { Fault } from "core/ui/FormField";
import { readPeople } from "../readPeople";
import type { Shelter, ShelterRequest } from "../shelterRecords";

/** Form values. A new photo is uploaded on saving. */
export interface StayValues extends Omit<ShelterRequest, "capacity" | "photos" | "amenities"> {
  /** The form only edits the first one. */
  photos: Picture[];
  amenities: string[];
  /**
   * Text as typed; writeStay turns it into a number and sends 1 for blank or zero.
   */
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
  whatsapp: "",
  houseRules: "",
};

/**
 * A missing or zero capacity becomes a blank field. A stay with only a WhatsApp number shows that
 * number as its phone.
 */
export const fillStay = (shelter: Shelter): StayValues =>
  pickFields(emptyStay, {
    ...shelter,
    capacity: shelter.capacity ? String(shelter.capacity) : "",
    phone: shelter.phone || shelter.whatsapp,
  });

/**
 * Returns the first fault only, checking title, city and price in that order before capacity.
 */
export function findStayFault(values: StayValues): Fault<StayValues> | undefined {
  const field = (["title", "city", "pricePerNight"] as const).find((name) => !values[name].trim());
  if (field) return { field, text: "travel.stayForm.required" };
  // Blank is allowed, so only text without a readable number fails, such as "many".
  if (values.capacity.trim() && readPeople(values.capacity) === undefined)
    return { field: "capacity", text: "common.wholeNumber" };
}

/** Converts the form values to the request. A new phone number replaces the WhatsApp number too. */
export const writeStay = (values: StayValues, stored: StayValues): ShelterRequest => ({
  ...values,
  photos: JSON.stringify(values.photos.map(addressOf)),
  address: values.address || values.city,
  capacity: readPeople(values.capacity) || 1,
  amenities: JSON.stringify(values.amenities),
  whatsapp: (values.phone === stored.phone && stored.whatsapp) || values.phone,
  sevaDescription: values.sevaExchange ? values.sevaDescription : undefined,
});
