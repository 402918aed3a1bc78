/*
 * Adapts the shared card view to children: skill buttons fill the slots, the figure wears the
 * child's gear, and a button leads to the wardrobe popup. The chosen card is the parent's
 * `curStarTemp`, which may be unset, while stars and gear are read from `App.child`. Sharing a
 * child packs its gear and the player's totals into the item that ChildItemShow unpacks.
 */
import { rankTypeEnterBtn } from "@/activity/races/views/rankTypeEnterBtn";
import { advanceArt } from "@/advance/shared/advanceArt";
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { readyFirst } from "@/advance/shared/readyFirst";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { popOver } from "@/advance/shared/views/popOver";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { roundButton } from "@/widgets/theme";
import { ChildType } from "../../model/protocol";
import { skillsOf } from "../../model/rules";
import { ChildClothPop } from "../gear/ChildClothPop";
import { dressFigure } from "../gear/dressFigure";
import { ChildSkillBtn } from "./ChildSkillBtn";

/** The children's cards: in place of pills, a child has skills that its stars unlock. */
export class ChildUpStarView extends BaseTrumpView {
  private readonly dressBtn = roundButton(advanceArt("wear"), "child_dress", { name: "dressBtn" });

  constructor() {
    super(App.child, "ChildUpStarView");
  }

  protected override initView(): void {
    super.initView();
    const { races } = this.cards.system;
    this.parts.linkGroup.addChild(this.dressBtn);
    // The race button comes after the dress button, and only for a system that lists races.
    if (races) this.parts.linkGroup.addChild(rankTypeEnterBtn(races));
  }

  protected override initEvent(): void {
    super.initEvent();
    // Without a chosen card the popup is opened with 0, as the family page does.
    this.onTap(this.dressBtn, () => popOver(ChildClothPop, this.curStarTemp?.sonType ?? 0));
    // The figure is drawn again from the family record; before a card is chosen there is nothing
    // to draw.
    this.addGevent(GEvent.CHILD_BIRTH, () => this.curStarTemp && this.updateAvatar(this.curStarTemp));
  }

  protected override datasSortHandler(a: UpgradeTemp, b: UpgradeTemp): number {
    return readyFirst(this.cards, a, b);
  }

  protected override slotButtons(child: UpgradeTemp): DisplayObject[] {
    return skillsOf(child).map((skill) => new ChildSkillBtn(child, skill));
  }

  /**
   * Gear is looked up by the child's son type. A child that has never been dressed may have no
   * entry, so undefined can be passed on.
   */
  protected override updateAvatar(child: UpgradeTemp): void {
    dressFigure(this.parts.figure, child, App.child.family.record.gear[child.sonType]);
  }

  /**
   * Checked at each update, so the button can appear once the first child is active.
   */
  protected override updateView(child: UpgradeTemp): void {
    super.updateView(child);
    this.dressBtn.visible = App.child.activeChildCount() > 0;
  }

  /** In place of a special effect, it tells of the next skill. */
  protected override __showSpecialAttr(child: UpgradeTemp): void {
    // Takes the first match in the row's order, so it is the nearest skill only if `p5` lists the
    // stars rising. With stars 1, 3 and 5 and grade 3 it finds the one at 5; skills without a row
    // are passed over.
    const next = skillsOf(child).find(({ sonType, star }) => star > this.starGrade && rowOf(ChildType.Skill, sonType));
    const { name = "", desc = "" } = (next && rowOf(ChildType.Skill, next.sonType)) ?? {};
    this.parts.specialAttr.setTemp(next ? Language.getString("childrenAttr9", next.star, name, desc) : "", false);
  }

  /**
   * The order of `p1` to `p4` is shared with ChildItemShow: total, number of children, weapon,
   * wing. Gear that is missing goes out as 0.
   */
  protected override __showHandler({ masType, sonType }: UpgradeTemp): void {
    const { child } = App;
    const star = child.getStarGrade(sonType);
    const { w = 0, wing = 0 } = child.getChild(sonType) ?? {};
    confirmItemShow({
      mt: masType,
      st: sonType,
      mv: star,
      cap: child.getStarCap(sonType),
      star,
      gr: star,
      jt: 0,
      sw: 0,
      p1: child.getChildAllCap(),
      p2: child.activeChildCount(),
      p3: w,
      p4: wing,
    });
  }
}
