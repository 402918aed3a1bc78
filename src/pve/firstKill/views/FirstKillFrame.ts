/*
 * Shows the field bosses in a scrolling row and, below it, the selected boss's figure, first
 * killer and rewards. initData fills the row, picks a boss and calls updateView, which redraws the
 * lower part from the selection and App.kill. A new selection and the FIRST_KILL event lead back
 * to updateView. A claim only sends a request, so its row changes when the server's push brings
 * the new state.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState } from "@/widgets/kit/claimState";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { bodyText, pedestal, spacing } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { FirstKillMsgProxy } from "../FirstKillMsgProxy";
import { FIRST_KILL_REWARDS, FirstKillState, firstKillGoods } from "../protocol";
import { firstKillChecks } from "../redPoints";
import { FirstKillBossItem } from "./FirstKillBossItem";

const STATES = {
  [FirstKillState.Open]: ClaimState.Unreached,
  [FirstKillState.Claimable]: ClaimState.Claimable,
  [FirstKillState.Taken]: ClaimState.Claimed,
};

const firstKillSkin = skin("FirstKillView", () => {
  const bossList = list({ renderer: FirstKillBossItem, horizontal: true, gap: spacing.sm });
  // Without a size the group is a mere point, in the middle and 40 above the bottom, from which
  // the figure is placed.
  const modelGroup = group({ horizontalCenter: 0, bottom: 40, width: 0, height: 0, scaleX: 0.8, scaleY: 0.8 });
  const killerTxt = bodyText({ textAlign: "center" });
  const rewards = claimList();
  return {
    root: column(
      { ...FILL, padding: [spacing.sm, spacing.lg], gap: spacing.sm },
      scroller({ height: 112, scrollPolicyV: "off" }, bossList),
      group({ height: 212 }, pedestal({ horizontalCenter: 0, bottom: 0 }), modelGroup),
      killerTxt,
      rewards,
    ),
    parts: { bossList, modelGroup, killerTxt, rewards },
  };
});

/** The bosses with first-kill rewards, and what the selected one gives. */
class FirstKillView extends BaseUI<PartsOf<typeof firstKillSkin>> {
  /**
   * Field initialisers run after super(), so the parts must exist by then, and updateView must not
   * run inside the base constructor, where the figure is still undefined.
   */
  private readonly figure = this.parts.modelGroup.addChild(new FigureView());

  constructor() {
    super("FirstKillView", firstKillSkin);
  }

  protected override initEvent(): void {
    this.parts.bossList.on("change", this.updateView, this);
    this.refreshOn([GEvent.FIRST_KILL], this.updateView);
  }

  protected override initData(): void {
    const { bossList } = this.parts;
    const bosses = App.kill.turns.flatMap(([, camps]) => camps);
    bossList.items = bosses;
    // Opens on the first boss with a reward to claim. findIndex gives -1 when there is none, and
    // Math.max turns that into 0, the first boss.
    bossList.selectedIndex = Math.max(0, bosses.findIndex(firstKillChecks.checkKillTopRed));
    bossList.scrollToIndex(bossList.selectedIndex);
    this.updateView();
  }

  private updateView(): void {
    const { bossList, killerTxt, rewards } = this.parts;
    const camp = bossList.selectedItem;
    // An empty list has no selected item, and then the lower part stays as it is.
    if (!camp) return;
    const record = App.kill.getRewardInfo(camp.mapid) ?? {};
    if (camp.avate) this.figure.updatePart(camp.avate);
    killerTxt.text = record.n_1
      ? Language.getString("first_kill_by", record.n_1)
      : Language.getString("first_kill_open");
    // A reward without a state counts as Open. For the record {1: 2, 2: 1} the first reward shows
    // as claimed, the second as claimable and the third as unreached.
    rewards.entries = FIRST_KILL_REWARDS.map(
      (reward): ClaimEntry => ({
        title: Language.getString(`first_kill_${reward}`),
        rewards: previewGoods(firstKillGoods(camp.turn ?? 0, reward)),
        state: STATES[(record[reward] ?? FirstKillState.Open) as keyof typeof STATES],
        claim: () => FirstKillMsgProxy.sendFirstKill(camp.mapid, reward),
      }),
    );
  }
}

/**
 * A frame with a single tab, whose red dot follows the same check and event as the button in the
 * top bar.
 */
export class FirstKillFrame extends TabFrame {
  constructor() {
    const redDot = { check: firstKillChecks.checkFirstKill, events: [GEvent.FIRST_KILL] };
    super("FirstKillFrame", [{ key: 0, label: "first_kill", page: () => new FirstKillView(), redDot }], {
      background: sceneryName("first_kill"),
    });
  }
}
