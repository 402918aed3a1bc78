import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GIFT_CODE_ACTIVITY, parseGiftCode } from "./rules";

export const CODE_EVENTS: readonly EventName[] = ["FUNNY_TEMP_UPDATE", "FUNNY_USER_UPDATE"];

/** The codes that the player has not redeemed. */
export function openCodes() {
  const running = App.funny.getFunnyListByType(GIFT_CODE_ACTIVITY).filter(({ isProcessing }) => isProcessing);
  return running.flatMap(({ bagList }) => bagList).filter(({ haveGet, totalGet }) => haveGet < totalGet);
}

export type CodeTier = ReturnType<typeof openCodes>[number];

export const codeOf = (tier: CodeTier) => parseGiftCode(tier.getConditionInfo()?.p8);

/** Those of them that are published. Of the others only the server knows the code. */
export const listedCodes = (): CodeTier[] => openCodes().filter((tier) => codeOf(tier));
