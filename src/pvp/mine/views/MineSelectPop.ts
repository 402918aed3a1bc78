/*
 * Sets the player's present node beside the one just won and sends which of them is kept.
 * preData() stores the offered node before initData() fills both views from it and from App.mine.
 * Either button goes through choose(), which sends the choice and closes the pop-up.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { onceTrue } from "@/widgets/kit/onceTrue";
import { footer, primaryButton, secondaryButton, sectionHeading } from "@/widgets/theme";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineChoice, type MineNode, MineOption } from "../protocol";
import { mineInfo } from "./MineInfoView";

const selectSkin = skin("MineSelectPop", () => {
  const ownView = mineInfo();
  const offeredView = mineInfo();
  const giveUpBtn = secondaryButton("mine31");
  const occupyBtn = primaryButton("mine30");
  const frameGroup = popGroup(
    "mine38",
    sectionHeading("mine_present"),
    ownView,
    sectionHeading("mine_offered"),
    offeredView,
    footer(giveUpBtn, occupyBtn),
  );
  return { root: frameGroup, parts: { frameGroup, ownView, offeredView, giveUpBtn, occupyBtn } };
});

/** The player has won a node while holding another, and can only keep one. */
export class MineSelectPop extends BasePopFrame<PartsOf<typeof selectSkin>> {
  private offered: MineNode | undefined;

  constructor() {
    super("MineSelectPop", selectSkin);
  }

  override preData(offered: MineNode): void {
    this.offered = offered;
  }

  protected override initData(): void {
    const { offered, parts } = this;
    const { ownView, offeredView, giveUpBtn, occupyBtn } = parts;
    const { myMine } = App.mine;
    // The present node may be gone by the time this opens; its view is then hidden and not filled.
    ownView.visible = myMine !== undefined;
    if (myMine) ownView.show(myMine);
    if (offered) offeredView.show(offered);
    // Read after show(), since holding depends on the node the view was given.
    occupyBtn.label = Language.getString(offeredView.holding ? "mine29" : "mine30");
    this.onTap(giveUpBtn, () => this.choose(MineChoice.GiveUp));
    this.onTap(occupyBtn, () => {
      this.choose(MineChoice.Take);
      // Somebody may have been faster.
      const isTaken = () => App.mine.myMine?.nid === offered?.nid;
      // Taking a node that nobody held is confirmed by a tip, but not before the player's own node
      // has the offered nid. The pop-up is already disposed here, so the wait cannot rest on its
      // own listeners.
      if (!offered?.occs?.uid) onceTrue([GEvent.MINE_SELF_UPDATE], isTaken, () => showTip("mine58"));
    });
  }

  private choose(choice: number): void {
    // Without an offered node nothing is sent, and the pop-up just closes.
    if (this.offered) MineMsgProxy.sendMineOption(MineOption.Choose, this.offered.nid, choice);
    this.dispose();
  }
}
