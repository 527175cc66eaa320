/*
 * Checks what is sent for a new room and what the form keeps after it, using one filled draft.
 */
import { clearDraft, firstDraft, type RoomDraft, writeRoom } from "./roomDraft";

/**
 * The spaces around the name are expected to be sent as typed.
 */
const draft: RoomDraft = {
  picture: { uri: "file:///tea.jpg" },
  name: " Чай ",
  description: "С печеньем",
  isPublic: false,
  isReading: true,
  location: "Москва",
  bookCode: "bg",
  startTime: "2027-05-09T04:00:00.000Z",
};

test("sends the place and time of a reading only with a reading", () => {
  // These two fields belong to the form only and must not be sent.
  const { picture, isReading, ...room } = draft;
  expect(writeRoom(draft, 7)).toEqual({ ...room, ownerId: 7 });
  const nothing = { location: "", bookCode: "", startTime: "" };
  expect(writeRoom({ ...draft, isReading: false }, 7)).toEqual({ ...room, ...nothing, ownerId: 7 });
});

test("keeps only the switches for the next room", () => {
  expect(clearDraft({ ...draft, isReading: false })).toEqual({
    ...firstDraft,
    bookCode: "",
    isPublic: false,
    isReading: false,
  });
});
