/*
 * Lists war bands with a button to apply to each. Opening it sends a request for the list, and the
 * rows are first drawn when BT_LIST comes in. An application is sent without touching the row,
 * whose button follows the data of the next update. Once the player has a band, the popup closes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallPrimaryButton, spacing } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandCard, BandOp } from "../../model/protocol";
import { BAND_SIZE } from "../../model/rules";
import { BandCardRow, bandCardSkin } from "./BandCardRow";

const rowSkin = bandCardSkin("BattleTeamJoinItem", () => ({ joinBtn: smallPrimaryButton("family_apply") }));

class BattleTeamJoinItem extends BandCardRow<PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.joinBtn, () => this.data && BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Apply, this.data.ti));
  }

  protected override dataChanged(band: BandCard): void {
    super.dataChanged(band);
    // A count equal to BAND_SIZE already means full. The state is set both ways on each change, so
    // a row given another band doesn't keep the old one's.
    this.parts.joinBtn.enabled = band.mn < BAND_SIZE && !band.applied;
  }
}

const joinSkin = skin("BattleTeamJoinPop", () => {
  const bands = list({ renderer: BattleTeamJoinItem, gap: spacing.xs });
  const frameGroup = popGroup("bt2", { height: 680 }, scroller(bands).set({ flex: 1 }));
  return { root: frameGroup, parts: { frameGroup, bands } };
});

/** The war bands that can be joined: those with room first. */
export class BattleTeamJoinPop extends BasePopFrame<PartsOf<typeof joinSkin>> {
  constructor() {
    super("BattleTeamJoinPop", joinSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.BT_LIST], this.updateView);
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], () => {
      if (App.bt.isJoin) this.dispose();
    });
    // Sent after the listeners are in place, so that the reply finds them.
    BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.List);
  }

  private updateView(): void {
    // Turns full or not into 1 or 0 for the subtraction below. A full band against one with room
    // gives 1 - 0 = 1, which puts it behind. Two alike give 0 and keep their order, since the sort
    // is stable.
    const isFull = ({ mn }: BandCard) => Number(mn >= BAND_SIZE);
    // Sorting works in place, so the copy keeps the order of App.bt.bands untouched.
    this.parts.bands.items = [...App.bt.bands].sort((a, b) => isFull(a) - isFull(b));
  }
}
