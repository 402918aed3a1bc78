import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { GMath, type XY } from "@/core/utils/GMath";
import { singleton } from "@/core/utils/singleton";
import { clamp } from "@/engine/math";
import { ClaimStatus } from "@/shop/packs/rules";
import type { CampTemp } from "../campaign/camps";
import type { AthenaDefence, DefenceMonster } from "../godsPlane/protocol";
import { PlaneTrack } from "../godsPlane/protocol";
import { saintsPower, signPower } from "../zodiac/rules";
import { defenceGifts } from "./defenceGifts";
import { defenceCamps, suppression } from "./rules";
import type { SaintMonsterHandler } from "./units/SaintMonsterHandler";

const FULL_HEALTH = 100;
const SILENCE_MS = 9000;

/** The defence of Athena, and the run that is on (`App.towerDefend`). */
export class TowerDefenceManager {
  /** The difficulty that was chosen. */
  curCamp: CampTemp | undefined;
  /** What the run has yielded, what a victory has brought, and the highest waves. */
  readonly athenadefentInfo: Pick<AthenaDefence, "csr" | "cspr" | "floors"> = { csr: {}, floors: {} };
  isGameOver = true;
  /** Athena's health in per cent. */
  athenaHp = FULL_HEALTH;
  /** The saints wait until enough monsters are on the road. */
  canAtk = false;
  /** The share of their strength that the saints can use against this wave. */
  suppressNum = 1;
  /** The monsters of this wave: its kinds, and those on the road in the order in which they came. */
  monsterInfo: readonly DefenceMonster[] = [];
  monsterList: ReadonlyMap<number, SaintMonsterHandler> = new Map();

  private silentUntil = 0;

  static get instance(): TowerDefenceManager {
    return singleton(TowerDefenceManager);
  }

  /** The strength of all saints. */
  get allAtk(): number {
    return this.getAllCalAtkNum();
  }

  getAllCalAtkNum(): number {
    return saintsPower(App.godsplane);
  }

  /** One saint's strength, in a fight as far as the wave lets it. */
  getSaintAtk(sign: number, inFight = false): number {
    const row = rowOf(PlaneTrack.Zodiac, sign);
    const power = row ? signPower(row, App.godsplane.getZodiacGrade(sign)) : 0;
    return inFight ? power * this.suppressNum : power;
  }

  calSupressNum(power: number, floor: number): number {
    return this.curCamp ? suppression(this.curCamp, power, floor) : 1;
  }

  /** From the easiest, which is 1. */
  getCampTempByIndex(index: number): CampTemp | undefined {
    return defenceCamps()[index - 1];
  }

  /** A camp has the id of its map. */
  getHighestFloor(camp: number): number {
    return this.athenadefentInfo.floors[camp] ?? 0;
  }

  checkCanChallenge(): boolean {
    return App.godsplane.zodiacActive();
  }

  checkGiftHasBuyEnd(): boolean {
    const gifts = defenceGifts();
    const { directBuy } = App;
    return gifts.every(({ mastype, tid }) => directBuy.getGoodPackageGetStatus(mastype, tid) === ClaimStatus.Claimed);
  }

  /** Before a run, and after it. */
  clearRun(): void {
    this.athenadefentInfo.csr = {};
    this.athenadefentInfo.cspr = undefined;
    this.monsterInfo = [];
    this.monsterList = new Map();
    this.canAtk = false;
  }

  start(): void {
    this.isGameOver = false;
    this.athenaHp = FULL_HEALTH;
  }

  /** Nothing after this can change how the run has ended. */
  end(): void {
    this.isGameOver = true;
    this.canAtk = false;
  }

  /** Whether a saint may say something. The others are silent for a while after that. */
  mayOneSpeak(): boolean {
    if (GApp.timer < this.silentUntil) return false;
    this.silentUntil = GApp.timer + SILENCE_MS;
    return true;
  }

  /** A monster strikes Athena. */
  hurtAthena(percent: number): void {
    if (this.isGameOver) return;
    this.athenaHp = clamp(this.athenaHp - percent, 0, FULL_HEALTH);
    DispatcherManager.dispatch(GEvent.UPDATE_ATHENA_HP);
    if (this.athenaHp === 0) DispatcherManager.dispatch(GEvent.ATHENA_DEFEND_GAMEOVER);
  }

  /** Of the monsters within reach, the one that is closest to Athena. */
  targetNear({ x, y }: XY, reach: number): SaintMonsterHandler | undefined {
    for (const monster of this.monsterList.values()) {
      if (!monster.unAtk && GMath.distance(x, y, monster.x, monster.y) <= reach) return monster;
    }
    return undefined;
  }

  targetsRound(centre: SaintMonsterHandler, radius: number, count: number): SaintMonsterHandler[] {
    const near = [...this.monsterList.values()].filter(
      (monster) => !monster.unAtk && GMath.distance(centre.x, centre.y, monster.x, monster.y) <= radius,
    );
    return near.slice(0, count);
  }
}
