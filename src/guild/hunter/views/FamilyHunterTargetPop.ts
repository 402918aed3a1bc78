/*
 * Shows the guild's weekly hunting targets with their progress, the chest's contents and a claim
 * button. The goods are fixed by WEEK_BOX and set once, while targets and button are worked out
 * again from App.family.hunterInfo when kill or chest news arrives. Claiming just sends a request;
 * the button changes when an event brings the next redraw.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimButton } from "@/widgets/kit/ClaimButton";
import { claimStateOf } from "@/widgets/kit/claimState";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors, footer, hint, progressBar, rowPlate, spacing } from "@/widgets/theme";
import { HunterRequest } from "../protocol";
import { type HunterTarget, hunterTargets, isWeekDone, WEEK_BOX } from "../rules";

/**
 * Added to kind to form the text key: kind 2 gives familyhunter07. The key has a fixed 0 before
 * the number, so it keeps two digits for kinds up to 4.
 */
const FIRST_TEXT = 5;

const targetSkin = skin("FamilyHunterTargetItem", () => {
  const descTxt = bodyText();
  const proBar = progressBar({ tone: "jade", labelled: true });
  const root = rowPlate({ padding: [spacing.sm, spacing.md] }, column({ flex: 1, gap: 6 }, descTxt, proBar));
  return { root, parts: { descTxt, proBar } };
});

class FamilyHunterTargetItem extends BaseItemRenderer<HunterTarget, PartsOf<typeof targetSkin>> {
  constructor() {
    super(targetSkin);
  }

  protected override dataChanged({ kind, done, need }: HunterTarget): void {
    const { descTxt, proBar } = this.parts;
    descTxt.text = Language.getString(`familyhunter0${FIRST_TEXT + kind}`, need);
    // Reaching the need exactly already counts as done.
    descTxt.textColor = done >= need ? colors.gain : colors.text;
    proBar.set({ maximum: need, value: done });
  }
}

const popSkin = skin("FamilyHunterTargetPop", () => {
  const targets = list({ renderer: FamilyHunterTargetItem, gap: spacing.xs });
  const rewards = rewardStrip({ size: 64, justify: "center", alignSelf: "center" });
  const action = claimButton();
  const frameGroup = popGroup(
    "familyhunter_target",
    hint("familyhunter_target_hint", { textAlign: "center" }),
    targets,
    rewards,
    footer(action),
  );
  return { root: frameGroup, parts: { frameGroup, targets, rewards, action } };
});

/** What the guild hunts this week, and the chest that every member has for it. */
export class FamilyHunterTargetPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FamilyHunterTargetPop", popSkin);
  }

  protected override initData(): void {
    this.parts.rewards.goods = App.goods.getGoodsListByPreId(WEEK_BOX);
    this.refreshOn([GEvent.FAMILY_HUNTER_KILL_INFO, GEvent.FAMILY_HUNTER_WEEKBOX], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { hunterInfo: hunter } = App.family;
    this.parts.targets.items = hunterTargets(hunter);
    this.parts.action.show({
      state: claimStateOf(isWeekDone(hunter), Boolean(hunter.sdddf)),
      claim: () => App.socket.sendArgs(HunterRequest.weekBox),
    });
  }
}
