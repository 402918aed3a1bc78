import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import type { ChallengeCounts } from "./protocol";
import { type ChallengePrice, challengesLeft } from "./rules";

/** Where the challenges of a mode stand, and how another one is bought. */
export interface Challenges {
  counts(): ChallengeCounts;
  price(): ChallengePrice;
  buy(): void;
}

/** Asks whether to buy another challenge, unless none can be bought. `isLong` also says how many are left to buy. */
export function offerChallenge({ counts, price, buy }: Challenges, isLong = false): void {
  const { purchases, tid, count } = price();
  const { ic = 0, bc = 0 } = counts();
  const currency = TemplateManager.getGoodsTempsById(tid)?.name ?? "";
  if (challengesLeft(counts()) >= ic) showTip("arena7");
  else if (bc >= purchases) showTip("shop31");
  else {
    const question = isLong
      ? Language.getString("campaign128", count, currency, purchases - bc, purchases)
      : Language.getString("campaign119", count, currency);
    Alert.show(question, { confirm: buy });
  }
}
