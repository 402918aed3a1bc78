import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { modelUpStar } from "@/advance/shared/rules/curves";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { NINE_SWORDS, type NineSwordRecord } from "./protocol";

export interface SwordOwner {
  countOf: CountOf;
  /** Whether the reward of a task has been taken. */
  isTaskDone(tid: number): boolean;
}

const inOrder = (a: UpgradeTemp, b: UpgradeTemp): number => (a.sort ?? 0) - (b.sort ?? 0);

/** The nine-fairy swords, which are unlocked one after another by tasks and then raised. Client and server read by it. */
export class NineSwordState {
  constructor(
    private readonly owner: SwordOwner,
    readonly gradeInfo: NineSwordRecord = {},
  ) {}

  /** 0 while the sword is locked. */
  getGrade(sword: number): number {
    return this.gradeInfo[`star_${sword}`] ?? 0;
  }

  getCapByStype(sword: number): number {
    return this.gradeInfo[`acstar_${sword}`] ?? 0;
  }

  getCurIll(): number {
    return this.gradeInfo.ill ?? 0;
  }

  getSwordList(): UpgradeTemp[] {
    return rowsOf(NINE_SWORDS).sort(inOrder);
  }

  getActNum(): number {
    return this.unlocked().length;
  }

  get isAllAct(): boolean {
    return this.getActNum() === this.getSwordList().length;
  }

  /** The sword to unlock next; 0 when there is none left. */
  getCurActStype(): number {
    return this.getSwordList().find(({ sonType }) => this.getGrade(sonType) === 0)?.sonType ?? 0;
  }

  isCanAct(sword: number): boolean {
    const tasks = numbersOf(rowOf(NINE_SWORDS, sword)?.p5);
    return tasks.length > 0 && sword === this.getCurActStype() && tasks.every((tid) => this.owner.isTaskDone(tid));
  }

  getAttrRate(grade: number): number {
    return 0.8 + 0.2 * grade;
  }

  readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number =>
    this.getCapByStype(b.sonType) - this.getCapByStype(a.sonType) || inOrder(a, b);

  /** What a grade takes: copies of the sword, more for the later ones. */
  gradeCost({ cost2, sonType }: UpgradeTemp): GoodsAmount {
    return { tid: Number(cost2), count: modelUpStar(this.getGrade(sonType)) };
  }

  raiseVerdict(sword: number): Verdict {
    const row = rowOf(NINE_SWORDS, sword);
    const grade = this.getGrade(sword);
    if (!row) return NO_SUCH_THING;
    if (grade >= row.maxgrade) return AT_THE_TOP;
    if (grade > 0) return priced(this.gradeCost(row), this.owner.countOf);
    const next = this.getCurActStype();
    if (sword !== next) return refused("nfs_in_order", rowOf(NINE_SWORDS, next)?.name ?? "");
    return this.isCanAct(sword) ? allowed() : refused("nfs_needs_tasks");
  }

  swordAttrs({ attrid, sonType }: UpgradeTemp, grade = this.getGrade(sonType)): MaybeAttrs {
    return grade > 0 ? firstOf(attrid, this.getAttrRate(grade)) : undefined;
  }

  /** Beside what grows with its grade, an unlocked sword has a special effect. */
  allAttrs(): MaybeAttrs[] {
    return this.unlocked().flatMap((sword) => [this.swordAttrs(sword), firstOf(sword.attrext)]);
  }

  private unlocked(): UpgradeTemp[] {
    return this.getSwordList().filter(({ sonType }) => this.getGrade(sonType) > 0);
  }
}
