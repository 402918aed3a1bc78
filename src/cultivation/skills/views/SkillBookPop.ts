/*
 * Shows one skill of a school and lets the player learn it, raise its grade or stars, wear it,
 * take it off or go on to its study. The shared class draws everything from the skill's row and
 * the rules of its school, and redraws on the events of that school. A tap asks the rules first,
 * by way of actOn, and then calls raise, while wearing and taking off go through inlay. The two
 * subclasses at the end supply just the id, the school and the messages to send.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { skillTextAt } from "@/battle/formulas/computeSkill";
import { InlayOp, RaiseOp } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BOOKS, type School, SHENTONG } from "../protocol";
import type { SchoolRules } from "../rules/SchoolRules";
import { BOOK_EVENTS, SHENTONG_EVENTS } from "../skillEvents";
import { playSkill } from "./playSkill";
import { type SkillBookParts, skillBookSkin } from "./SkillBookPop.skin";

/** One skill: what it does, a preview, and all by which it grows. */
abstract class SkillBookPop extends RefreshingPop<SkillBookParts, [row: UpgradeTemp | undefined]> {
  /** The buttons that put the skill on and take it off change places, where a double tap would undo itself. */
  private readonly inlayGuard = new TapGuard();

  constructor(
    id: string,
    private readonly school: School,
  ) {
    super(id, skillBookSkin);
  }

  protected abstract raise(op: number, sonType: number): void;

  protected abstract inlay(op: number, sonType: number): void;

  protected override eventsOf() {
    return this.school === BOOKS ? BOOK_EVENTS : SHENTONG_EVENTS;
  }

  protected override initEvent(): void {
    const { onekeyBtn, starBtn, studyBtn, wearBtn, takeOffBtn, playBtn, stage, caster, icon } = this.parts;
    // Wraps an action so that it gets the sonType of the row the pop-up holds at the time of the
    // tap, not the one it held when the handlers were set. Without a row the tap does nothing.
    const onSkill = (act: (sonType: number) => void) => () => this.withParams((row) => row && act(row.sonType));
    // The guard is asked only once there is a row, and one guard serves both directions, so a tap
    // on either button counts for the other.
    const inlayer = (op: number) => onSkill((sonType) => this.inlayGuard.accept() && this.inlay(op, sonType));
    this.onTap(
      onekeyBtn,
      onSkill((sonType) => this.raiseGrade(sonType)),
    );
    this.onTap(
      starBtn,
      onSkill((sonType) => this.raiseStar(sonType)),
    );
    // The study pop-up gets school.study as its masType and works its way back from that to the
    // school, so both values must be passed in this order.
    this.onTap(
      studyBtn,
      onSkill((sonType) => void App.ui.showPopup("YanXiUpgPopUI", this.school.study, sonType)),
    );
    this.onTap(wearBtn, inlayer(InlayOp.FirstEmptySlot));
    this.onTap(takeOffBtn, inlayer(InlayOp.TakeOff));
    this.onTap(playBtn, () => this.withParams((row) => playSkill(row?.skillid ?? 0, stage, [playBtn, icon], caster)));
  }

