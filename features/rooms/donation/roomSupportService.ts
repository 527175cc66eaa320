/*
 * Binds the shared charity calls to the rooms section, so that the prompt's config and its
 * donations are both requested under the same name.
 */
import { type SupportPromptConfig, sectionSupport, supportAttributionService } from "features/charity";

export const roomSupportService = {
  getSupportConfig: (): Promise<SupportPromptConfig> => sectionSupport.getConfig("rooms"),

  donateToRooms(
    projectId: number,
    amount: number,
    includeTips: boolean,
    karmaMessage: string,
    roomId: number,
  ): Promise<void> {
    // Sent as JSON text in sourceContext, in addition to the separate sourceRoomId.
    const context = { roomId, screen: "RoomChat", feature: "rooms_support_prompt" };
    return sectionSupport.donate(
      { projectId, amount, includeTips, karmaMessage, sourceRoomId: roomId },
      supportAttributionService.build("rooms", "support_prompt", context),
    );
  },
};
