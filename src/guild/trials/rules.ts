import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { OPEN_CONDITIONS } from "@/core/conditions/rules";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumberRows, asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DAY_SECONDS, HOUR_SECONDS, MS_PER_SECOND } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { type ChallengeLimits, challengeLimits } from "@/pve/modes/steps/challengeLimits";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { ClaimState } from "@/widgets/kit/claimState";
import { TrialsSwitch } from "./protocol";

export const TRIAL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 384 };

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The most challenges that a player has, the purchases of a period, and the price of one. */
    FAMILY_MONSTER_NUM: number[];
    TRIAL_TOWER_NUM: number[];
    /** The days that a period lasts. */
    FAMILY_MONSTER_DURATION: number[];
    TRIAL_TOWER_DURATION: number[];
    /** The challenges that bring a box. */
    FAMILY_MONSTER_REWARD: number[][];
    TRIAL_TOWER_REWARD: number[][];
    /** What blesses the fighters of the guild boss: one buff in each round, in turn, and another in all of them. */
    FAMILY_MONSTER_BUFFS: number[];
    FAMILY_MONSTER_OTHER_BUFF: number;
    /** By stage, the damage that passes it, in units of `DAMAGE_UNIT`. */
    TRIAL_TOWER_DAMAGE: number[][];
  }
}
for (const name of [
  "FAMILY_MONSTER_NUM",
  "TRIAL_TOWER_NUM",
  "FAMILY_MONSTER_DURATION",
  "TRIAL_TOWER_DURATION",
  "FAMILY_MONSTER_BUFFS",
] as const) {
  ConfigManager.instance.define(name, asNumbers);
}
ConfigManager.instance.define("FAMILY_MONSTER_OTHER_BUFF", asNumber);
for (const name of ["FAMILY_MONSTER_REWARD", "TRIAL_TOWER_REWARD", "TRIAL_TOWER_DAMAGE"] as const) {
  ConfigManager.instance.define(name, asNumberRows);
}

/** The rounds of the guild boss, and the stages of the tower. */
export const LAST_STEP = 50;
export const DAMAGE_UNIT = 10_000;

/** A fight of the whole guild that goes on for some days. The boss and the tower differ only in this. */
export interface GuildFight {
  /** Of its camp and its map. */
  type: number;
  switchId: number;
  limits(): ChallengeLimits;
  /** How long a period lasts. */
  days(): number;
  /** The numbers of challenges that bring a box. */
  boxes(): number[];
  /** The preview keys of the boxes and awards are these, "_" and the number. */
  boxPreview: number;
  awardPreview: number;
  ranks: { guilds: RankRewards; players: RankRewards };
}

const configured = (
  name: "FAMILY_MONSTER_NUM" | "TRIAL_TOWER_NUM" | "FAMILY_MONSTER_DURATION" | "TRIAL_TOWER_DURATION",
) => ConfigManager.instance.getDataByName(name) ?? [];

const marks = (name: "FAMILY_MONSTER_REWARD" | "TRIAL_TOWER_REWARD"): number[] =>
  (ConfigManager.instance.getDataByName(name) ?? []).map(([challenges = 0]) => challenges);

const ENDS = [1, 2, 3, 10, 20];

export const GUILD_BOSS: GuildFight = {
  type: CampType.GuildBoss,
  switchId: TrialsSwitch.Boss,
  limits: () => challengeLimits(configured("FAMILY_MONSTER_NUM")),
  days: () => configured("FAMILY_MONSTER_DURATION")[0] ?? 1,
  boxes: () => marks("FAMILY_MONSTER_REWARD"),
  boxPreview: 374,
  awardPreview: 375,
  ranks: { guilds: { ends: ENDS, preview: 377 }, players: { ends: ENDS, preview: 429 } },
};

export const TRIAL_TOWER: GuildFight = {
  type: CampType.TrialTower,
  switchId: TrialsSwitch.Tower,
  limits: () => challengeLimits(configured("TRIAL_TOWER_NUM")),
  days: () => configured("TRIAL_TOWER_DURATION")[0] ?? 1,
  boxes: () => marks("TRIAL_TOWER_REWARD"),
  boxPreview: 516,
  awardPreview: 517,
  ranks: { guilds: { ends: ENDS, preview: 514 }, players: { ends: ENDS, preview: 515 } },
};

export const campOfFight = ({ type }: GuildFight): CampTemp | undefined =>
  TemplateManager.getRows("camptemp").find((camp) => camp.type === type);

/** The server second at which a mode opens for the first time: the first open condition of its switch names a day. */
export function opensAt(switchId: number): number {
  const [row] = PrivilegeTempCate.instance.getTempByMasAndSonType(OPEN_CONDITIONS, switchId);
  const day = row?.condictionValue || 1;
  return DateUtil.getOpenServerZeroClock() / MS_PER_SECOND + DAY_SECONDS * (day - 1);
}

/** The places are settled in the last hour, and the first one leaves time to look at them. */
export function isSettlingAt(endSecond: number, now: number, days: number): boolean {
  const left = endSecond - now;
  return left < HOUR_SECONDS || left > days * DAY_SECONDS - HOUR_SECONDS;
}

/** When the next fight can begin, while places are settled. */
export const settledAt = (endSecond: number, now: number, days: number): number =>
  (endSecond - now < HOUR_SECONDS ? endSecond : endSecond - days * DAY_SECONDS) + HOUR_SECONDS;

/** The last second at which a fight can begin; 0 while places are settled. */
export const fightsUntil = (endSecond: number, now: number, days: number): number =>
  isSettlingAt(endSecond, now, days) ? 0 : endSecond - HOUR_SECONDS;

/** An award waits once its step is passed, and after the one before it. */
export function awardState(award: number, passed: number, claimed: number): ClaimState {
  if (award <= claimed) return ClaimState.Claimed;
  return award === claimed + 1 && passed >= award ? ClaimState.Claimable : ClaimState.Unreached;
}

export const awards = (): number[] => sequence(LAST_STEP, 1);

const stageRows = (): readonly number[][] => ConfigManager.instance.getDataByName("TRIAL_TOWER_DAMAGE") ?? [];

/** The damage that passes a stage, in units of `DAMAGE_UNIT`. */
export const stageDamage = (stage: number): number => stageRows()[stage - 1]?.[1] ?? 0;

/** The stage that a guild stands at after so much damage. */
export function stageOfDamage(damage: number): number {
  const [stage = 0] = stageRows().findLast(([, needed = 0]) => damage >= needed * DAMAGE_UNIT) ?? [];
  return stage + 1;
}

/** The gold that a fight against the guild boss brings has a step for each of the first places, and one for the rest. */
const GOLD_STEPS = 21;
export const goldKey = (place = 0): string => `229_7_${Math.min(place || GOLD_STEPS, GOLD_STEPS)}`;

export function blessingOf(round: number): number | undefined {
  const buffs = ConfigManager.instance.getDataByName("FAMILY_MONSTER_BUFFS") ?? [];
  return buffs[(round - 1) % buffs.length];
}

export const otherBlessing = (): number | undefined =>
  ConfigManager.instance.getDataByName("FAMILY_MONSTER_OTHER_BUFF");
