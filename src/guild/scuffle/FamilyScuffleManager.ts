import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DateUtil } from "@/core/utils/DateUtil";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import type { BattleRecord } from "@/pvp/battleground/BattleMode";
import { canBuyWarSkill, cooldownsOf, spareSkillItems } from "@/pvp/battleground/warSkills";
import type { FighterStat, GuildStat, PlayerBuff, ScuffleInfo } from "./protocol";
import { CLOSES_AT, scuffleTimes } from "./rules";

/** Says that only the fallen can be revived. */
export const ALIVE_KEY = "fs_3";

type ScuffleRecord = BattleRecord & Omit<ScuffleInfo, "cast">;

const emptyRecord = (): ScuffleRecord => ({
  score: 0,
  stage: 0,
  buff: 0,
  isOver: true,
  joined: false,
  ckc: 0,
  cjc: 0,
  skills: [],
  skillcd: {},
  atkSelfDict: {},
});

/** The scuffle of the guilds (`App.fs`). */
export class FamilyScuffleManager {
  readonly fSMapInfo = emptyRecord();
  /** By boss the name of the guild that has felled it. */
  bossRecord: Readonly<Record<number, string>> = {};
  readonly playerBuff: PlayerBuff = { streak: 0 };
  /** The fighters, and the guilds; the best first. */
  stat: readonly FighterStat[] = [];
  fmStat: readonly GuildStat[] = [];

  static get instance(): FamilyScuffleManager {
    return singleton(FamilyScuffleManager);
  }

  /** Begins anew, with what the server knows. */
  reset({ cast = {}, ...info }: Partial<ScuffleInfo> = {}): void {
    Object.assign(this.fSMapInfo, emptyRecord(), info, { skillcd: cooldownsOf(cast) });
    Object.assign(this, { bossRecord: {}, stat: [], fmStat: [] });
    this.playerBuff.streak = 0;
  }

  /** Whether the scuffle is open, and the seconds until it closes or opens next. */
  getFamilyScuffleTimes(): [isOpen: boolean, seconds: number] {
    return scuffleTimes(DateUtil.getWeedDay(), App.clock.todaySecond, this.fSMapInfo.isOver);
  }

  /** The seconds until today's closing time. */
  getFamilyScuffleRankTime(): number {
    return Math.max(0, CLOSES_AT - App.clock.todaySecond);
  }

  /** Whether a war skill can be bought now. If not, the player is told why. */
  checkLXWarSkill(skill: SkillTemp | undefined, cost?: number): boolean {
    return canBuyWarSkill(this.fSMapInfo, skill, cost, ALIVE_KEY);
  }

  /** The items that are promised to the skills in the queue. */
  getSkillTotalNeed(): number {
    return sumOf(this.fSMapInfo.skills, (id) => TemplateManager.getRow("skilltemp", id)?.p2 ?? 0);
  }

  getSkillItem(): number {
    return spareSkillItems(this.fSMapInfo);
  }

  getBuffCount(): number {
    return this.fSMapInfo.buff;
  }
}
