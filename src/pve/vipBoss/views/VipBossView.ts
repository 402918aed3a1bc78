/*
 * Page on which a player picks a turn, then a boss of it, and challenges or sweeps that boss.
 * Choosing a turn lists its bosses, and updateView draws the current one from three facts: whether
 * the hours run, whether the boss is back, and whether it can be swept. The events of
 * VIP_BOSS_EVENTS refresh the page, while the heartbeat redraws it only when the hours begin or
 * end.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { HOUR_SECONDS } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { vipBadge } from "@/widgets/names/BaseVipView";
import { BossTab } from "../../bossHall/protocol";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { VipBossRequest } from "../protocol";
import { isVipBossDue, VIP_BOSS_EVENTS } from "../redPoints";
import { areVipBossesOut, canSweepVip, vipHours } from "../rules";
import { VipBossItem } from "./VipBossItem";
import { VipBossTurnItem } from "./VipBossTurnItem";

/** The bosses for players of a VIP grade, each to be fought alone. */
export class VipBossView extends BossPage {
  /**
   * Kept between heartbeats so that a change can be noticed; updateView reads this copy and not
   * the clock.
   */
  private isOut = areVipBossesOut(App.clock.todaySecond);
  /** The grade that lets the player in. */
  private readonly gradeView = this.parts.scene.addChild(vipBadge({ right: 0, top: 4 }));

  constructor() {
    super("VipBossView", { bosses: VipBossItem, turns: VipBossTurnItem });
  }

  protected override initEvent(): void {
    super.initEvent();
    this.parts.turnList?.on("change", this.__selectedHandler, this);
    this.onTap(this.parts.sweepBtn, this.__sweepHandler);
    this.refreshOn([...VIP_BOSS_EVENTS, GEvent.REVOLVELIFE_UPDATE], this.updateView);
    this.addGevent(QVEvent.HEARTBEAT, this.__openHeartHandler);
  }

  protected override initData(): void {
    const { turnList } = this.parts;
    if (!turnList) return;
    // Lists read a turn as its index plus one, so the keys must run from 1 without gaps.
    turnList.items = Object.keys(App.campaign.getAllVipBossTempDict()).map(Number);
    this.selectTurn(App.campaign.getSelectedIndex("VIP_BOSS_LABEL"));
    // Called directly, so the bosses are listed whether or not the selection above fires "change".
    this.__selectedHandler();
    TweenPlugin.showLogoTween(this.gradeView);
  }

  protected override updateView(): void {
    const camp = this.currTemp;
    if (!camp) return;
    this.gradeView.setVipGrade(0, camp.conval);
    const canSweep = canSweepVip(camp, App.campaign.getHasVipBoss(camp.mapid), checkReachByCondType);
    const until = App.campaign.getVipBossTime(camp.mapid);
    const isBack = until <= App.clock.serverSecond;
    // Needs all three: with a win and the sp4 condition met, the button still stays hidden until
    // the boss is back within the hours.
    this.parts.sweepBtn.visible = this.isOut && isBack && canSweep;
    if (!this.isOut) {
      const { opens, closes } = vipHours();
      this.showEntry(null);
      this.showNote(
        Language.getString("campaign87", Math.floor(opens / HOUR_SECONDS), Math.floor(closes / HOUR_SECONDS)),
      );
      return;
    }
    this.showNote(camp.sp4 && !canSweep ? Language.getString("campaign134", camp.sp4) : "");
    // A boss that is away shows its countdown, even to a player who could sweep it.
    if (!isBack) this.showEntry({ key: "boss_revival_in", until });
    else this.showEntry(canSweep ? null : undefined, isVipBossDue(camp));
    showRedPoint(this.parts.sweepBtn, isVipBossDue(camp));
  }

  protected override __challengeBtnHandler(): void {
    const { canSwitch, bagRoom } = usualChecks;
    // Failing the grade leads to the offer of VIP, where a boss that is not back gives a tip.
    const isNoble: EntryCheck = { holds: CondHelp.isReachByTemp, otherwise: () => this.offerVip() };
    const isBack: EntryCheck = {
      holds: ({ mapid }) => App.campaign.getVipBossTime(mapid) <= App.clock.serverSecond,
      tip: () => ["shura11"],
    };
    enterCamp(this.currTemp, { checks: [isNoble, isBack, canSwitch, bagRoom], back: [UIConst.BOSS, BossTab.Vip] });
  }

  private offerVip(): void {
    Alert.show(Language.getString("campaign24"), { confirm: () => SwitchHelps.openVip() });
  }

  private __selectedHandler(): void {
    const turn = (this.parts.turnList?.selectedIndex ?? 0) + 1;
    const bosses = App.campaign.getAllVipBossTempDict()[turn] ?? [];
    // Starts at the first boss that is due. If none is, findIndex gives -1, which is raised to 0,
    // the first in the list.
    this.listBosses(bosses, Math.max(0, bosses.findIndex(isVipBossDue)));
  }

  private __sweepHandler(): void {
    if (this.currTemp) App.socket.sendArgs(VipBossRequest.sweep, this.currTemp.mapid);
  }

  /** The hours have begun or ended. */
  private __openHeartHandler(): void {
    // With hours from 36000 to 72000, a heartbeat at 36001 turns the flag on and one at 72000
    // turns it off, as neither bound counts.
    if (this.isOut === areVipBossesOut(App.clock.todaySecond)) return;
    this.isOut = !this.isOut;
    this.updateView();
  }
}
