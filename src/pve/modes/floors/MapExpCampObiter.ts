import { MapBattleObiter } from "@/battle/maps/MapBattleObiter";
import type { NodeVO } from "@/battle/maps/NodeVO";
import { ExpGainAction } from "@/battle/pops/ExpGainAction";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { MonsterBatchHandler } from "@/battle/units/MonsterBatchHandler";
import { MonsterExpBossHandler } from "@/battle/units/MonsterExpBossHandler";
import { MonsterExpHandler } from "@/battle/units/MonsterExpHandler";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { CampaignMsgProxy } from "@/pve/campaign/CampaignMsgProxy";
import { CampType } from "@/pve/campaign/camps";
import type { CampEnd } from "@/pve/campaign/protocol";
import type { MapData } from "@/world/map/MapData";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { BATCH_SCORE, EXP_SCORE, ExpCampScoreView, GOLD_SCORE, type ScoreLook } from "../hud/ExpCampScoreView";

/** So that a warden keeps its place, and the player does not run into it. */
const WARDEN_REACH = 600;

/** A camp of one visit, in which every kill counts until the server ends it. */
export class MapExpCampObiter extends MapBattleObiter {
  /** Each kill has paid as it fell. */
  protected override readonly exitQuestion = "visit_leave";
  protected readonly resultType: number = CampType.Experience;
  protected readonly resultDelay: number = 0;
  protected readonly look: ScoreLook = EXP_SCORE;
  /** These are there at once, and their followers trickle in. Without them, everybody comes at the same time. */
  protected readonly warden: (new (node: NodeVO) => BaseAvatarHandler) | undefined = MonsterExpBossHandler;
  private scoreView: ExpCampScoreView | undefined;

  override exit(): void {
    if (this._data) CampaignMsgProxy.sendExitCamp();
  }

  /** Nobody waits for a foe who has yet to appear while others are there. */
  override actionNext(advance = true): boolean {
    const player = this._playerHandler;
    if (player.selectedFoe?.unAtk) player.selectedFoe = undefined;
    return super.actionNext(advance);
  }

  override dispose(): void {
    super.dispose();
    this.scoreView?.dispose();
    ExpGainAction.clearPool();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.scoreView = new ExpCampScoreView(this.look);
    this.scoreView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.EXP_MAP_END, this.__expCampWinHandler, this);
  }

  protected override addNode(node: NodeVO): void {
    if (!this.warden) {
      super.addNode(node);
      return;
    }
    this.resetBossPos(node);
    if (node.isboss) node.atkdis = WARDEN_REACH;
    this._foesDic.set(node.id, node.isboss ? new this.warden(node) : new MonsterExpHandler(node));
  }

  /** What it has yielded flies to the board. */
  protected override killNode(id: number, foe: BaseAvatarHandler): void {
    const { x, y } = foe;
    super.killNode(id, foe);
    if (!this.scoreView) return;
    const icon = foe.data.isboss ? this.look.wardenIcon : this.look.icon;
    ExpGainAction.do(icon, 0, { x, y }, this.scoreView.scorePlace);
  }

  protected __expCampWinHandler({ c: kills, awards }: CampEnd): void {
    if (this._mapStatus === MapStatus.Over) return;
    this.endRun();
    const result: MapResult = { stype: this.resultType, r: MapOutcome.Win, kills, awards };
    this.later(this.resultDelay, () => App.result.resultCamp(result));
  }
}

export class MapGoldCampObiter extends MapExpCampObiter {
  protected override readonly resultType = CampType.Gold;
  protected override readonly resultDelay = 1000;
  protected override readonly look = GOLD_SCORE;
  protected override readonly warden = undefined;
}

export class MapBatchCampObiter extends MapExpCampObiter {
  protected override readonly resultType = CampType.Batch;
  protected override readonly look = BATCH_SCORE;
  protected override readonly warden = MonsterBatchHandler;
}
