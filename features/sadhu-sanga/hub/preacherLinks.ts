/*
 * Builds the navigation from a preacher to the channel page or the question form. `focusSection`
 * is left out of the parameters entirely when it isn't given.
 */
import { open } from "core/navigation/open";
import type { Channel } from "features/channels";

/** Opens a preacher's page, optionally at a section. */
export const openPreacher = ({ ID }: Pick<Channel, "ID">, focusSection?: "seminars") =>
  open("ChannelDetails", { channelId: ID, source: "sadhu_sanga", ...(focusSection && { focusSection }) });

/**
 * Takes just the two fields it needs, and addresses the question to the channel's owner, not to
 * the channel's ID.
 */
export const askPreacher = ({ ownerId, title }: Pick<Channel, "ownerId" | "title">) =>
  open("SupportTicketForm", {
    entryPoint: "sadhu_sanga_question",
    targetPreacherId: ownerId,
    targetPreacherName: title,
  });
