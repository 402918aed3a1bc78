/*
 * Shows a whole school of skills on one page: the slots with what is worn, and below them the list
 * of all its skills. Taps on the lists lead to a skill's pop-up, to wearing something better or to
 * the terms of a locked slot, and the two buttons act on the school as a whole. Decisions come
 * from the school's rules, and updateView rebuilds both lists and the red points from them on the
 * school's events. The subclasses fill in which pop-up to open and which messages to send.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { InlayOp, RaiseOp } from "@/battle/skills/protocol";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { EventName } from "@/core/events/DispatcherManager";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { list, type PartsOf, row, skin, tileList } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { footer, heading, insetPanel, page, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { BOOKS, type School, SHENTONG } from "../protocol";
import type { SchoolRules } from "../rules/SchoolRules";
import { BOOK_EVENTS, SHENTONG_EVENTS } from "../skillEvents";
import { SealedBookAllItem, SealedBookItem } from "./SealedBookItem";

/**
 * Makes a skin for each school from the same layout. The id names the skin and is also handed to
 * listWithHowTo, so each page can have its own explanation.
 */
const schoolSkin = (id: string) =>
  skin(id, () => {
    const slotList = list({ renderer: SealedBookItem, horizontal: true, gap: spacing.sm });
    const bookList = tileList({ renderer: SealedBookAllItem, columns: 4, gap: spacing.md, lineGap: spacing.lg });
    const money = moneyView();
    const autoBtn = secondaryButton("skill_wear_best");
    const onekeyBtn = primaryButton("public051");
    return {
      root: page(
        { gap: spacing.md },
        insetPanel(row({ justify: "between" }, heading("skill_slots"), money), row({ justify: "center" }, slotList)),
        listWithHowTo(insetPanel(bookList), id),
        footer(autoBtn, onekeyBtn),
      ),
      parts: { slotList, bookList, money, autoBtn, onekeyBtn },
    };
  });

/** The skills of a school: what is worn, and all there are. A tap on one opens its pop-up. */
abstract class SkillSchoolView extends BaseUI<PartsOf<ReturnType<typeof schoolSkin>>> {
  constructor(
    id: string,
    private readonly school: School,
    private readonly events: readonly EventName[],
  ) {
    super(id, schoolSkin(id));
  }

  protected abstract openSkill(sonType: number): void;

  protected abstract raise(op: number, sonType: number): void;

  protected abstract wearBest(): void;

  /**
   * Looked up on each use instead of being kept in a field, so nothing here holds on to a set of
   * rules.
   */
  protected get rules(): SchoolRules {
    return App.skillGrowth.rulesOf(this.school);
  }

  protected override initEvent(): void {
    const { slotList, bookList, autoBtn, onekeyBtn } = this.parts;
    slotList.on("itemTap", (index) => this.tapSlot(index));
    // The index is resolved against the items as they are at the time of the tap, since updateView
    // replaces the whole array. An index without an item is ignored.
    bookList.on("itemTap", (index) => {
      const skill = bookList.items[index];
      if (skill) this.openSkill(skill.row.sonType);
    });
    this.onTap(autoBtn, this.wearBetter);
    this.onTap(onekeyBtn, this.raiseAll);
    this.refreshOn(this.events, this.updateView);
  }

  protected override initData(): void {
    const [first] = this.rules.listed();
    const { money } = this.parts;
    App.goods.playTweenArr = [];
    // The money display follows the goods that the first listed skill costs to raise, so one skill
    // stands for the school. With nothing listed it is left as it is.
    if (first) money.follow(this.rules.gradeCost(first, 1).tid);
    this.updateView();
  }

  private updateView(): void {
    const { school, rules } = this;
    const { slotList, bookList, autoBtn, onekeyBtn } = this.parts;
    slotList.items = rules.slots.map((held) => ({ school, held }));
    bookList.items = rules.listed().map((each) => ({ school, row: each }));
    showRedPoint(autoBtn, rules.canWearBetter());
    // The red point and raiseAll both go by rising(), so the button calls for a tap exactly when
    // the tap would find something to raise.
    showRedPoint(onekeyBtn, this.rising().length > 0);
  }

  /**
   * Three cases, in this order: a slot with a known skill opens it, a free one tries to wear
   * something better, and any other tells what unlocks it. A missing entry counts as 0, which is
   * empty, and a held skill without a row falls through to the later cases.
   */
  private tapSlot(slot: number): void {
    const held = this.rules.slots[slot] ?? 0;
    if (held > 0 && rowOf(this.school.skill, held)) this.openSkill(held);
    else if (this.rules.isFree(slot)) this.wearBetter();
    else this.tellTerms(slot);
  }

  /**
   * Serves the button as well as a tap on a free slot. If nothing better can be worn, the tip
   * depends on the slots: with one still free there is no skill to put in it, with none free the
   * best are worn already.
   */
  private wearBetter(): void {
    const { rules } = this;
    if (rules.canWearBetter()) this.wearBest();
    else showTip(rules.slots.some((_, slot) => rules.isFree(slot)) ? "skill_none_to_wear" : "skill_best_worn");
  }

  private tellTerms(slot: number): void {
    const { level, svip } = this.rules.termsOf(slot);
    showTip("skill_slot_terms", level, StringUtil.getVipStr(svip));
  }

  /**
   * The learned skills whose grade can be raised right now, in the order of the rules.
   */
  private rising(): number[] {
    return this.rules.learned.map(({ sonType }) => sonType).filter((sonType) => this.rules.grade(sonType).ok);
  }

  private raiseAll(): void {
    const [first] = this.rising();
    if (first === undefined) {
      showTip("skill_none_rises");
      return;
    }
    // One message is sent for all of them, not one for each skill. It carries the first skill that
    // can rise, and AllGrades marks it as meant for more than that one.
    this.raise(RaiseOp.AllGrades, first);
    SuccessTips.playEffect(SuccessTips.shengji);
  }
}

/** The xian books. */
export class SealedBookView extends SkillSchoolView {
  constructor() {
    super("SealedBookView", BOOKS, BOOK_EVENTS);
  }

  /**
   * The guide comes after the base has drawn the page, as it is handed the two buttons from it.
   */
  protected override initData(): void {
    super.initData();
    App.guide.execute(GuideView.SealedBook, 2, this.parts.autoBtn, this.parts.onekeyBtn);
  }

  protected override openSkill(sonType: number): void {
    void App.ui.showPopup("SealedBookItemView", rowOf(BOOKS.skill, sonType));
  }

  protected override raise(op: number, sonType: number): void {
    SkillMsgProxy.sendBookUpg(op, sonType);
  }

  protected override wearBest(): void {
    SkillMsgProxy.sendSkillInlay(0, 0, InlayOp.WearBest);
  }
}

/** What a transformed hero can cast besides his own skills. */
export class ShentongView extends SkillSchoolView {
  constructor() {
    super("ShentongView", SHENTONG, SHENTONG_EVENTS);
  }

  protected override openSkill(sonType: number): void {
    void App.ui.showPopup("ShentongSkillItemView", rowOf(SHENTONG.skill, sonType));
  }

  protected override raise(op: number, sonType: number): void {
    SkillMsgProxy.sendShenTongUpg(op, sonType);
  }

  /**
   * WearBest names no skill, so the other two arguments are 0. The op stands first here, but last
   * in sendSkillInlay.
   */
  protected override wearBest(): void {
    SkillMsgProxy.sendShenTongWith(InlayOp.WearBest, 0, 0);
  }
}
