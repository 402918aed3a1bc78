import { godwareOf } from "@/advance/shared/rules/godwareOf";
import { type AwakeNeed, awakeNeeds, awakeVerdict, spareCards, starVerdict } from "@/advance/shared/rules/starRules";
import { costOf, numberGroupsOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { SkgmType } from "../../model/protocol";
import { cardRow, isLegend, slotOf } from "../../model/rules";
import { skgmFormulas } from "../formulas";
import { SkgmCardState } from "./SkgmCardState";

/** Where the player stands with the tasks of the companions. */
export interface LifeTasks {
  /** Its target is reached. */
  isComplete(tid: number): boolean;
  /** Its reward is taken too. */
  isClaimed(tid: number): boolean;
}

/** What may be done with a card: its next star, awakening, life grade and grade of the hongmeng body. */
export class CardGrowthState extends SkgmCardState {
  /** The task that a legend card's next star waits for. */
  starTaskOf({ sonType, fp }: UpgradeTemp): number | undefined {
    const star = this.getStarByType(sonType);
    return star > 0 ? numberGroupsOf(fp).find(([wanted]) => wanted === star + 1)?.[1] : undefined;
  }

  starVerdict(card: UpgradeTemp, countOf: CountOf, tasks: LifeTasks): Verdict {
    const star = this.getStarByType(card.sonType);
    if (star >= card.maxgrade) return refused(isLegend(card) ? "treasure_2_6" : "shikigami132");
    // The first star needs no slot, as it is a card that activates one.
    if (star > 0 && this.getGradeByType(slotOf(card)) === 0) return refused("shikigami02");
    const verdict = starVerdict(card, star, countOf);
    const task = this.starTaskOf(card);
    return verdict.ok && task && !tasks.isComplete(task) ? refused("skgm_star_task") : verdict;
  }

  /** The tasks of a legend card's present life. */
  lifeTasksOf(card: number): number[] {
    return numbersOf(rowOf(SkgmType.LifeGrade, card, this.getLegendSKgmGrade(card))?.p5);
  }

  /** A legend card rises to its next life for nothing, once all tasks of this one have been claimed. */
  lifeVerdict(card: number, tasks: LifeTasks): Verdict {
    const grade = this.getLegendSKgmGrade(card);
    const row = rowOf(SkgmType.LifeGrade, card, grade);
    if (!row) return NO_SUCH_THING;
    const needed = this.lifeTasksOf(card);
    if (grade >= row.maxgrade || needed.length === 0) return AT_THE_TOP;
    return needed.every((tid) => tasks.isClaimed(tid)) ? allowed() : refused("skgm_life_tasks");
  }

  awakeNeeds(awakeSon: number, countOf: CountOf): AwakeNeed[] {
    const row = rowOf(SkgmType.Awake, awakeSon);
    const starOf = (card: number) => this.getStarByType(card);
    const sparesOf = (quality: number) => spareCards(SkgmType.Card, quality, starOf, countOf);
    return row ? awakeNeeds(row, this.getAwakeStar(awakeSon), sparesOf, countOf) : [];
  }

  awakeVerdict({ sonType, maxgrade, star: awakeSon }: UpgradeTemp, countOf: CountOf): Verdict {
    const row = awakeSon ? rowOf(SkgmType.Awake, awakeSon) : undefined;
    if (!awakeSon || !row || this.getStarByType(sonType) < maxgrade) return refused("advance_awake_closed");
    return awakeVerdict(row, this.getAwakeStar(awakeSon), this.awakeNeeds(awakeSon, countOf));
  }

  /** Whether the items of a card have no use left. Spare ones awaken any companion that asks for their quality. */
  isSpent(card: number): boolean {
    const { maxgrade = 0, qua } = cardRow(card) ?? {};
    const needsSpares = ({ star: awakeSon = 0 }: UpgradeTemp) => {
      const awake = rowOf(SkgmType.Awake, awakeSon);
      const takesThem = numberGroupsOf(awake?.cost).some(([quality]) => quality === qua);
      return takesThem && this.getAwakeStar(awakeSon) < (awake?.maxgrade ?? 0);
    };
    const growing = this.ownedCards().filter((owned) => !godwareOf(owned));
    return this.getStarByType(card) >= maxgrade && !growing.some(needsSpares);
  }

  /** Whether no companion of a quality, met or still to be met, will take another card in place of its own. */
  isQualitySpent(quality: number): boolean {
    const cards = rowsOf(SkgmType.Card).filter((card) => card.qua === quality && !godwareOf(card));
    return cards.every(({ sonType }) => this.isSpent(sonType));
  }

  /** What the next grade of a card's hongmeng body takes; nothing at the top. */
  hongmengCost(card: number): GoodsAmount | undefined {
    const row = rowOf(SkgmType.Hongmeng, card);
    const grade = this.getHongmengGrade(card);
    if (!row || grade >= row.maxgrade) return undefined;
    return { tid: costOf(row).tid, count: skgmFormulas.getColleciontSSUpCost(grade + 1, row) };
  }

  hongmengVerdict(card: number, countOf: CountOf): Verdict {
    if (!cardRow(card) || !rowOf(SkgmType.Hongmeng, card)) return NO_SUCH_THING;
    if (this.getStarByType(card) === 0) return refused("shikigami06");
    const cost = this.hongmengCost(card);
    return cost ? priced(cost, countOf) : AT_THE_TOP;
  }
}
