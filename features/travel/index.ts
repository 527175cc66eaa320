export { OrganizerBadge } from "./OrganizerBadge";
export type { OrganizerStats } from "./organizerStats";
export type { Shelter, ShelterRequest } from "./shelterRecords";
export type { RoutePoint, TravelPerson, Yatra, YatraParticipant, YatraRequest } from "./yatraRecords";
