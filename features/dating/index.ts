export type { DatingCandidate, DatingFavorite, DatingPublicationStatus, DatingStats } from "./datingRecords";
export { datingService } from "./datingService";
