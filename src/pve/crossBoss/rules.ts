import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { rebirthRow, shownRebirth } from "@/core/player/rebirth";
import { HOUR_SECONDS } from "@/core/time/units";
import { stageOf } from "@/cultivation/turnup/rules/rebirth";
import { type CampTemp, CampType, campsOfType } from "../campaign/camps";
import type { DailyWindow } from "../campaign/schedule";
import { type ChallengeLimits, challengeLimits } from "../modes/steps/challengeLimits";
import { type DamageStep, damageSteps } from "../modes/steps/damageSteps";
import "./protocol";

const configured = (name: "CROSS_BOSS_OPEN" | "CROSS_BOSS_CONFIG" | "CROSS_BOSS_LUCKY") =>
  ConfigManager.instance.getDataByName(ConfigConst[name]) ?? [];

export const openHours = (): [from: number, to: number] => {
  const [from = 0, to = 0] = configured("CROSS_BOSS_OPEN");
  return [from, to];
};

export function crossWindows(): DailyWindow[] {
  const [from, to] = openHours();
  // The last hour's first second still belongs to them.
  return to > from ? [{ start: from * HOUR_SECONDS, end: to * HOUR_SECONDS + 1 }] : [];
}

export const crossLimits = (): ChallengeLimits => challengeLimits(configured("CROSS_BOSS_CONFIG"));

export const crossMarks = (): readonly number[] => configured("CROSS_BOSS_LUCKY");

/** For whom a boss is: the rebirth grades of `sp5`, and the stages that they belong to. */
export interface Band {
  lowest: number;
  highest: number;
  stages: readonly [first: number, last: number];
}

export function bandOf({ sp5 }: Pick<CampTemp, "sp5">): Band | undefined {
  if (sp5 === undefined) return undefined;
  const [lowest = 0, highest = lowest] = asNumbers(sp5);
  const stageAt = (grade: number) => stageOf(rebirthRow(shownRebirth(grade)));
  return { lowest, highest, stages: [stageAt(lowest), stageAt(highest)] };
}

/** The bosses that a player of this rebirth grade is shown, in the order of the list. */
export function listedCamps(grade: number): CampTemp[] {
  const camps = campsOfType(CampType.CrossBoss);
  return camps.filter(({ sp2 = 0 }) => Number(sp2) <= grade).sort((a, b) => Number(a.sp1 ?? 0) - Number(b.sp1 ?? 0));
}

export function holdsGrade(camp: CampTemp, grade: number): boolean {
  const band = bandOf(camp);
  return band !== undefined && band.lowest <= grade && grade <= band.highest;
}

/** The boss whose band holds the grade, or else none. */
function campOfGrade(camps: readonly CampTemp[], grade: number): CampTemp | undefined {
  return camps.find((camp) => holdsGrade(camp, grade));
}

/** The boss that a player of this grade fights: that of his band, or else the first. */
export function ownCamp(grade: number): CampTemp | undefined {
  const camps = listedCamps(grade);
  return campOfGrade(camps, grade) ?? camps[0];
}

/** The damage rewards of a band, by the stage that it begins with. */
export const crossSteps = (stage: number): DamageStep[] => damageSteps(`CROSS_BOSS_DAMAGE_${stage}`, `456_${stage}`);

/** The stage that a boss's band begins with, by which its rewards are named. */
export const firstStage = (camp: Pick<CampTemp, "sp5"> | undefined): number => (camp && bandOf(camp)?.stages[0]) ?? 0;

export const stepsOfGrade = (grade: number): DamageStep[] => crossSteps(firstStage(ownCamp(grade)));

/** The least damage with which a guild has a place in the boss's list. */
export const leastOfGuilds = (camp: Pick<CampTemp, "sp8"> | undefined): number => Number(camp?.sp8 ?? 0);
