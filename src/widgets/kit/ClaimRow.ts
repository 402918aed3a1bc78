import { NumberUtil } from "@/core/utils/NumberUtil";
import type { PartsOf } from "@/engine";
import type { Rewards } from "@/widgets/items/RewardStrip";
import { BaseListTween } from "../lists/BaseListTween";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { colors } from "../theme";
import type { Claim } from "./ClaimButton";
import { claimRowSkin, iconsWidth } from "./ClaimRow.skin";
import { ClaimState } from "./claimState";

/** More than these scroll. */
const MOST_COSTS = 3;

export interface ClaimEntry extends Claim {
  /** Rich text. */
  title: string;
  rewards: Rewards;
  progress?: readonly [current: number, target: number];
  /** The goods that a claim takes, where the reward is an exchange. */
  costs?: Rewards;
  /** Rich text at the end of the heading, such as how often it can still be had. */
  note?: string;
  /** The claim only opens a pop-up, so the row stays in its place. */
  asksFirst?: boolean;
  /** The rewards pop into the row when it first shows: it is a gift. */
  popsIn?: boolean;
}

/** A goal, its rewards and its button. It slides out as it is claimed. A subclass says how its data reads. */
export abstract class BaseClaimRow<T> extends BaseItemRenderer<T, PartsOf<typeof claimRowSkin>> {
  private readonly motion = new BaseListTween();
  private hasShown = false;

  constructor() {
    super(claimRowSkin);
  }

  protected abstract entryOf(data: T): ClaimEntry;

  /** Hook: why nothing more can be reached here, whatever way the entry knows. */
  protected closedBy(_data: T): string | undefined {
    return undefined;
  }

  protected override dataChanged(data: T): void {
    const entry = this.entryOf(data);
    const { titleLab, progressLab, noteLab, costGroup, costs, rewards, action } = this.parts;
    const { state, progress, note = "", asksFirst } = entry;
    titleLab.richText = entry.title;
    progressLab.text = progress && state !== ClaimState.Claimed ? progressText(...progress) : "";
    progressLab.textColor = state === ClaimState.Unreached && isShort(progress) ? colors.warning : colors.gain;
    noteLab.set({ richText: note, visible: note !== "" });
    costGroup.visible = Boolean(entry.costs?.length);
    costs.goods = entry.costs;
    costs.width = iconsWidth(Math.min(costs.goods.length, MOST_COSTS));
    rewards.goods = entry.rewards;
    rewards.claimed = state === ClaimState.Claimed;
    if (entry.popsIn && !this.hasShown) rewards.popIn();
    this.hasShown = true;
    action.show({
      ...entry,
      reason: this.closedBy(data) ?? entry.reason,
      claim: () => (asksFirst ? entry.claim() : this.motion.leaveTween(entry.claim, entry)),
    });
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }
}

export class ClaimRow extends BaseClaimRow<ClaimEntry> {
  protected entryOf(entry: ClaimEntry): ClaimEntry {
    return entry;
  }
}

/** A goal that has been met may still ask for something else. */
const isShort = ([current, target]: readonly [number, number] = [0, 0]): boolean => current < target;

function progressText(current: number, target: number): string {
  return `${NumberUtil.toString(Math.min(current, target))}/${NumberUtil.toString(target)}`;
}
