import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { AlbumType } from "../album/albumRows";
import type { WorldGrades } from "./protocol";
import {
  collectSecAniCost,
  collectSecSkillCost,
  collectSecSwordCost,
  getColleciontSSUpCost,
  stepAt,
} from "./worldCurves";
import { partsType, placeOf, type TrackPlace, tracksOf, WORLDS, type World } from "./worlds";

/** What the state must know of the player. */
export interface WorldOwner {
  countOf: CountOf;
  /** The cards of a series that the player owns. */
  cardsOf(series: AlbumType): number;
}

/** A star of a skill, which lights up at one of the skill's grades. */
export interface SkillStar {
  row: UpgradeTemp;
  needGrade: number;
}

/** How far a player's worlds have grown, and what may be raised. Client and sandbox read by it. */
export class WorldState {
  constructor(
    private readonly owner: WorldOwner,
    readonly serverInfo: WorldGrades = {},
  ) {}

  /** 0 while it is not activated. */
  getGradeByMasAndSonType(masType: number, sonType = 1): number {
    return this.serverInfo[masType]?.[sonType] ?? 0;
  }

  /** Whether everything of a master type is at its top. */
  isFull(masType: number): boolean {
    return rowsOf(masType).every(({ sonType, maxgrade }) => this.getGradeByMasAndSonType(masType, sonType) >= maxgrade);
  }

  /** Takes over changed grades; the others stay. */
  merge(changes: WorldGrades): void {
    for (const [masType, grades] of Object.entries(changes)) {
      this.serverInfo[Number(masType)] = { ...this.serverInfo[Number(masType)], ...grades };
    }
  }

  // What it gives

  /** One world, or all of them. */
  getTotalAttrTemp(type?: number): AttributeTemplate {
    const worlds = WORLDS.filter((world) => type === undefined || world.type === type);
    return sumAttrs(worlds.flatMap((world) => Object.values(tracksOf(world)).map((track) => this.attrsOfAll(track))));
  }

  /** A sword with its points, or a suit with its animals. */
  getSwordAttrTemp(whole: number): AttributeTemplate {
    return sumAttrs([this.attrsOfAll(whole), this.attrsOfAll(partsType(whole))]);
  }

  getSkillAttr(masType: number, sonType: number): AttributeTemplate {
    const grade = this.getGradeByMasAndSonType(masType, sonType);
    const row = rowOf(masType, sonType);
    const lit = row ? starsOfSkill(row).filter(({ needGrade }) => grade >= needGrade) : [];
    return sumAttrs([row && trackAttrs(row, grade), ...lit.map((star) => firstOf(star.row.attrid))]);
  }

  getUpgradeTemp(refine: number): AttributeTemplate {
    return this.getSkillAttr(refine, 1);
  }

  getSkillCap(masType: number, sonType: number): number {
    return powerOf(this.getSkillAttr(masType, sonType));
  }

  getCapByMasAndSonType(masType: number, sonType: number): number {
    return this.getSkillCap(masType, sonType);
  }

  getSwordCap(sword: number): number {
    return powerOf(this.getSwordAttrTemp(sword));
  }

  private attrsOfAll(masType: number): AttributeTemplate {
    return sumAttrs(rowsOf(masType).map(({ sonType }) => this.getSkillAttr(masType, sonType)));
  }

  // What may be raised

  /** The grade that the points or animals need for the next one of the whole. */
  getSwordSuitNeedPartGrade(whole: number): number {
    return this.getGradeByMasAndSonType(whole) + 1;
  }

  getValidPartNumByMasAndGarde(whole: number, grade: number): [ready: number, required: number] {
    const parts = partsType(whole);
    const rows = rowsOf(parts);
    return [rows.filter(({ sonType }) => this.getGradeByMasAndSonType(parts, sonType) >= grade).length, rows.length];
  }

  isEntered({ series }: World): boolean {
    return this.owner.cardsOf(series) > 0;
  }

  costOf(row: UpgradeTemp): GoodsAmount[] {
    const place = placeOf(row.masType);
    const grade = this.getGradeByMasAndSonType(row.masType, row.sonType);
    const [tid = 0, material = 0] = numbersOf(row.cost);
    switch (place?.kind) {
      case "points":
        return [
          { tid, count: 1 },
          { tid: material, count: collectSecSwordCost(grade) },
        ];
      case "skills":
        return [{ tid, count: collectSecAniCost(grade) }];
      case "animals":
        return [{ tid, count: collectSecSkillCost(grade) }];
      case "refine":
        return [{ tid, count: getColleciontSSUpCost(grade + 1, row) }];
      default:
        return [];
    }
  }

  raiseVerdict(masType: number, sonType = 1): Verdict {
    const row = rowOf(masType, sonType);
    const place = placeOf(masType);
    if (!row || !place) return NO_SUCH_THING;
    if (!this.isEntered(place.world)) return refused(`collection08_${place.world.series}`);
    if (this.getGradeByMasAndSonType(masType, sonType) >= row.maxgrade) return AT_THE_TOP;
    return this.conditionOf(place, masType) ?? this.payable(this.costOf(row));
  }

  /** Whether anything in a world can be raised. */
  canGrow(world: World): boolean {
    const types = this.isEntered(world) ? Object.values(tracksOf(world)) : [];
    return types.some((type) => this.canRaiseAny(type));
  }

  canRaiseAny(masType: number): boolean {
    return rowsOf(masType).some(({ sonType }) => this.raiseVerdict(masType, sonType).ok);
  }

  /** What changes when something gains a grade. Refining takes its world along. */
  raised(masType: number, sonType: number): WorldGrades {
    const grade = this.getGradeByMasAndSonType(masType, sonType) + 1;
    const place = placeOf(masType);
    const step = place?.kind === "refine" ? { [place.world.type]: { 1: stepAt(grade) } } : {};
    return { [masType]: { [sonType]: grade }, ...step };
  }

  /** Why it can't be raised whatever is paid. */
  private conditionOf({ world, kind }: TrackPlace, masType: number): Verdict | undefined {
    const isActive = this.getGradeByMasAndSonType(world.type) > 0;
    if (kind === "world") return isActive ? refused("cts_refine_first") : undefined;
    if (kind === "refine") return isActive ? undefined : refused("cts_activate_first");
    if (kind !== "sword" && kind !== "suit") return undefined;
    const needed = this.getSwordSuitNeedPartGrade(masType);
    const [ready, required] = this.getValidPartNumByMasAndGarde(masType, needed);
    return ready < required ? refused("cts_parts_first", needed) : undefined;
  }

  private payable(cost: GoodsAmount[]): Verdict {
    const short = cost.map((amount) => priced(amount, this.owner.countOf)).find(({ ok }) => !ok);
    return short ?? allowed(...cost);
  }
}

/** What a track gives. One with a second block starts from the first, and adds the second with each further grade. */
export function trackAttrs({ attrid, attrid2 }: UpgradeTemp, grade: number): MaybeAttrs {
  if (grade <= 0) return undefined;
  return attrid2 ? sumAttrs([firstOf(attrid), firstOf(attrid2, grade - 1)]) : firstOf(attrid, grade);
}

export function starsOfSkill({ p6, p7, p8 }: UpgradeTemp): SkillStar[] {
  const grades = numberGroupsOf(p8);
  return numbersOf(p7).flatMap((star, index) => {
    const row = rowOf(Number(p6), star);
    return row ? { row, needGrade: grades[index]?.[0] ?? 0 } : [];
  });
}
