import { ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { resultLine } from "@/battle/results/views/resultRows";
import { Language } from "@/core/text/Language";
import { type DisplayObject, escapeMarkup } from "@/engine";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { DanBattleMsgProxy } from "../DanBattleMsgProxy";
import { DAN_SCENE, DanOp } from "../protocol";

/** A victory that needs no fight. The rival gives way once the player has read of it. */
export class DanSweepResultFrame extends BaseResultFrame {
  private rank = 0;
  private uid = 0;
  private rival = "";

  constructor() {
    super("DanSweepResultFrame", ResultLooks.victory);
  }

  override preData(rank: number | MapResult, uid: number | boolean = 0, rival = ""): void {
    this.rank = Number(rank);
    this.uid = Number(uid);
    this.rival = rival;
    super.preData({ stype: DAN_SCENE, r: MapOutcome.Win });
  }

  protected override createRows(): DisplayObject[] {
    return [resultLine(Language.getString("result1", escapeMarkup(this.rival)))];
  }

  protected override leave(): void {
    DanBattleMsgProxy.sendLevelBattle(DanOp.Sweep, this.rank, this.uid);
  }
}
