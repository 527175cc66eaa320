export type {
  DatingApprovals,
  DatingCandidate,
  DatingFavorite,
  DatingPost,
  DatingPublicationStatus,
  DatingStats,
  MediaPhoto,
  UnionApprovalRequest,
} from "./datingRecords";
export { datingService } from "./datingService";
