import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, allowed, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, mapAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { getSoulCrystalAttri, getSoulCrystalYear } from "@/core/attributes/soulCrystal";
import type { AttributeTemp, GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SOUL_RING_BAGS } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { masterTypeOf, subTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsTraits } from "@/core/goods/protocol";
import { sequence, sumOf } from "@/core/utils/lists";
import { SoulType } from "../protocol";
import { configuredAt, fuseCost, type SoulOwner } from "./SoulOwner";

export const TOP_RING_LEVEL = 90;
/** The master type of the rings that any soul accepts. */
const DIVINE_RING = 15;
/** A worn ring gives its attributes tenfold. */
export const WORN_FACTOR = 10;

type Ring = GoodsTraits & { tid: number };

export const soulIndexes = (): number[] => sequence(StaticData.SOUL_NUM);
export const ringParts = (): number[] => GoodsSonTypeArray.SOULRING_EQUIP_TYPE_ARRAY.slice(0, StaticData.SOULRING_NUM);
export const ringBagOf = (index: number): number => SOUL_RING_BAGS[0] + index;
export const soulIndexOf = (bag: number): number => bag - SOUL_RING_BAGS[0];

/** The value, quality and level with which a ring begins. */
export function newRingTraits({ p3, qua, p4 }: GoodsTemp): GoodsTraits {
  return { p1: p3, p2: qua, p3: p4 };
}

export function acceptsRing(index: number, { tid, p1: value = 0 }: Ring): boolean {
  return masterTypeOf(tid) === DIVINE_RING || value <= configuredAt("SOULLINK_BAG_INLAY", index);
}

function wornRingAttrs({ tid, p3: level = 0 }: Ring): MaybeAttrs {
  const record = TemplateManager.getAttriTempsById(TemplateManager.getGoodsTempsById(tid)?.p1);
  return record && mapAttrs(record, (value) => getSoulCrystalAttri(value, level) * WORN_FACTOR);
}

export function bigSkillRow(index: number): UpgradeTemp | undefined {
  return rowOf(SoulType.bigSkill, index + 1);
}

/** The souls, their rings and their big skills, by soul index. A fusion ages each ring of a soul by a level. */
export class RingRules {
  constructor(private readonly owner: SoulOwner) {}

  isOpen(index: number): boolean {
    return this.owner.record.rings.openBags.includes(ringBagOf(index));
  }

  /** For good: a stronger ring may be younger than the one that it takes the place of. */
  isActivated(index: number): boolean {
    return this.isOpen(index) || this.totalYears() >= configuredAt("SOULLINK_BAG_OPEN", index);
  }

  years(index: number): number {
    return sumOf(this.worn(index), ({ p3: level = 0 }) => getSoulCrystalYear(level));
  }

  totalYears(): number {
    return sumOf(soulIndexes(), (index) => (this.isOpen(index) ? this.years(index) : 0));
  }

  getSoulFuseTimes(index: number): number {
    return this.owner.record.rings.fuseTimes[index] ?? 0;
  }

  /** The level of a big skill. Unlike the rest, it goes by soul number. */
  soulbSkilllv(soul: number): number {
    return this.owner.record.rings.bigSkills[soul] ?? 0;
  }

  /** The row's `p1` is the number of fusions that each level asks for. */
  fusionsForNextLevel(index: number): number {
    return Number(bigSkillRow(index)?.p1 ?? 0) * (this.soulbSkilllv(index + 1) + 1);
  }

  attrs(index: number): AttributeTemp {
    const attrid = bigSkillRow(index)?.attrid;
    const skill = attrid ? AttributeUtil.getAttrTempByAttrId(attrid + 1, this.soulbSkilllv(index + 1)) : undefined;
    return sumAttrs([...this.worn(index).map(wornRingAttrs), skill]);
  }

  unlock(index: number): Verdict {
    if (!soulIndexes().includes(index) || this.isOpen(index)) return NO_SUCH_THING;
    return this.isActivated(index) ? allowed() : refused("soul44", configuredAt("SOULLINK_BAG_OPEN", index));
  }

  /** Whether a fusion could neither age the rings of a soul any further nor count towards its big skill. */
  isFusedOut(index: number): boolean {
    const { p1: fusionsPerLevel = 0, maxgrade = 0 } = bigSkillRow(index) ?? {};
    const worn = this.worn(index);
    const areOldest = worn.length === ringParts().length && worn.every(({ p3: level = 0 }) => level >= TOP_RING_LEVEL);
    return areOldest && this.getSoulFuseTimes(index) >= Number(fusionsPerLevel) * maxgrade;
  }

  fuse(index: number): Verdict {
    const cost = fuseCost();
    const worn = this.worn(index);
    if (!this.isOpen(index)) return refused("soul31");
    if (!ringParts().every((part) => worn.some(({ tid }) => subTypeOf(tid) === part))) return refused("soul15");
    if (this.isFusedOut(index)) return AT_THE_TOP;
    return cost && this.owner.countOf(cost.tid) >= cost.count ? allowed(cost) : refused("soul14");
  }

  raiseBigSkill(index: number): Verdict {
    const row = bigSkillRow(index);
    if (!row) return NO_SUCH_THING;
    if (this.soulbSkilllv(index + 1) >= row.maxgrade) return AT_THE_TOP;
    const needed = this.fusionsForNextLevel(index);
    return this.getSoulFuseTimes(index) >= needed ? allowed() : refused("soul_needs_fusions", needed);
  }

  private worn(index: number) {
    return this.owner.piecesIn(ringBagOf(index));
  }
}
