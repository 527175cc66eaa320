import { storedValue } from "core/storage/storedValue";
import { type SupportPromptConfig, sectionSupport, supportAttributionService } from "features/charity";

const storedNumber = (name: string) => (userId: number) =>
  storedValue(`${name}:${userId}`, {
    initial: 0,
    read: (text) => Number.parseInt(text, 10) || 0,
    write: String,
  });

const answeredAt = storedNumber("multimedia_support_prompt");
const interactions = storedNumber("multimedia_support_interactions");

/** Donation requests of the media section. */
export const multimediaSupportService = {
  getSupportConfig: (): Promise<SupportPromptConfig> => sectionSupport.getConfig("multimedia"),

  donateToMultimedia(
    projectId: number,
    amount: number,
    includeTips: boolean,
    karmaMessage: string,
    sourceTrigger = "support_prompt",
    screen = "MultimediaHub",
  ): Promise<void> {
    const context = { screen, feature: "multimedia_support_prompt" };
    return sectionSupport.donate(
      { projectId, amount, includeTips, karmaMessage },
      supportAttributionService.build("multimedia", sourceTrigger, context),
    );
  },

  /** Timestamp of the last donation or refusal, or 0. */
  getPromptCooldown: (userId: number) => answeredAt(userId).get(),
  setPromptCooldown: (userId: number) => answeredAt(userId).set(Date.now()),

  /** Returns the number of interactions since the last donation. */
  async incrementInteractions(userId: number): Promise<number> {
    let count = 0;
    await interactions(userId).update((before) => {
      count = before + 1;
      return count;
    });
    return count;
  },

  resetInteractions: (userId: number) => interactions(userId).set(0),
};
