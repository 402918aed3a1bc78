import { StaticData } from "@/core/config/StaticData";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { GMath, type XY } from "@/core/utils/GMath";
import { DamageAction2 } from "../damage/DamageAction2";
import { dealsDamage } from "../formulas/hitPipeline";
import type { AttackVO } from "../records/AttackVO";
import type { BattleAvo } from "../records/BattleAvo";
import { DamageCode } from "../records/DamageCode";
import type { DamageVO } from "../records/DamageVO";
import { SkillType } from "../records/SkillType";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How far above the feet numbers start: on a role, a boss and any other foe. */
    DAMAGE_DEFAULT_DISTANCE: number;
    DAMAGE_BOSS_DISTANCE: number;
    DAMAGE_NPC_DISTANCE: number;
    /** The pieces in which a hit's number shows: the percent and the delay of each. */
    DAMAGE_MULTIRATE: readonly number[];
    DAMAGE_MULTIDELAY: readonly number[];
    /** Whether an attack may have pieces of its own. */
    DAMAGE_MULT: boolean;
  }
}

type Struck = Readonly<XY> & { readonly data: BattleAvo };

const EXTRA_NUMBER_DELAY = 200;
const SCATTER = 110;
const PIECE_STEPS = [0, 52, -44, 16];
/** Ticks rise beside the body, clear of the numbers of blows. */
const TICK_STEP = 44;
const WHOLE = [100];

const has = (hit: DamageVO, code: number) => GlobalUtils.checkIncludeDamage(hit.c, code);

export function isMiss(hit: DamageVO): boolean {
  return has(hit, DamageCode.Dodge) || has(hit, DamageCode.Invincible);
}

/** The sideways drift of a number, from -1 to 1: away from where the blow came. */
function getDamageAngle(unit: XY, x = unit.x, y = unit.y): number {
  return GMath.cos(GMath.angle(x, y, unit.x, unit.y));
}

function display(type: DamageVO["c"], angleXY: number) {
  return { type, angleXY, totalStep: 1, currentStep: 1, seed: GMath.randomInt(2, 8) / 10 };
}

/** Foes stand close together and pieces follow fast, so each number starts a little to one side. */
function sideStep(seed: number, piece: number): number {
  return (seed - 0.5) * SCATTER + (PIECE_STEPS[piece % PIECE_STEPS.length] ?? 0);
}

function heightOf({ data }: Struck): number {
  return data.isboss ? StaticData.DAMAGE_BOSS_DISTANCE : StaticData.DAMAGE_NPC_DISTANCE;
}

/** The 1 that such a blow lands for would be taken for all that its skill does. */
const isBareKnock = ({ atkvo }: DamageVO) => !dealsDamage(atkvo?.skill?.st ?? SkillType.Plain);

/** The hit's value, and with it the damage that its attacker has dealt unseen. */
function takeShownValue({ v, atkvo }: DamageVO): number {
  const attacker = atkvo?.atkAttr;
  const hidden = attacker?.henshin_dmg ?? 0;
  if (attacker) attacker.henshin_dmg = 0;
  return (v || 1) + hidden;
}

export function showMissNumber({ c }: DamageVO, unit: Struck, from?: XY): void {
  const y = unit.y - StaticData.DAMAGE_DEFAULT_DISTANCE;
  DamageAction2.do(c, 0, unit.x, y, display(c, getDamageAngle(unit, from?.x, from?.y)));
}

/** A blow on a foe: its pieces one after another, and then its extras. */
export function showBlowNumbers(hit: DamageVO, unit: Struck): void {
  const attack = hit.atkvo;
  if (!attack || !hit.show_eff) return;
  const { x } = unit;
  const y = unit.y - heightOf(unit);
  const single = display(hit.c, getDamageAngle(unit, attack.atkx, attack.atky));
  if (!isBareKnock(hit)) showPieces(hit, attack, single, { x, y });

  const showExtra = (type: number, extra: number) => {
    if (extra > 0) DamageAction2.delayDo2(type, extra, x, y, EXTRA_NUMBER_DELAY, { ...single, type });
  };
  showExtra(DamageCode.WarGod, hit.wg);
  showExtra(DamageCode.Cudgel, hit.cg);
}

function showPieces(hit: DamageVO, attack: AttackVO, single: ReturnType<typeof display>, { x, y }: XY): void {
  const own = StaticData.DAMAGE_MULT ? attack : undefined;
  const split = own?.multirate ?? StaticData.DAMAGE_MULTIRATE;
  const rates = split.length > 0 ? split : WHOLE;
  const delays = own?.multidelay ?? StaticData.DAMAGE_MULTIDELAY;
  const value = takeShownValue(hit);
  rates.forEach((rate, index) => {
    const piece = Math.max(1, Math.floor((value * rate) / 100));
    const record = { ...single, totalStep: rates.length, currentStep: index + 1 };
    DamageAction2.delayDo2(hit.c, piece, x + sideStep(single.seed, index), y, delays[index] ?? 0, record);
  });
}

/** A blow on a player, which shows only whether it was blocked. */
export function showHurtNumber(hit: DamageVO, unit: Struck, from?: XY): void {
  if (isBareKnock(hit)) return;
  const type = has(hit, DamageCode.Block) ? DamageCode.Block : DamageCode.Hurt;
  const y = unit.y - StaticData.DAMAGE_DEFAULT_DISTANCE;
  DamageAction2.do(type, takeShownValue(hit), unit.x, y, display(type, getDamageAngle(unit, from?.x, from?.y)));
}

/** A tick of damage over time. */
export function showTickNumber({ c, v, atkvo }: DamageVO, unit: Struck): void {
  const record = display(c, getDamageAngle(unit, atkvo?.atkx, atkvo?.atky));
  DamageAction2.do(c, v, unit.x + TICK_STEP, unit.y - heightOf(unit) / 2, record);
}
