import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { SquadMember } from "../formation/protocol";
import { DevilStep, type FKDBattleDetail, type FKDBattleInfo, type FKDWarInfo } from "./protocol";

/** What ends with the membership. */
class HuntState {
  warInfo: FKDWarInfo = {};
  battleInfo: FKDBattleInfo = {};
  battleDetialInfo: FKDBattleDetail = {};
}

/** The hunt for demons (`App.fkd`). */
export class FamilyKillDevilManager extends HuntState {
  static get instance(): FamilyKillDevilManager {
    return singleton(FamilyKillDevilManager);
  }

  get currStep(): number {
    return this.warInfo.step ?? DevilStep.SignUp;
  }

  /** The server second at which the present step ends. */
  get nextTime(): number {
    return this.warInfo.time ?? 0;
  }

  /** The player has been to the battle that is on. */
  get hasVisited(): boolean {
    return (this.battleInfo.e ?? 0) > App.clock.serverSecond;
  }

  membersOf(squad: number): readonly SquadMember[] {
    return this.warInfo.tp?.[squad] ?? [];
  }

  /** The player's squad and his place in it, from 0; nothing without one. */
  getFightInfo(): [squad: number, place: number] | undefined {
    if (!this.warInfo.si) return undefined;
    for (const [squad, members] of Object.entries(this.warInfo.tp ?? {})) {
      const place = members.findIndex(({ uid }) => uid === App.playerVo.uid);
      if (place >= 0) return [Number(squad), place];
    }
    return undefined;
  }

  /** The step goes on, whether or not the player is in a guild. */
  reset(): void {
    const { step, time } = this.warInfo;
    Object.assign(this, new HuntState(), { warInfo: { step, time } });
  }
}
