import type { GrowthAdvice } from "@/battle/results/resultSlots";
import { StaticData } from "@/core/config/StaticData";
import { skipDict } from "@/core/links/addJump";
import { IconManager } from "@/core/resources/IconManager";

/** The ways to more power that are open to the player and paid for, the most recommended first. */
export function growthAdvice(): GrowthAdvice[] {
  const ways = StaticData.UPCAP_CONFIGDATA.flatMap(({ list }) => list).sort((a, b) => b.star - a.star);
  return ways.flatMap(({ icon, jumpid, jumpid2 }) => {
    const link = [jumpid, jumpid2].find((id) => id && skipDict.find(id)?.canGrow?.());
    return link ? { icon: IconManager.getResultsOpenIcon(icon), link } : [];
  });
}
