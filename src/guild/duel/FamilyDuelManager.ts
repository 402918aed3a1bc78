import { singleton } from "@/core/utils/singleton";
import { type DuelFoe, type DuelNews, type DuelRecord, DuelStep } from "./protocol";
import { duelPrices } from "./rules";

/** The record is the guild's for so long after a step has ended; then there is a new one. */
const GRACE_SECONDS = 10;

/** What ends with the membership. */
class DuelState {
  info: DuelRecord = {};
  recordInfo: readonly DuelNews[] = [];
  scene: { etime?: number; uid?: number } = {};
  enterkey = "";
}

/** The duel of two guilds (`App.fd`). */
export class FamilyDuelManager extends DuelState {
  /** The player's challenges: those that are left, and those that he has bought. */
  fdc = 0;
  bought = 0;
  /** When the damage against each foe was asked for last, in server seconds. */
  readonly reqDict = new Map<number, number>();

  static get instance(): FamilyDuelManager {
    return singleton(FamilyDuelManager);
  }

  get currStep(): number {
    return this.info.step ?? DuelStep.SignUp;
  }

  /** When the next record is due. */
  get nexiTime(): number {
    return (this.info.time ?? 0) + GRACE_SECONDS;
  }

  get enemyList(): readonly DuelFoe[] {
    return this.info.other?.list ?? [];
  }

  get buyConfig(): readonly number[] {
    return duelPrices();
  }

  /** The player takes no part. */
  get isMiss(): boolean {
    return !this.info.myjoin;
  }

  get getEndTime(): number {
    return this.scene.etime ?? 0;
  }

  /** The step goes on, whether or not the player is in a guild. */
  reset(): void {
    const { step, time } = this.info;
    Object.assign(this, new DuelState(), { info: { step, time } });
  }
}
