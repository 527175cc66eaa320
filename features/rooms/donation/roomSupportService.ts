import { type SupportPromptConfig, sectionSupport, supportAttributionService } from "features/charity";

export const roomSupportService = {
  getSupportConfig: (): Promise<SupportPromptConfig> => sectionSupport.getConfig("rooms"),

  donateToRooms: (...gift: Parameters<typeof describe>): Promise<void> =>
    sectionSupport.donate(...describe(...gift)),

  /** Asks first when another gift got no answer. */
  confirmGift: (...gift: Parameters<typeof describe>): Promise<boolean> =>
    sectionSupport.confirm(...describe(...gift)),
};

function describe(
  projectId: number,
  amount: number,
  includeTips: boolean,
  karmaMessage: string,
  roomId: number,
): Parameters<typeof sectionSupport.donate> {
  const context = { roomId, screen: "RoomChat", feature: "rooms_support_prompt" };
  return [
    { projectId, amount, includeTips, karmaMessage, sourceRoomId: roomId },
    supportAttributionService.build("rooms", "support_prompt", context),
  ];
}
