/*
 * Carries what the pages on a world's boss have in common: the season's clock, floor, life,
 * rewards, claim, cost and ranking. The world arrives through preData, showWorld looks up its
 * camp, and updateInfo derives the whole display from the boss's record. Server news comes back as
 * events that run updateInfo or updateRank again. Subclasses fill in showActions and may replace
 * showBossAvatar.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent } from "@/core/utils/shares";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { AvatarRotateEffView } from "@/widgets/effects/AvatarRotateEffView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import type { CampTemp } from "../../campaign/camps";
import { guardNumber, guardOf } from "../../modes/floors/rules";
import { BOSS_RANKS, type TimeBossRecord, type TimeWorld } from "../protocol";
import { bossFloorKey, bossFloors, ticketOf } from "../rules";
import { TimePlayMsgProxy } from "../TimePlayMsgProxy";
import { type TimeBossParts, timeBossSkin } from "./timeBossPage.skin";

const SEAL = { horizontalCenter: 0, bottom: 60 };

/** What both pages on a world's boss share. They open with the world. */
export abstract class TimeBossPage extends BaseUI<TimeBossParts> {
  protected curType: TimeWorld = 1;
  /**
   * Undefined when the world has no boss camp. Then updateInfo leaves the parts as they are, and a
   * tap on the claim button sends nothing.
   */
  protected camp: CampTemp | undefined;
  protected readonly guard = new TapGuard();

  constructor(id: string) {
    super(id, timeBossSkin(id));
  }

  /**
   * May run before the parts are ready. The world is then only stored, and initData shows it
   * later; on a page already set up it is shown at once.
   */
  preData(world: TimeWorld = 1): void {
    this.curType = world;
    if (this.initFinish) this.showWorld();
  }

  protected override initEvent(): void {
    const { helpBtn, rankEntry, claimBtn, addBtn, timeLab } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "TIME_BOSS"));
    this.onTap(addBtn, () => OutputAlert.showSources((this.camp && ticketOf(this.camp)) ?? 0));
    rankEntry.rankFunc = () => SwitchHelps.openWorldRank([BOSS_RANKS[this.curType]]);
    this.onTap(claimBtn, () => {
      // The camp is tested first, so the guard is not asked for a tap that could send nothing.
      if (this.camp && this.guard.accept()) TimePlayMsgProxy.claimFloor(this.camp.tid);
    });
    // With the season its bosses and its list begin anew.
    timeLab.on("complete", () => {
      TimePlayMsgProxy.askForSeason();
      this.showWorld();
    });
    this.refreshOn([GEvent.TIMETRAVEL_INFO], this.updateInfo);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.updateRank);
  }

  protected override initData(): void {
    this.showWorld();
  }

  /** It turns behind the boss. */
  protected addSeal(): void {
    // Index 1 lies above the glow and below the pedestal and the figure, so the order of children
    // in the skin matters here.
    this.parts.bossGroup.addChildAt(new AvatarRotateEffView().set(SEAL), 1);
  }

  /** Hook: the ways to take on the boss. */
  protected abstract showActions(boss: TimeBossRecord, isStanding: boolean): void;

  /** Hook: who stands on the pedestal. */
  protected showBossAvatar(camp: CampTemp, floor: number): void {
    const guard = guardOf(guardNumber(camp, floor));
    if (guard) this.parts.figure.updatePart(guard.model);
    this.parts.nameTxt.text = guard ? Language.getString("time_boss_name", camp.name, guard.name) : camp.name;
  }

  /**
   * The camp must be set before updateInfo, which reads it. The ranking is asked for and then
   * drawn from what is already held; RANK_UPDATE_DATA draws it again when new data comes.
   */
  protected showWorld(): void {
    const { cost } = this.parts;
    this.camp = App.campaign.getTimeBossByType(this.curType);
    const ticket = this.camp && ticketOf(this.camp);
    cost.cost = ticket ? { tid: ticket, count: 1 } : undefined;
    RankMsgProxy.getRankList(BOSS_RANKS[this.curType]);
    this.updateInfo();
    this.updateRank();
  }

  protected updateInfo(): void {
    const { camp } = this;
    if (!camp) return;
    const { timeLab, floorTxt, lifeBar, rankImg, rewardList, claimBtn, passImg, cost, addBtn } = this.parts;
    const boss = App.timeplay.bossOf(camp);
    const top = bossFloors(camp);
    // The record's floor can run past the last one, which is how a finished boss is told. With 50
    // floors, a record at 51 counts as passed and still shows floor 50 and its rewards.
    const floor = Math.min(boss.l, top);
    // Without the test of mhp, a record of 0 out of 0 would pass for a fallen boss and offer a
    // claim.
    const hasFallen = boss.mhp > 0 && boss.hp === 0;
    const isPassed = boss.l > top;
    timeLab.endSecond = App.timeplay.seasonEnd;
    floorTxt.text = Language.getString("godcamp14", floor, top);
    // The bar is filled by percent, against the maximum of 100 set in the skin, while its label
    // gives the actual life.
    lifeBar.set({
      visible: !isPassed,
      value: inPercent(boss.hp, boss.mhp),
      labelFunction: () => `${StringUtil.formatNumber_4(boss.hp)}/${StringUtil.formatNumber_4(boss.mhp)}`,
    });
    rankImg.visible = !isPassed;
    rewardList.goods = previewGoods(bossFloorKey(camp, floor));
    passImg.visible = isPassed;
    // Claim, stamp and cost exclude one another: a fallen boss shows the claim, a passed one the
    // stamp, and one still standing the cost.
    claimBtn.visible = hasFallen && !isPassed;
    // The dot can stay on for good, because the button itself is visible only when there is
    // something to claim.
    showRedPoint(claimBtn, true);
    cost.visible = addBtn.visible = !hasFallen && !isPassed;
    this.showBossAvatar(camp, floor);
    this.showActions(boss, !hasFallen && !isPassed);
  }

  private updateRank(): void {
    // With no ranking yet, or an empty one, this sets undefined, so the leader of the world shown
    // before does not linger.
    this.parts.rankEntry.firstPlayerInfo = App.rank.getData(BOSS_RANKS[this.curType])?.list[0];
  }
}
