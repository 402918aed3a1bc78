/*
 * Carries messages about the guild boss, the tower and the trial bosses between server and game.
 * The static methods send requests, while addEvent lets pushes update App.familyboss, raise events
 * or lead into a map. Comments on boss fights arrive as a dispatcher event instead, and end as
 * words in the barrage list.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { StringUtil } from "@/core/utils/StringUtil";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { BOSS_COMMENTS, FamilyBossPush, FamilyBossRequest, TrialsTab } from "./protocol";

export class FamilyBossMsgProxy extends MessageProxy {
  /** @param op A `TrialOp`. */
  static sendFamilyTrail(
    op: number,
    value: number | null = null,
    empty: null = null,
    target: number | number[] | null = null,
  ): void {
    // Left-out arguments go as null, so that a target keeps its fourth place: sendFamilyTrail(1,
    // 2) passes 1, 2, null, null after the request.
    App.socket.sendArgs(FamilyBossRequest.trial, op, value, empty, target);
  }

  /** Claims the award for the next round. */
  static sendRciveInfo(): void {
    App.socket.sendArgs(FamilyBossRequest.bossAward);
  }

  /** @param op A `TowerOp`. */
  static reqTrialTower(op: number, stage?: number): void {
    App.socket.sendArgs(FamilyBossRequest.tower, op, stage);
  }

  /**
   * Serves the guild boss alone; a purchase for the tower goes through reqTrialTower with
   * TowerOp.Buy.
   */
  static buyChallenge(): void {
    App.socket.sendArgs(FamilyBossRequest.buyBoss);
  }

  /** Claims the box of a mode, by its camp type, for so many challenges. */
  static claimBox(type: number, target: number): void {
    App.socket.sendArgs(FamilyBossRequest.box, type, target);
  }

  protected override addEvent(): void {
    const { familyboss } = App;
    this.mirror(FamilyBossPush.panel, familyboss.fb_panelInfo, GEvent.FAMILYBOSS_PANELINFO);
    this.mirror(FamilyBossPush.counts, familyboss.familyBossInfo, GEvent.FAMILYBOSS_BUYCOUNT);
    this.mirror(FamilyBossPush.tower, familyboss.trialTowerInfo, GEvent.TRIALTOWER_PANELINFO);
    this.mirror(FamilyBossPush.trial, familyboss.trialInfo, GEvent.FAMILYTRAIL_COUNTINFO);
    // The list is replaced whole, and before the event goes out, so listeners that read
    // App.familyboss.trailBossList then find the new bosses.
    this.listen(FamilyBossPush.trialBosses, (bosses) => {
      familyboss.trailBossList = bosses;
      DispatcherManager.dispatch(GEvent.FAMILYTRAIL_BOSSLIST);
    });
    this.listen(FamilyBossPush.trialMap, ({ map }) => enterMap(map, [UIConst.FAMILYTRIAL, TrialsTab.Trial]));
    DispatcherManager.addListener(GEvent.BARRAGE_COMMENTS, this.__deedHandler, this);
    this.listen(FamilyBossPush.trialAwake, ({ bt }) => DispatcherManager.dispatch(GEvent.FTRIAL_AWAKEBOSS, bt));
  }

  protected override removeEvent(): void {
    // Names the same event, handler and owner as addEvent did; change them in both places
    // together.
    DispatcherManager.removeListener(GEvent.BARRAGE_COMMENTS, this.__deedHandler, this);
  }

  private __deedHandler(frame: number, lines: string[]): void {
    if (frame !== BOSS_COMMENTS) return;
    for (const line of lines) {
      // "Ann,25000" gives Ann and 25000. A line without a comma counts as 0 damage, because
      // Number("") is 0.
      const [name = "", damage = ""] = line.split(",");
      const words = Language.getString("guild_boss_deed", name, StringUtil.formatNumber_4(Number(damage)));
      App.barrage.familyBossBarrage.push(words);
    }
  }
}
