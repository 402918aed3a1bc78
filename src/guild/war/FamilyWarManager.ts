import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { SquadMember } from "../formation/protocol";
import {
  type WarBattle,
  type WarFlags,
  WarPhase,
  type WarPhaseRecord,
  type WarSide,
  type WarSkillRecord,
} from "./protocol";
import { killDict, memberKey } from "./rules";

export type FamilyWarInfo = WarFlags & { s1: WarSide; s2: WarSide };

/** What ends with the membership. */
class WarState {
  warInfo: FamilyWarInfo = { s1: {}, s2: {} };
  battleInfo: WarBattle = {};
  rewardInfo: WarPhaseRecord = {};
  skillInfo: WarSkillRecord = {};
  /** What both sides have left, in per mille, the player's own first. */
  strength: readonly [own: number, foe: number] = [1000, 1000];
}

/** The war of two guilds (`App.familywar`). */
export class FamilyWarManager extends WarState {
  /** By the length of a streak, its banner. */
  readonly killDict = killDict;

  static get instance(): FamilyWarManager {
    return singleton(FamilyWarManager);
  }

  /** Guilds sign up, and their members choose their squads. */
  get signsUp(): boolean {
    const { s } = this.rewardInfo;
    return s === WarPhase.SignUp || s === WarPhase.Matched;
  }

  /** The player's guild fights right now. Others may go on once its battle is over. */
  get isFighting(): boolean {
    const { join, w } = this.warInfo;
    return this.rewardInfo.s === WarPhase.Battle && Boolean(join) && !w;
  }

  /** The player has been to the battle that is on. */
  get hasVisited(): boolean {
    return (this.battleInfo.e ?? 0) > App.clock.serverSecond;
  }

  getInfoByUid(key: number, isOwn: boolean): SquadMember | undefined {
    return (isOwn ? this.warInfo.s1 : this.warInfo.s2).t?.[key];
  }

  getTotalMum(side: WarSide | undefined): number {
    return side?.id ? Object.keys(side.t ?? {}).length : 0;
  }

  membersOf(side: WarSide, squad: number): SquadMember[] {
    return (side.tp?.[squad] ?? []).flatMap((key) => side.t?.[key] ?? []);
  }

  isJoinBattle(): boolean {
    return this.getInfoByUid(this.ownKey, true) !== undefined;
  }

  isJoinSign(): boolean {
    return this.getMyTeamIndex() > 0;
  }

  isFamilySign(): boolean {
    return Object.keys(this.warInfo.s1.t ?? {}).length > 0;
  }

  /** The player's squad, or 0. */
  getMyTeamIndex(): number {
    return Number(this.ownSquad?.[0] ?? 0);
  }

  /** The player's place in it, from 0; also 0 without a squad. */
  getMyIndexInTeam(): number {
    return this.ownSquad?.[1].indexOf(this.ownKey) ?? 0;
  }

  reset(): void {
    Object.assign(this, new WarState());
  }

  private get ownKey(): number {
    return memberKey(App.playerVo.uid);
  }

  private get ownSquad(): [squad: string, keys: number[]] | undefined {
    return Object.entries(this.warInfo.s1.tp ?? {}).find(([, keys]) => keys.includes(this.ownKey));
  }
}
