import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { attrText } from "../../attrText";
import { countHeld } from "../../cardTabs";
import { costOf, rowOf } from "../../rules/upgradeRows";
import { priced, type Verdict } from "../../rules/Verdict";
import { suitText } from "../../suitText";
import { BaseSkillTipPopUI, type SkillTip, type UpStep } from "./BaseSkillTipPopUI";

/** The tip of one part of a set, which gains stars. A part's `p2` is its set, whose row lists the members in `p5`. */
export abstract class BasePartTips extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  /** The master type of the sets' rows. */
  protected abstract readonly suitMtype: number;

  /** The star that it shows, by which it tells that one was gained. */
  private curGrade: number | undefined;

  protected abstract getStarGrade(sonType: number): number;

  protected abstract getSuitGrade(suit: number): number;

  /** What a part is at a star, from 1: its attributes, the text of its skill, and its power. */
  protected abstract worthAt(part: UpgradeTemp, star: number): { attrs: MaybeAttrs; skill: string; power: number };

  /** The items that the star after this one takes. */
  protected abstract upStepCost(star: number, part: UpgradeTemp): number;

  protected abstract sendUpStep(sonType: number): void;

  /** Hook: whether the next star can be paid for. */
  protected upStepVerdict(cost: GoodsAmount, _part: UpgradeTemp): Verdict {
    return priced(cost, countHeld);
  }

  /** Hook: whether no further star is to be had. */
  protected isComplete(star: number, { maxgrade }: UpgradeTemp): boolean {
    return star >= maxgrade;
  }

  /** Hook: how much of the next star it has been fed. */
  protected progressOf(_part: UpgradeTemp): SkillTip["progress"] {
    return undefined;
  }

  protected override updateView(part: UpgradeTemp): void {
    const star = this.getStarGrade(part.sonType);
    if (star > (this.curGrade ?? star)) showTip(star === 1 ? "fashion3" : "skill079");
    this.curGrade = star;
    super.updateView(part);
  }

  /** It makes way for the sources of what is missing. */
  protected override __upStepHandler(upStep: UpStep): void {
    super.__upStepHandler(upStep);
    if (!upStep.verdict.ok && upStep.verdict.missing) this.dispose();
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { sonType, qua = 0, name = "" } = part;
    const star = this.getStarGrade(sonType);
    const { attrs, skill, power } = this.worthAt(part, Math.max(1, star));
    const cost = { tid: costOf(part).tid, count: this.upStepCost(star, part) };
    const upStep = {
      labelKey: star > 0 ? "public008" : "public012",
      cost,
      verdict: this.upStepVerdict(cost, part),
      send: () => this.sendUpStep(sonType),
    };
    const atTop = this.isComplete(star, part);
    const suit = rowOf(this.suitMtype, Number(part.p2));
    return {
      titleKey: "advance_part",
      icon: IconManager.getGoodsIconSrc(cost.tid),
      name,
      quality: qua,
      worth: { stars: star, power },
      atTop,
      progress: atTop ? undefined : this.progressOf(part),
      blocks: [
        ["role3", [attrText(attrs), skill].filter(Boolean).join("\n")],
        suit && ["saft3", this.suitText(suit, part.masType)],
      ],
      upStep: atTop ? undefined : upStep,
    };
  }

  /** Hook: the set's members and its bonus. */
  protected suitText(suit: UpgradeTemp, partType: number): string {
    return suitText(suit, {
      partType,
      starOf: (part) => this.getStarGrade(part),
      isActive: this.getSuitGrade(suit.sonType) > 0,
    });
  }
}
