import { NumberUtil } from "@/core/utils/NumberUtil";
import type { PartsOf } from "@/engine";
import type { Rewards } from "@/widgets/items/RewardStrip";
import { BaseListTween } from "../lists/BaseListTween";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { colors } from "../theme";
import type { Claim } from "./ClaimButton";
import { claimRowSkin } from "./ClaimRow.skin";
import { ClaimState } from "./claimState";

export interface ClaimEntry extends Claim {
  /** Rich text. */
  title: string;
  rewards: Rewards;
  progress?: readonly [current: number, target: number];
}

/** A goal, its rewards and its button. It slides out as it is claimed. */
export class ClaimRow extends BaseItemRenderer<ClaimEntry, PartsOf<typeof claimRowSkin>> {
  private readonly motion = new BaseListTween();

  constructor() {
    super(claimRowSkin);
  }

  protected override dataChanged(entry: ClaimEntry): void {
    const { titleLab, progressLab, rewards, action } = this.parts;
    const { state, progress } = entry;
    titleLab.richText = entry.title;
    progressLab.text = progress && state !== ClaimState.Claimed ? progressText(...progress) : "";
    progressLab.textColor = state === ClaimState.Claimable ? colors.gain : colors.textSoft;
    rewards.goods = entry.rewards;
    rewards.claimed = state === ClaimState.Claimed;
    action.show({ state, go: entry.go, claim: () => this.motion.leaveTween(entry.claim, entry) });
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

function progressText(current: number, target: number): string {
  return `${NumberUtil.toString(Math.min(current, target))}/${NumberUtil.toString(target)}`;
}
