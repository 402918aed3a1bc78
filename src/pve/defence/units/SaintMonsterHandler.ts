import type { AttackVO } from "@/battle/records/AttackVO";
import type { MonsterVO } from "@/battle/records/MonsterVO";
import { MonsterHandler } from "@/battle/units/MonsterHandler";
import { App } from "@/core/App";
import { GMath } from "@/core/utils/GMath";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { MonsterView } from "@/world/avatar/views/MonsterView";
import type { DefenceRoad } from "../protocol";
import { isBossRow } from "../rules";

/** Pixels a tick. */
const SPEED = { monster: 1.8, boss: 1.3 };
/** What a blow costs Athena, in per cent, and the milliseconds to the next. */
const BLOW = { monster: 4, boss: 10, pause: 1200 };
/** How far from the road's end, in pixels, monsters may stop. */
const CROWD = 70;
/** The road is narrow. */
const SCALE = { monster: 0.72, boss: 1.15 };

/** A monster on the road to Athena. It heeds nobody on the way, and strikes at her until it falls. */
export class SaintMonsterHandler extends MonsterHandler {
  private hasSetOut = false;

  constructor(
    record: MonsterVO,
    private readonly road: DefenceRoad,
  ) {
    const isBoss = isBossRow(record);
    record.speed = isBoss ? SPEED.boss : SPEED.monster;
    record.scale *= isBoss ? SCALE.boss : SCALE.monster;
    super(record);
  }

  /** The life goes at once; the hit shows when the shot lands, and its number only if it is worth one. */
  hurt(attack: AttackVO, value: number, code: number, showNumber: boolean): void {
    if (this._die) return;
    const hit = this.createHit(attack, false);
    hit.v = Math.max(1, Math.round(value));
    hit.c = code;
    this.conutDamage(hit.v);
    this.bruiseDelay(hit, showNumber);
  }

  protected override showComplete(): void {
    super.showComplete();
    this.hasSetOut = true;
    if (isBossRow(this._avo) && this.avatar instanceof MonsterView) this.avatar.updateHpBg();
    // Before Athena they spread out.
    const last = this.road.paths.at(-1);
    const place = last && { x: last.x + GMath.randomInt(-CROWD, CROWD), y: last.y + GMath.randomInt(0, CROWD / 3) };
    this.paths = [...this.road.paths.slice(0, -1), ...(place ? [place] : [])];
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
