/*
 * Runs the fetter page. `initData` fills the sorted list, then `updateView` draws the selected
 * fetter; a change of selection or an event of the card manager leads back to it. Progress comes
 * from `cards.rules` at each draw, and its step picks the wording for members and button. The
 * selection in the list is the page's only record of the current fetter, so the list must be
 * filled before anything is drawn. Subclasses can change which fetters are listed, their order and
 * the texts.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { SCROLL_STEP, scrollWhileHeld } from "@/widgets/lists/scrollWhileHeld";
import { colors, cssColor } from "@/widgets/theme";
import { FetterEffect, fetterScenery } from "../../advanceArt";
import type { CardManager } from "../../CardManager";
import { fetterAttrs, powerOf, withoutGodForce } from "../../rules/cardAttrs";
import { type FetterMember, type FetterProgress, FetterStep } from "../../rules/fetterProgress";
import { actOn } from "../actOn";
import { popOver } from "../popOver";
import { BaseFetterAttrPop } from "./BaseFetterAttrPop";
import { type FetterViewParts, fetterViewSkin } from "./BaseFetterView.skin";
import { BaseShowItem } from "./BaseShowItem";

/**
 * The arrows appear from the fifth fetter on; with four or fewer there is nothing to scroll to.
 */
const FETTERS_IN_SIGHT = 4;
/** It leaves room for the name beneath. */
const RING = { x: 175, y: 84, lift: 10 } as const;

/** The corner of a polygon round the emblem, clockwise: an odd one has a corner at the top, an even one an edge. */
function memberPlace(index: number, count: number) {
  // Even counts turn back by half a step. Of three members the first has angle 0 and lands at (0,
  // -94), the second 120 degrees and (152, 32). Of four, the first two have -45 and 45 degrees and
  // land at (-124, -69) and (124, -69), forming the upper edge.
  const angle = ((2 * index - (count % 2 === 0 ? 1 : 0)) * Math.PI) / count;
  return {
    horizontalCenter: Math.round(RING.x * Math.sin(angle)),
    verticalCenter: Math.round(-RING.y * Math.cos(angle)) - RING.lift,
  };
}

/** How many members have done their share, as the progress texts take it. */
export type MemberCount = [color: string, ready: number, all: number];

/**
 * The tuple is spread into the progress texts, so its order must match their placeholders. Two
 * ready out of three give `Color.D`, 2, 3; `Color.C` comes when all are ready.
 */
function countOf(members: readonly FetterMember[]): MemberCount {
  const ready = members.filter((member) => member.ready).length;
  return [cssColor(ready === members.length ? Color.C : Color.D), ready, members.length];
}

/** The fetters of a card system: a list of them, and the selected one with its members and its next grade. */
export class BaseFetterView extends BaseUI<FetterViewParts> {
  constructor(
    protected readonly cards: CardManager,
    id = "BaseFetterView",
  ) {
    super(id, fetterViewSkin);
    this.parts.bgImg.source = fetterScenery(cards.system.name);
  }

  protected get currTemp(): UpgradeTemp | undefined {
    return this.parts.fetterList.selectedItem?.uptemp;
  }

  protected override initEvent(): void {
    const { fetterList, listScroller, leftBtn, rightBtn, activeBtn, skillBtn } = this.parts;
    this.addEnginEvent(fetterList, "change", this.updateView);
    this.onTap(activeBtn, this.__activeBtnHandler);
    this.onTap(skillBtn, () => popOver(BaseFetterAttrPop, this.currTemp));
    scrollWhileHeld(leftBtn, listScroller, -SCROLL_STEP);
    scrollWhileHeld(rightBtn, listScroller, SCROLL_STEP);
    this.refreshOn(this.cards.events, this.__updateHandler);
  }

  protected override initData(): void {
    this.initFetterItem();
    this.updateView();
    if (App.gamesetting.tweenPlay) this.playAdTween();
  }

  protected initFetterItem(): void {
    const { cards } = this;
    const { fetterList, leftBtn, rightBtn } = this.parts;
    const fetters = this.listed();
    fetterList.items = fetters.sort((a, b) => this.sortTemp(a, b)).map((uptemp) => ({ cards, uptemp }));
    leftBtn.visible = rightBtn.visible = fetters.length > FETTERS_IN_SIGHT;
  }

  /** A hidden fetter comes to light with its last card, which may be activated on the page beside this one. */
  private __updateHandler(): void {
    // Read before the list is rebuilt, so that the same row can be found and selected again at its
    // new index.
    const { currTemp } = this;
    if (this.listed().length > this.parts.fetterList.items.length) {
      this.initFetterItem();
      this.turnTo((fetter) => fetter === currTemp);
    } else this.updateView();
  }

  /** Selects the first fetter of which that holds. */
  protected turnTo(isWanted: (fetter: UpgradeTemp) => boolean): void {
    // The list may not be filled yet when a caller turns to a fetter right after making the view.
    this.ensureCreated();
    const { fetterList } = this.parts;
    // `findIndex` gives -1 when no fetter matches, which becomes 0, the first in the list.
    fetterList.selectedIndex = Math.max(
      0,
      fetterList.items.findIndex(({ uptemp }) => isWanted(uptemp)),
    );
    fetterList.scrollToIndex(fetterList.selectedIndex);
    this.updateView();
  }

