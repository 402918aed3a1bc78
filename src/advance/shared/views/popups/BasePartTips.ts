import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { qualityColor } from "@/core/goods/qualities";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { attrText } from "../../attrText";
import { countHeld } from "../../cardTabs";
import { costOf, numbersOf, rowOf } from "../../rules/upgradeRows";
import { priced, refused } from "../../rules/Verdict";
import { BaseSkillTipPopUI, type SkillTip, type UpStep } from "./BaseSkillTipPopUI";

/** The tip of one part of a set, which gains stars. A part's `p2` is its set, whose row lists the members in `p5`. */
export abstract class BasePartTips extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  /** The master type of the sets' rows. */
  protected abstract readonly suitMtype: number;

  /** The star that it shows, by which it tells that one was gained. */
  private curGrade: number | undefined;

  protected abstract getStarGrade(sonType: number): number;

  protected abstract getSuitGrade(suit: number): number;

  /** Whether the player has the companion that the part serves. */
  protected abstract checkHasActive(part: UpgradeTemp): boolean;

  /** What a part is at a star, from 1: its attributes, the text of its skill, and its power. */
  protected abstract worthAt(part: UpgradeTemp, star: number): { attrs: MaybeAttrs; skill: string; power: number };

  /** The items that the star after this one takes. */
  protected abstract upStepCost(star: number, part: UpgradeTemp): number;

  protected abstract sendUpStep(sonType: number): void;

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
    const { sonType, maxgrade, qua = 0, name = "" } = part;
    const star = this.getStarGrade(sonType);
    const { attrs, skill, power } = this.worthAt(part, Math.max(1, star));
    const cost = { tid: costOf(part).tid, count: this.upStepCost(star, part) };
    const verdict = this.checkHasActive(part) ? priced(cost, countHeld) : refused("shikigami06");
    const upStep = {
      labelKey: star > 0 ? "public008" : "public012",
      cost,
      verdict,
      send: () => this.sendUpStep(sonType),
    };
    const suit = rowOf(this.suitMtype, Number(part.p2));
    return {
      titleKey: "advance_part",
      icon: IconManager.getGoodsIconSrc(cost.tid),
      name: StringUtil.addColor(name, qualityColor(qua)),
      note: `${Language.getString("advance_stars", star)}  ${Language.getString("advance_power", power)}`,
      atTop: star >= maxgrade,
      blocks: [["role3", `${attrText(attrs)}\n${skill}`], suit && ["saft3", this.suitText(suit, part.masType)]],
      upStep: star < maxgrade ? upStep : undefined,
    };
  }

  /** The set's members and its bonus; what the player lacks is grey. */
  private suitText(suit: UpgradeTemp, partType: number): string {
    const greyUnless = (has: boolean, text: string) =>
      has ? text : Language.getString("advance_dimmed", withoutTags(text));
    const members = numbersOf(suit.p5).flatMap((sonType) => rowOf(partType, sonType) ?? []);
    const isOwned = ({ sonType }: UpgradeTemp) => this.getStarGrade(sonType) > 0;
    const skill = suit.skillid ? TemplateManager.getSkillTempById(suit.skillid + 1) : undefined;
    const extra = suit.attrext ? TemplateManager.getAttriTempsById(suit.attrext + 1) : undefined;
    const bonus = skill ? Language.getString("23", skill.name, skill.desc ?? "") : (extra?.desc ?? "");
    return [
      Language.getString("saft4", members.filter(isOwned).length, members.length),
      members.map((member) => greyUnless(isOwned(member), member.name ?? "")).join("  "),
      greyUnless(this.getSuitGrade(suit.sonType) > 0, bonus),
    ].join("\n");
  }
}

function withoutTags(richText: string): string {
  return richText.replace(/<\/?font[^>]*>/g, "");
}
