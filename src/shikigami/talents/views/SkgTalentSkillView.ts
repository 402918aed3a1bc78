/*
 * Shows the talent skill of the selected slot and lets the player learn it or raise its grade. A
 * tap on the button sends a request; the page then redraws when one of TALENT_EVENTS arrives, with
 * the grade read anew from App.shikigami. Each redraw compares that grade with the one shown
 * before, which is how a gain is noticed and celebrated.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { slotScenery } from "../../frame/shikigamiPictures";
import { SeekingPageView } from "../../frame/views/SeekingPageView";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { TALENT_EVENTS, talentChecks } from "../redPoints";
import { skillPicture, talentSkillAt } from "../talentSkill";
import { talentSkillSkin } from "./SkgTalentSkillView.skin";

/** The page of the slots' talent skills, which the companions cast beside their own. */
export class SkgTalentSkillView extends SeekingPageView<PartsOf<typeof talentSkillSkin>> {
  /** What the page showed last, to tell that a grade was gained. */
  private shown = { slot: 0, grade: 0 };

  constructor() {
    super("SkgTalentSkillView", talentSkillSkin);
  }

  protected override hasRedPoint(slot: number): boolean {
    return talentChecks.checkSKMTopItemRed5(slot);
  }

  /** The news of the login has been read. */
  override pageShown(): void {
    super.pageShown();
    if (!App.shikigami.talentLoginRed) return;
    // The flag is cleared before the event goes out, because the bar button reads it again when
    // the event arrives.
    App.shikigami.talentLoginRed = false;
    DispatcherManager.dispatch(GEvent.SKG_LOGIN_RED);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.upBtn, () => {
      // Slot and verdict are read on the tap, not when the handler is bound, so they follow the
      // current selection and the items held.
      const slot = this.selectSubType;
      actOn(App.shikigami.talentSkillVerdict(slot, countHeld), () => ShikigamiMsgProxy.sendTalentSkill(slot));
    });
    this.refreshOn(TALENT_EVENTS, this.updateView);
  }

  protected override updateView(): void {
    const { shikigami } = App;
    const { parts, selectSubType: slot } = this;
    const row = rowOf(SkgmType.TalentSkill, slot);
    if (!row) return;
    const grade = shikigami.getTalentGrade(slot);
    this.celebrate(slot, grade);

    // An unlearnt skill is shown as it would be at grade 1, darkened below, and has no next text
    // since that would repeat it. Grade 3 shows grades 3 and 4. At the top grade talentSkillAt
    // gives undefined for the next.
    const now = talentSkillAt(slot, Math.max(1, grade));
    const next = grade > 0 ? talentSkillAt(slot, grade + 1) : undefined;
    parts.bgImg.source = slotScenery(slot);
    parts.skillImg.set({ source: skillPicture(now), filters: grade > 0 ? [] : [UIFilter.getDarkFilter()] });
    parts.nameLab.text = Language.getString("shikigami91", now?.name ?? "", grade);
    parts.power.update(powerOf(levelAttrs(row, grade)));
    parts.nowLab.richText = now?.desc ?? "";
    parts.nextLab.richText = next?.desc ?? "";
    parts.nextGroup.visible = next !== undefined;
    // The attributes use the real grade, unlike the skill text: an unlearnt skill compares grade 0
    // with grade 1.
    parts.attrs.compare(levelAttrs(row, grade), grade < row.maxgrade ? levelAttrs(row, grade + 1) : undefined);
    this.updateCost(slot);
  }

  private updateCost(slot: number): void {
    const { needLab, costItem, upBtn, maxLab } = this.parts;
    const cost = App.shikigami.talentSkillCost(slot);
    const needs = App.shikigami.talentSkillNeeds(slot);
    const names = needs.map((need) =>
      Language.getString("shikigami91", talentSkillAt(need.slot, 1)?.name ?? "", need.grade),
    );
    // An undefined cost means there is no further grade: the stamp appears, while cost line and
    // button are hidden.
    maxLab.visible = cost === undefined;
    const isClosed = App.shikigami.getGradeByType(slot) === 0;
    // Unmet needs take precedence over the note on a closed slot. With neither, the closed text is
    // still set but stays invisible.
    needLab.set({
      visible: needs.length > 0 || isClosed,
      text: Language.getString(needs.length > 0 ? "skgm_talent_needs" : "skgm_talent_closed", names.join("、")),
    });
    costItem.set({ cost, visible: cost !== undefined });
    const isLearnt = App.shikigami.getTalentGrade(slot) > 0;
    upBtn.set({ visible: cost !== undefined, label: Language.getString(isLearnt ? "public008" : "advance_learn") });
    showRedPoint(upBtn, talentChecks.checkSKMTalentSkillItemRed(slot));
  }

  private celebrate(slot: number, grade: number): void {
    // The slot has to match, or moving from a slot at grade 2 to one at grade 5 would count as a
    // gain. In the same slot, 0 to 1 plays lingwu and 1 to 2 plays shengji.
    if (slot === this.shown.slot && grade > this.shown.grade) {
      SuccessTips.playEffect(this.shown.grade > 0 ? SuccessTips.shengji : SuccessTips.lingwu);
    }
    this.shown = { slot, grade };
  }
}