  protected override updateView(row: UpgradeTemp | undefined): void {
    if (!row) return;
    this.title = Language.getString(this.school === BOOKS ? "skill_tab_books" : "skill_tab_shentong");
    const { parts, rules } = this;
    const { sonType } = row;
    const levels = rules.levelsOf(sonType);
    const { grade, star } = levels;
    const isLearned = grade > 0;
    const isWorn = rules.slots.includes(sonType);
    const atTop = grade >= row.maxgrade;
    // The cap is the limit for now, which depends on the skill's progress in the rules, while
    // maxgrade in the row is the end of all grades. An unlearned skill never counts as capped,
    // even if its cap is 0.
    const atCap = isLearned && grade >= rules.gradeCap(sonType);
    // An unlearned skill is shown with the attributes and the power it would have at grade 1 and
    // star 1, so that the player sees what learning it brings instead of zeros.
    const attrs = sumAttrs(rules.attrs(sonType, isLearned ? levels : { ...levels, grade: 1, star: 1 }));
    const base = rowOf(this.school.star, sonType)?.skillid ?? 0;

    parts.icon.source = IconManager.getSkillIconByIcon(row.icon ?? 0);
    parts.caster.prepare(this.school);
    parts.nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    parts.starView.currStar = star;
    // The limit in the label is at least 10: a cap of 0 reads as 10, a cap of 20 as 20.
    parts.gradeLab.text = Language.getString("skill_level", grade, Math.max(rules.gradeCap(sonType), 10));
    parts.power.update(powerOf(attrs));
    // The text of each star has its own id, counted up from the base. With a base of 500, star 3
    // reads 503, and star 0 reads 501, the same as star 1, so an unlearned skill has a description
    // too.
    parts.descLab.richText = skillTextAt(TemplateManager.getSkillTempById(base + Math.max(1, star)), grade);
    parts.attrLab.richText = attrText(attrs);

    // The profile of another player leads here as well.
    parts.growthGroup.visible = isopen(this.school.switchId, false);
    // Grades and stars take turns. With a cap of 10 and a maxgrade above it, grade 9 shows this
    // group, and grade 10 hides it in favour of the stars.
    parts.levelGroup.visible = isLearned && !atTop && !atCap;
    parts.levelCost.cost = rules.gradeCost(row);
    showRedPoint(parts.onekeyBtn, rules.grade(sonType).ok);
    // The same group serves for learning and for raising stars, with the label of the button
    // telling which. At the cap with star 2 of 5 it shows, and at star 5 it goes. A learned skill
    // without a star row gets a limit of 0, which hides it.
    parts.starGroup.visible = !isLearned || (atCap && star < (rowOf(this.school.star, sonType)?.maxgrade ?? 0));
    parts.starCost.cost = rules.starCost(sonType);
    parts.starBtn.label = Language.getString(isLearned ? "public086" : "public012");
    showRedPoint(parts.starBtn, rules.star(sonType).ok);
    parts.maxImg.visible = atTop;
    parts.askLab.text = isLearned ? "" : this.conditionOf(sonType);
    parts.askLab.visible = parts.askLab.text !== "";

    parts.wearBtn.visible = isLearned && !isWorn;
    parts.takeOffBtn.visible = isWorn;
    parts.studyBtn.visible = isLearned;
    showRedPoint(parts.studyBtn, rules.study(sonType).ok);
  }

  private get rules(): SchoolRules {
    return App.skillGrowth.rulesOf(this.school);
  }

  /**
   * Only the shentong school has a condition to tell. For books the empty text makes updateView
   * hide the label.
   */
  private conditionOf(sonType: number): string {
    const { p1 = 0, p2 = 0 } = rowOf(this.school.star, sonType) ?? {};
    return this.school === SHENTONG ? Language.getString("skill_shentong_asks", p1, p2) : "";
  }

  private raiseGrade(sonType: number): void {
    actOn(this.rules.grade(sonType), () => {
      this.raise(RaiseOp.ManyGrades, sonType);
      SuccessTips.playEffect(SuccessTips.shengji);
    });
  }

  private raiseStar(sonType: number): void {
    // Read before the request goes out, because the effect depends on the star as it was: 0 means
    // that the skill is being learned, anything higher that it gains a star.
    const isNew = this.rules.levelsOf(sonType).star === 0;
    actOn(this.rules.star(sonType), () => {
      this.raise(RaiseOp.Star, sonType);
      SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.shengxing);
    });
  }
}

/**
 * The id is also the name under which SkillSchoolView and WornSkillItem open this pop-up, so it
 * has to change in all of them together.
 */
export class SealedBookItemView extends SkillBookPop {
  constructor() {
    super("SealedBookItemView", BOOKS);
  }

  protected override raise(op: number, sonType: number): void {
    SkillMsgProxy.sendBookUpg(op, sonType);
  }

  protected override inlay(op: number, sonType: number): void {
    SkillMsgProxy.sendSkillInlay(0, sonType, op);
  }
}

export class ShentongSkillItemView extends SkillBookPop {
  constructor() {
    super("ShentongSkillItemView", SHENTONG);
  }

  protected override raise(op: number, sonType: number): void {
    SkillMsgProxy.sendShenTongUpg(op, sonType);
  }

  /**
   * The order of arguments differs from sendSkillInlay above: here the op comes first and the
   * sonType last.
   */
  protected override inlay(op: number, sonType: number): void {
    SkillMsgProxy.sendShenTongWith(op, 0, sonType);
  }
}
