import type { AttackVO } from "@/battle/records/AttackVO";
import type { MonsterVO } from "@/battle/records/MonsterVO";
import { MonsterHandler } from "@/battle/units/MonsterHandler";
import { App } from "@/core/App";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { DefenceRoad } from "../protocol";
import { isBossRow } from "../rules";

/** Pixels a tick. */
const SPEED = { monster: 1.8, boss: 1.3 };
/** What a blow costs Athena, in per cent, and the milliseconds to the next. */
const BLOW = { monster: 2, boss: 6, pause: 1200 };
const BOSS_SCALE = 1.5;

/** A monster on the road to Athena. It heeds nobody on the way, and strikes at her until it falls. */
export class SaintMonsterHandler extends MonsterHandler {
  private hasSetOut = false;

  constructor(
    record: MonsterVO,
    private readonly road: DefenceRoad,
  ) {
    const isBoss = isBossRow(record);
    record.speed = isBoss ? SPEED.boss : SPEED.monster;
    if (isBoss) record.scale *= BOSS_SCALE;
    super(record);
  }

  /** The life goes at once; the hit shows when the shot lands. */
  hurt(attack: AttackVO, value: number, code: number): void {
    if (this._die) return;
    const hit = this.createHit(attack, false);
    hit.v = Math.max(1, Math.round(value));
    hit.c = code;
    this.conutDamage(hit.v);
    this.bruiseDelay(hit, true);
  }

  protected override showComplete(): void {
    super.showComplete();
    this.hasSetOut = true;
    this.paths = [...this.road.paths];
  }

  protected override actionOver(): void {
    this.initAction();
    if (this.hasSetOut) this.strikeAthena();
  }

  private strikeAthena(): void {
    this.waitNextAction(BLOW.pause);
    this.setAction(AvatarConsts.ACTION_ATTACK);
    App.towerDefend.hurtAthena(isBossRow(this._avo) ? BLOW.boss : BLOW.monster);
  }
}
