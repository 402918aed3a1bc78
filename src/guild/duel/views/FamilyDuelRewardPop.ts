/*
 * Shows three fixed strips of rewards, for winning, for losing and for the best fighter. The goods
 * come from preview keys in the rules, so the popup needs no duel state and sends no request.
 */
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { caption, sectionHeading } from "@/widgets/theme";
import { DUEL_PRIZE } from "../rules";

const rewardSkin = skin("FamilyDuelRewardPop", () => {
  // Goods are looked up while the skin is being built, not when the module loads.
  const strip = (key: string) => rewardStrip({ goods: previewGoods(key) });
  const frameGroup = popGroup(
    "fd_14",
    caption("fd_10", { textAlign: "center" }),
    sectionHeading("fd_won"),
    strip(DUEL_PRIZE.won),
    sectionHeading("fd_lost"),
    strip(DUEL_PRIZE.lost),
    sectionHeading("fd_11"),
    strip(DUEL_PRIZE.best),
  );
  return { root: frameGroup, parts: { frameGroup } };
});

/** What the duel brings the winners, the losers and its best fighter. */
export class FamilyDuelRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("FamilyDuelRewardPop", rewardSkin);
  }
}
