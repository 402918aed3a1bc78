/*
 * Draws one row of the camp's floor list. The skin sets the boss's head, name and health beside
 * the rewards and a claim button, and `dataChanged` writes them all from one `ChaosFloor`. The row
 * keeps no state of its own, so it can be handed another floor at any time.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { column, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { ClaimState } from "@/widgets/kit/claimState";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, highlightPlate, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import { type ChaosFloor, FloorState } from "../chaosFloors";
import { ChaosOp } from "../rules";
import { sendChaos } from "../sendChaos";

/**
 * The main view slides its list by this same height when a floor is passed, so the row must really
 * be this tall for the slide to end in place.
 */
export const ROW_HEIGHT = 112;

const itemSkin = skin("FunnyChaosMainItem", () => {
  const headImg = iconView({ width: 72, height: 72 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true });
  const hpBar = percentBar({ tone: "red", width: 160, height: 14 });
  const hpTxt = caption(ONE_LINE);
  const rewards = rewardStrip({ size: 54, justify: "start" });
  const action = claimButton({ height: 40 });
  // The middle column takes the width left over, while the reward column stays at 178, so the
  // rewards line up from row to row.
  const root = rowPlate(
    { height: ROW_HEIGHT },
    headImg,
    column({ flex: 1, gap: spacing.xs, align: "start" }, nameTxt, hpBar, hpTxt),
    column({ width: 178, gap: spacing.xs }, rewards, action),
  );
  return {
    root,
    parts: { headImg, nameTxt, hpBar, hpTxt, rewards, action },
    states: { selected: [highlightPlate(root)] },
  };
});

/** A floor of the chaos camp, with its boss and what it gives. */
export class FunnyChaosMainItem extends BaseItemRenderer<ChaosFloor, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged({ floor, state, name, head, curHp, maxHp, rewards }: ChaosFloor): void {
    const { headImg, nameTxt, hpBar, hpTxt, rewards: strip, action } = this.parts;
    headImg.icon = IconManager.getBossHeadIconById(head);
    nameTxt.text = Language.getString("chaos_floor", floor, name);
    hpBar.value = inPercent(curHp, maxHp);
    hpTxt.text = Language.getString("public022", StringUtil.formatNumber(curHp), StringUtil.formatNumber(maxHp));
    strip.goods = rewards;
    // Hidden unless the floor is beaten, which is why the state below can be fixed at claimable.
    action.visible = state === FloorState.Beaten;
    // The request names no floor: `sendChaos` sends the op with the id of the activity's first
    // tier.
    action.show({ state: ClaimState.Claimable, claim: () => sendChaos(ChaosOp.Claim) });
  }
}