  protected playAdTween(): void {
    TweenPlugin.showLogoTween(this.parts.emblem);
    TweenPlugin.showCircleRippleTween(this.parts.memberGroup);
  }

  protected listed(): UpgradeTemp[] {
    return this.cards.rules.knownFetters();
  }

  /** Those with a red dot first, then the active ones. */
  protected sortTemp(a: UpgradeTemp, b: UpgradeTemp): number {
    const { cards } = this;
    // `Math.sign` makes every active grade count as 1, so ranks run from 0 to 3. An inactive
    // fetter with a dot ranks 2 and goes before an active one without, at 1, whatever its grade.
    // Equal ranks go by ascending `sort`.
    const rank = ({ sonType }: UpgradeTemp) =>
      2 * Number(cards.dots.fetter(sonType)) + Math.sign(cards.getFetterGrade(sonType));
    return rank(b) - rank(a) || (a.sort ?? 0) - (b.sort ?? 0);
  }

  protected updateView(): void {
    const { cards, parts, currTemp: fetter } = this;
    const progress = fetter && cards.rules.fetterProgress(fetter.sonType);
    // With nothing selected or no progress known, the page keeps what it showed before.
    if (!fetter || !progress) return;
    const { grade, next, members, step } = progress;
    this.showEmblem(fetter, grade);
    this.showAttr(fetter, progress);

    // Members are built anew at each update, as a `BaseShowItem` reads its state only in its
    // constructor.
    parts.memberGroup.disposeChildren();
    for (const [index, member] of members.entries()) {
      parts.memberGroup.addChild(new BaseShowItem(member, step)).set(memberPlace(index, members.length));
    }
    parts.stepGroup.visible = next !== undefined;
    parts.completeImg.visible = next === undefined;
    showRedPoint(parts.activeBtn, cards.rules.fetter(fetter.sonType).ok);
    if (step === FetterStep.Awake) this.updateAwake(fetter, countOf(members));
    else this.showPro(fetter, grade, countOf(members));
  }

  private showEmblem({ sonType, icon = 0, qua = 0 }: UpgradeTemp, grade: number): void {
    const { emblem, quaImg, nameImg, nameEffect } = this.parts;
    const type = this.cards.system.types.card;
    emblem.source = App.tool.getFetterIcon(type, icon);
    quaImg.show(qua);
    // There is no name picture to ask for at grade 0, so an inactive fetter borrows that of grade
    // 1.
    nameImg.source = App.tool.getFetterNameImg(type, sonType, Math.max(1, grade));
    nameEffect.key = grade > 1 ? FetterEffect.Name : undefined;
  }

  /** A fetter that is not active yet previews the power of its first grade. */
  protected showAttr({ sonType, skillid, p6: rate }: UpgradeTemp, { grade, next }: FetterProgress): void {
    const { cards, parts } = this;
    const shown = fetterAttrs(cards, sonType, Math.max(1, grade));
    // A row without `p6` gives NaN, which is not above 0, so the rate stays hidden.
    parts.rateGroup.visible = Number(rate) > 0;
    parts.rateLab.textColor = grade > 0 ? colors.gain : colors.text;
    parts.rateNum.text = `a${rate}%`;
    const skill = TemplateManager.getSkillTempById(skillid);
    parts.skillBtn.visible = skill !== undefined;
    if (skill)
      parts.skillBtn.show(IconManager.getSkillIconByIcon(skill.icon ?? 0), Language.getString("fetter2"), grade > 0);
    parts.power.update(powerOf(shown));
    parts.godForce.value = shown?.god_force ?? 0;
    // God force has its own display above and is left out of the rows, or it would appear twice.
    const listed = (at: number) => withoutGodForce(fetterAttrs(cards, sonType, at));
    // Compares the real grade, not the previewed one: at grade 0 the left side is grade 0 and the
    // right side grade 1. At the top grade `next` is undefined, and so is the right side.
    parts.attrs.compare(listed(grade), next && listed(grade + 1));
  }

  /** A step that the members reach by being lit, or by their stars. */
  protected showPro({ name = "" }: UpgradeTemp, grade: number, count: MemberCount): void {
    const key = this.cards.system.fettersByStars ? "advance_fetter_stars" : "trump05";
    // Names the grade to be reached: a fetter at grade 2 asks for 3.
    this.parts.proLab.richText = Language.getString(key, name, grade + 1, ...count);
    this.parts.activeBtn.label = Language.getString(grade > 0 ? "public088" : "public012");
  }

  protected updateAwake({ name = "" }: UpgradeTemp, count: MemberCount): void {
    this.parts.proLab.richText = Language.getString("fetter4", name, ...count);
    this.parts.activeBtn.label = Language.getString("fetter1");
  }

  protected __activeBtnHandler(): void {
    const { cards, currTemp } = this;
    if (!currTemp) return;
    // Taken before the request goes out, while the grade is still the old one: 0 means a first
    // activation, anything above it a rise, which also flashes the emblem.
    const rises = cards.getFetterGrade(currTemp.sonType) > 0;
    actOn(cards.rules.fetter(currTemp.sonType), () => {
      if (rises) goldFlash(this.parts.emblem);
      SuccessTips.playEffect(rises ? SuccessTips.jinjie : SuccessTips.jihuo);
      cards.requests.sendFetter(currTemp.sonType);
    });
  }
}
