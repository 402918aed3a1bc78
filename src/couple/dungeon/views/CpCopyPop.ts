/*
 * Lets the player invite the partner into the dungeon, return to a visit that still runs, or buy
 * another one. The counts and the best floor come from `App.cp` and are drawn again on each
 * dungeon push; the taps only send requests and change no count themselves. The heartbeat keeps
 * the main button's label true to the clock.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { image, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  bodyText,
  caption,
  footer,
  heading,
  ONE_LINE,
  plusButton,
  primaryButton,
  sectionHeading,
  spacing,
  valueText,
} from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { CpCopyMsgProxy } from "../CpCopyMsgProxy";
import { copyArt } from "../copyArt";
import { CopyOp } from "../protocol";
import { copyRewards, LAST_FLOOR } from "../rules";

const PICTURE = { width: 440, height: 190 };

const copyPopSkin = skin("CpCopyPop", () => {
  const bestTxt = bodyText({ textAlign: "center" });
  const rewardsTxt = heading(ONE_LINE);
  const rewards = rewardStrip();
  const countTxt = valueText({ wordWrap: false });
  const addBtn = plusButton();
  const goBtn = primaryButton("cp_cam_go");
  const frameGroup = popGroup(
    "cp_cam",
    row({ justify: "center" }, image(copyArt("scene"), PICTURE)),
    caption("cp_cam_desc", { textAlign: "center" }),
    bestTxt,
    sectionHeading(rewardsTxt),
    rewards,
    row({ justify: "center", gap: spacing.sm }, countTxt, addBtn),
    footer(goBtn),
  );
  return { root: frameGroup, parts: { frameGroup, bestTxt, rewardsTxt, rewards, countTxt, addBtn, goBtn } };
});

/** The way into the couples' dungeon: the player asks the partner along. */
export class CpCopyPop extends BasePopFrame<PartsOf<typeof copyPopSkin>> {
  constructor() {
    super("CpCopyPop", copyPopSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.goBtn, this.ask);
    this.onTap(this.parts.addBtn, this.buy);
    closeWithMarriage(this);
    // Closes the popup when both go in, which is announced just before the map is entered.
    this.addGevent(GEvent.CP_TEAM_ENTER, this.dispose);
    this.refreshOn([GEvent.CP_COPY_FREQUENCY], this.updateView);
    // The end of a visit is a matter of the clock and needs no push, so the label is checked on
    // every beat.
    this.addGevent(QVEvent.HEARTBEAT, this.nameWay);
    this.updateView();
  }

  /** Whether the couple's visit still lasts, so that the player can go back in. */
  private get isUnderWay(): boolean {
    return App.cp.camOverTime > App.clock.serverSecond;
  }

  private updateView(): void {
    const { cpCamInfo, cpCopyCount } = App.cp;
    this.parts.bestTxt.richText = Language.getString("cp_cam_best", cpCamInfo.best);
    // Shows the rewards of the first floor not yet reached. A best of 0 gives floor 1, with 2
    // coins and 9000 gold; a best of 100 stays at floor 100, with 22 coins and 157500 gold.
    const floor = Math.min(cpCamInfo.best + 1, LAST_FLOOR);
    this.parts.rewardsTxt.text = Language.getString("cp_cam_rewards", floor);
    this.parts.rewards.goods = copyRewards(floor);
    this.parts.countTxt.text = Language.getString("cp_cam_visits", cpCopyCount);
    this.nameWay();
  }

  /** A visit may end before the player has gone back to it. */
  private nameWay(): void {
    this.parts.goBtn.label = Language.getString(this.isUnderWay ? "cp_cam_back" : "cp_cam_go");
  }

  private ask(): void {
    // A visit under way can be rejoined with none left, so only a player without either is led to
    // buy. Going back sends the same `Ask` as a new invitation. If the scene can't be left now,
    // nothing is sent.
    if (App.cp.cpCopyCount <= 0 && !this.isUnderWay) this.buy();
    else if (App.scene.isCanSwitc()) CpCopyMsgProxy.sendCopy(CopyOp.Ask);
  }

  private buy(): void {
    const { cpCopyCanBuy } = App.cp;
    // Only the third entry, the price of one visit, is needed here.
    const [, , price] = StaticData.CP_CAM_VISITS;
    if (cpCopyCanBuy <= 0) showTip("co30");
    else
      Alert.show(Language.getString("cp_cam_buy", price, cpCopyCanBuy), {
        // The new count appears once the server's push has changed `App.cp` and triggered
        // `updateView`.
        confirm: () => CpCopyMsgProxy.sendCopy(CopyOp.Buy),
      });
  }
}
