import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { type MiniAttrs, scaleMiniAttrs, sumMiniAttrs } from "@/core/attributes/attributeMath";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap } from "@/core/config/configParsers";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import { godwareRow } from "@/pvp/skyPalace/godware/rules";
import { Seat } from "@/pvp/skyPalace/palace";
import { legionAttrs, MiniGame, MiniGameAttrTempCate, type MiniSkillTemp, miniSkill } from "./miniGame";
import { FIGHTER_KINDS, FighterKind, type LineUp } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The god force that a companion or a phantom god of each quality begins with. */
    GAME_BATTLE_BASE_CAP_149: Record<number, number>;
    GAME_BATTLE_BASE_CAP_310: Record<number, number>;
  }
}
ConfigManager.instance.define("GAME_BATTLE_BASE_CAP_149", asNumberMap);
ConfigManager.instance.define("GAME_BATTLE_BASE_CAP_310", asNumberMap);

/** The places of the line-up in the privilege table, under their kind; each row says what opens one. */
export const FIGHT_PLACES = 32401;
/** Lesser companions are left out unless the player chooses them. */
const LEAST_QUALITY = 6;

/** What the rules ask about a player's fighters. */
export interface Barracks {
  owns(kind: number, sonType: number): boolean;
  /** The fighter's own. */
  godForce(kind: number, sonType: number): number;
  isPlaceOpen(place: PrivilegeTemp): boolean;
}

export interface Strength {
  cap: number;
  attrs: MiniAttrs;
}

export const fightPlaces = (kind: number, { isPlaceOpen }: Barracks): PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(FIGHT_PLACES, kind).filter(isPlaceOpen);

export const ownFighters = (kind: number, { owns }: Barracks): UpgradeTemp[] =>
  rowsOf(kind).filter(({ sonType }) => owns(kind, sonType));

function baseCap({ masType, qua = 0 }: UpgradeTemp): number {
  const caps = ConfigManager.instance.getDataByName(`GAME_BATTLE_BASE_CAP_${masType}`);
  return (caps as Record<number, number> | undefined)?.[qua] ?? 0;
}

/** What a fighter adds to the legion: his own share grows with his god force. Athena adds none, but blesses it. */
export function fighterStrength(row: UpgradeTemp, { godForce }: Barracks): Strength {
  const first = MiniGameAttrTempCate.getTempByAttridAndType(row.miniattrid, MiniGame.Expedition);
  const second = MiniGameAttrTempCate.getTempByAttridAndType(row.miniattrid2, MiniGame.Expedition);
  const base = first ? baseCap(row) : 0;
  const growth = base > 0 ? godForce(row.masType, row.sonType) / base : 0;
  return {
    cap: Math.floor((first?.cap ?? 0) * growth) + (second?.cap ?? 0),
    attrs: sumMiniAttrs([scaleMiniAttrs(legionAttrs(first), growth), legionAttrs(second)]),
  };
}

const fighterRows = (lineUp: LineUp): UpgradeTemp[] =>
  FIGHTER_KINDS.flatMap((kind) => (lineUp[kind] ?? []).flatMap((sonType) => rowOf(kind, sonType) ?? []));

export function lineUpStrength(lineUp: LineUp, barracks: Barracks): Strength {
  const all = fighterRows(lineUp).map((row) => fighterStrength(row, barracks));
  return { cap: sumOf(all, ({ cap }) => cap), attrs: sumMiniAttrs(all.map(({ attrs }) => attrs)) };
}

/** What a fighter can do in the expedition: a companion's comes with its element, the others have their own. */
export function fighterSkill({ miniattrid2, miniskillid }: UpgradeTemp): MiniSkillTemp | undefined {
  const ofElement = MiniGameAttrTempCate.getTempByAttridAndType(miniattrid2, MiniGame.Expedition)?.skill;
  return miniSkill(MiniGameAttrTempCate.getSkillIdByIdAndType(miniskillid, MiniGame.Expedition) || ofElement);
}

const byStrength = (rows: readonly UpgradeTemp[], barracks: Barracks): UpgradeTemp[] => {
  const strengthOf = (row: UpgradeTemp) => fighterStrength(row, barracks).cap;
  return rows.toSorted((a, b) => strengthOf(b) - strengthOf(a));
};

/** The strongest for the places of a kind. The companion that the throne's god-ware has taken over grows no more. */
export function bestFighters(kind: number, barracks: Barracks): number[] {
  const takenOver = Number(godwareRow(Seat.Emperor)?.p3);
  const isLesser = ({ sonType, qua = 0 }: UpgradeTemp) =>
    kind === FighterKind.Companion && (qua < LEAST_QUALITY || sonType === takenOver);
  const candidates = ownFighters(kind, barracks).filter((row) => !isLesser(row));
  return byStrength(candidates, barracks)
    .slice(0, fightPlaces(kind, barracks).length)
    .map(({ sonType }) => sonType);
}

/** The best come first. The strongest of the lesser ones whom the player has chosen keep what places are left. */
export function bestLineUp(kind: number, barracks: Barracks, chosen: readonly number[]): number[] {
  const best = bestFighters(kind, barracks);
  const isOther = ({ sonType }: UpgradeTemp) => chosen.includes(sonType) && !best.includes(sonType);
  const others = byStrength(ownFighters(kind, barracks).filter(isOther), barracks);
  return [...best, ...others.map(({ sonType }) => sonType)].slice(0, fightPlaces(kind, barracks).length);
}
