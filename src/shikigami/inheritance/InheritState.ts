/*
 * Answers what the player has activated and may activate next, from one flat record that holds
 * part grades and entry grades under different key prefixes. The config rows supply the links: an
 * entry lists its parts in p5, its tab in p7, the entry it waits for in p2 and the goods of its
 * companion in p4. The verdict on a part follows these links to its entry, tab and predecessor
 * before it looks at the price.
 */
import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { groupBy } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { cardRow } from "../model/rules";
import { InheritKey, InheritType } from "./protocol";

/** The part rows of an entry. */
export const partsOf = (entry: UpgradeTemp): UpgradeTemp[] =>
  numbersOf(entry.p5).flatMap((part) => rowOf(InheritType.Part, part) ?? []);

/** The companion whose quality an entry raises. */
export const cardOfEntry = ({ p4 }: UpgradeTemp): number => TemplateManager.getGoodsTempsById(Number(p4))?.sontype ?? 0;

export const companionOf = (entry: UpgradeTemp): UpgradeTemp | undefined => cardRow(cardOfEntry(entry));

/** How far a player has come with the inheritance. Client and sandbox read by it. */
export class InheritState {
  /**
   * The VIP grade comes as a function and is read anew at each check, so a change takes effect
   * without rebuilding the state.
   */
  constructor(
    private readonly countOf: CountOf,
    private readonly svipGrade: () => number,
    public starInfo: Record<string, number> = {},
  ) {}

  /** The entries of a tab. */
  getTempByStype(tab: number): UpgradeTemp[] {
    // A tab without entries gives an empty list, so svipOf finds no row and asks for grade 0.
    return groupBy(rowsOf(InheritType.Entry), ({ p7 }) => Number(p7))[tab] ?? [];
  }

  getStypeList(): number[] {
    return Object.keys(groupBy(rowsOf(InheritType.Entry), ({ p7 }) => Number(p7))).map(Number);
  }

  /** The super VIP grade that a tab asks for. */
  svipOf(tab: number): number {
    // The first entry speaks for its whole tab; the p1 of the others is not read.
    return Number(this.getTempByStype(tab)[0]?.p1 ?? 0);
  }

  isTabOpen(tab: number): boolean {
    return this.svipGrade() >= this.svipOf(tab);
  }

  getSuitGrade(key: number | string): number {
    return this.starInfo[InheritKey.entry(key)] ?? 0;
  }

  getPartGrade(part: number): number {
    return this.starInfo[InheritKey.part(part)] ?? 0;
  }

  isComplete(): boolean {
    // Looks at the parts alone, not at the entry grades; one part at 0 is enough to make it false.
    return rowsOf(InheritType.Part).every(({ sonType }) => this.getPartGrade(sonType) > 0);
  }

  /** An entry may wait for another one to be complete. */
  checkIsAct(entry: number): boolean {
    const row = rowOf(InheritType.Entry, entry);
    return row !== undefined && (!row.p2 || this.getSuitGrade(row.p2) > 0);
  }

  /** The entry that has to be complete before this one. */
  entryBefore({ sonType, p2 }: UpgradeTemp): UpgradeTemp | undefined {
    return this.checkIsAct(sonType) ? undefined : rowOf(InheritType.Entry, Number(p2));
  }

  entryOf(part: number): UpgradeTemp | undefined {
    return rowsOf(InheritType.Entry).find(({ p5 }) => numbersOf(p5).includes(part));
  }

  /**
   * The order decides which reason the player sees: an active part is reported as finished first,
   * then the VIP grade, then the entry before, and only last the price. A part has a single grade,
   * so anything above 0 is the top.
   */
  partVerdict(part: number): Verdict {
    const row = rowOf(InheritType.Part, part);
    const entry = this.entryOf(part);
    if (!row || !entry) return NO_SUCH_THING;
    if (this.getPartGrade(part) > 0) return AT_THE_TOP;
    const svip = this.svipOf(Number(entry.p7));
    if (this.svipGrade() < svip) return refused("public082", StringUtil.getVipStr(svip));
    const before = this.entryBefore(entry);
    return before ? refused("skgm_cc_before", companionOf(before)?.name ?? "") : priced(costOf(row), this.countOf);
  }

  partAttrs({ sonType, attrid, attrid2 }: UpgradeTemp): MaybeAttrs {
    // An active part gives the first record of both its attribute blocks as one sum; an inactive
    // one gives undefined.
    return this.getPartGrade(sonType) > 0 ? sumAttrs([firstOf(attrid), firstOf(attrid2)]) : undefined;
  }

  attrsOf(entry: UpgradeTemp): MaybeAttrs[] {
    // Keeps one element for each part row, in the order of partsOf, with undefined for those not
    // yet active.
    return partsOf(entry).map((part) => this.partAttrs(part));
  }
}
