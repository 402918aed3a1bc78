import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { NpcView } from "@/world/avatar/views/NpcView";
import type { BattleAvo, WayPoint } from "../records/BattleAvo";
import { UnitType } from "../records/UnitType";
import { BattleAvatarHandler } from "./BattleAvatarHandler";

/** A character of the map that takes no part in the fight. With more than one way point it walks them in a loop. */
export class NpcHandler extends BattleAvatarHandler<BattleAvo, NpcView> {
  private _patrolPaths: readonly WayPoint[] = [];

  constructor(record: BattleAvo) {
    record.type = UnitType.Npc;
    super(record, new NpcView());
    if (record.paths && record.paths.length > 1) this.patrolPaths = record.paths;
  }

  set patrolPaths(points: readonly WayPoint[]) {
    if (points === this._patrolPaths) return;
    this._patrolPaths = points;
    this.paths = [...points];
  }

  /** Swings at nothing. */
  attackFake(): void {
    this.swingAt(this, AvatarConsts.ACTION_ATTACK, this.getAtkfre());
  }

  protected override actionOver(): void {
    super.actionOver();
    if (this._patrolPaths.length > 0) this.paths = [...this._patrolPaths];
  }
}
