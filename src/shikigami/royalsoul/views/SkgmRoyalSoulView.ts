/*
 * Runs the page of the royal soul for the slot chosen in the base view. A new slot passes through
 * slotChanged to updateSkills, which fills the list and picks a skill, and on to updateView, which
 * draws that skill and its buttons. Events enter at updateSkills, whereas a choice in the list
 * enters at updateView. The list holds the selected skill, and grades and progress stay in
 * App.shikigami; requests go out through ShikigamiMsgProxy or the tips.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { TaskHelp } from "@/core/links/TaskHelp";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { inPercent } from "@/core/utils/shares";
import { type PartsOf, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { slotScenery } from "../../frame/shikigamiPictures";
import { SeekingPageView } from "../../frame/views/SeekingPageView";
import { RoyalSoulOp, SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { listedSkills, ROYAL_SOUL_EVENTS, royalSoulChecks } from "../redPoints";
import { royalSoulIcons } from "../royalSoulArt";
import { SkgmRoyalSkillTips } from "./SkgmRoyalSkillTips";
import { royalSoulSkin } from "./SkgmRoyalSoulView.skin";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The rebirth from which one tap feeds the parts of a royal skill that is not active yet. */
    SKGM_SOUL_AUTO: number;
  }
}

const RING_TURN_MS = 24_000;

/** The royal soul of a slot: its skills, each amid the eight parts that raise it. */
export class SkgmRoyalSoulView extends SeekingPageView<PartsOf<typeof royalSoulSkin>> {
  constructor() {
    super("SkgmRoyalSoulView", royalSoulSkin);
  }

  /**
   * Read from the list each time, so there is no second copy to keep in step; it is undefined
   * while nothing is selected.
   */
  private get skillTemp(): UpgradeTemp | undefined {
    return this.parts.suitList.selectedItem;
  }

  protected override initEvent(): void {
    super.initEvent();
    const { suitList, skillGroup, suitUpBtn, oneKeyBtn, ringImg } = this.parts;
    // One full turn takes 24 seconds and ends at the angle where it began, so the loop shows no
    // jump.
    Tween.get(ringImg, { loop: true }).to({ rotation: 360 }, RING_TURN_MS);
    this.addEnginEvent(suitList, "change", this.updateView);
    this.onTap(skillGroup, this.__skillIconHandler);
    this.onTap(suitUpBtn, this.__skillIconHandler);
    this.onTap(oneKeyBtn, this.feedAll);
    // Lists the skills afresh and does not just redraw, because a feeding can bring a hidden skill
    // into the list.
    this.refreshOn(ROYAL_SOUL_EVENTS, this.updateSkills);
  }

  protected override hasRedPoint(slot: number): boolean {
    return royalSoulChecks.checkRSSTypePoint(slot);
  }

  /**
   * The order counts: the selection of the former slot is reset before updateSkills, which would
   * otherwise try to keep it, and the guide comes last, when it is settled whether oneKeyBtn is
   * visible.
   */
  protected override slotChanged(): void {
    const { bgIcon, ringImg, equipGroup, skillGroup, suitList, oneKeyBtn } = this.parts;
    DispatcherManager.dispatch(GEvent.CLOSE_TIPSPP);
    App.shikigami.curRoyalsoulSonType = this.selectSubType;
    bgIcon.source = slotScenery(this.selectSubType);
    ringImg.source = royalSoulIcons.getElementRing(this.selectSubType);
    suitList.selectedIndex = -1;
    this.updateSkills();
    if (App.gamesetting.tweenPlay) TweenPlugin.showCircleRippleTween(equipGroup, skillGroup);
    App.guide.execute(GuideView.RoyalSoul, 1, oneKeyBtn);
  }

  /**
   * Without a skill the stage gives way to the empty text, but showActions still runs, since it
   * has to hide the buttons of the skill shown before.
   */
  protected override updateView(): void {
    const { parts, skillTemp: skill } = this;
    parts.stage.visible = skill !== undefined;
    parts.emptyTxt.visible = skill === undefined;
    if (skill) this.showSkill(skill);
    this.showActions(skill);
  }

  /** Lists the skills that have something to do first, and keeps the selected one. */
  private updateSkills(): void {
    const { suitList } = this.parts;
    const selected = this.skillTemp;
    // A slot of grade 0 lists no skills, which leads to the empty text.
    const isActive = App.shikigami.getGradeByType(this.selectSubType) > 0;
    const skills = isActive ? listedSkills(this.selectSubType) : [];
    // The `sort` field alone sets the order, with 0 for a missing one; a red point affects the
    // selection below, not the place. listedSkills returns a new array from its filter, so sorting
    // in place leaves the model's own list alone.
    suitList.items = skills.sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    const kept = selected ? skills.indexOf(selected) : -1;
    // A skill still listed stays selected. Otherwise the first with a red point is taken, say
    // index 2; if there is none, findIndex gives -1 and Math.max turns it into 0, the first skill.
    suitList.selectedIndex = kept < 0 ? Math.max(0, skills.findIndex(royalSoulChecks.checkRSSkillPoint)) : kept;
    // Needed even if the index stays the same, as the grades behind it may have changed.
    this.updateView();
  }

  private showSkill(skill: UpgradeTemp): void {
    const { skillIcon, stepLab, proBar, power, partItems, upgradeEff } = this.parts;
    const { shikigami } = App;
    const parts = numbersOf(skill.p5);
    const progress = shikigami.getRSProBySontype(skill.sonType);
    skillIcon.source = royalSoulIcons.getShikigamiRsSkill(skill.sonType);
    stepLab.text = Language.getString("public105", shikigami.getRoyalGradeBySontype(skill.sonType));
    const isComplete = shikigami.getRoyalGradeBySontype(skill.sonType) >= skill.maxgrade;
    // The gauge fills by the share of parts that count as progress, three quarters for 6 of 8. At
    // the top grade it stays full whatever the progress says.
    proBar.progress = isComplete ? 100 : inPercent(progress, parts.length);
    power.update(shikigami.getRoyalSkillAndPartCap(skill.sonType));
    // Goes through the places and not the parts, so that with fewer parts the remaining places get
    // 0; an item hides itself when its son type has no row.
    for (const [index, item] of partItems.entries()) item.show(parts[index] ?? 0);
    // Set anew on each pass, so that the light goes out once the skill is raised and the progress
    // falls below the number of parts.
    upgradeEff.fineKey = progress >= parts.length ? EffectData.TONGYONG : undefined;
  }

  /** The parts can be fed, or the skill stepped up; otherwise it tells where their items come from. */
  private showActions(skill: UpgradeTemp | undefined): void {
    const { oneKeyBtn, suitUpBtn, fromGroup, maxLab, jumpList } = this.parts;
    const { shikigami, player } = App;
    const isFull = skill !== undefined && shikigami.royalSkillVerdict(skill.sonType).ok;
    // A skill that is already active has the button at any rebirth; for one at grade 0 the
    // player's rebirth must have reached SKGM_SOUL_AUTO.
    const isOffered =
      skill !== undefined &&
      (shikigami.getRoyalGradeBySontype(skill.sonType) > 0 ||
        player.revolveLifeInfo.grade >= StaticData.SKGM_SOUL_AUTO);
    suitUpBtn.visible = isFull;
    showRedPoint(suitUpBtn, isFull);
    // Raising the skill goes before feeding, so the two buttons are not shown at the same time.
    oneKeyBtn.visible = !isFull && isOffered && royalSoulChecks.checkRSPUpPoint(skill);
    showRedPoint(oneKeyBtn, oneKeyBtn.visible);
    maxLab.visible = skill !== undefined && shikigami.isRoyalSkillGrown(skill.sonType);
    // Depends on oneKeyBtn alone, so the sources can also stand above suitUpBtn or maxLab.
    fromGroup.visible = skill !== undefined && !oneKeyBtn.visible;
    // The item of the first part stands for all of them here: the jumps lead to the sources of
    // that one.
    const first = rowOf(SkgmType.RoyalPart, numbersOf(skill?.p5)[0] ?? 0);
    const source = first && TemplateManager.getGoodsTempsById(costOf(first).tid);
    jumpList.items = TaskHelp.sourcesOf(source).map((jid) => ({ jid }));
  }

  /**
   * Sends one message for each part that can be fed at this moment and passes over the rest.
   * Nothing is changed locally; the page draws the outcome when the events of ROYAL_SOUL_EVENTS
   * arrive.
   */
  private feedAll(): void {
    for (const part of numbersOf(this.skillTemp?.p5)) {
      if (App.shikigami.royalPartVerdict(part, countHeld).ok)
        ShikigamiMsgProxy.royalSoulSend(RoyalSoulOp.FeedPart, part);
    }
  }

  /**
   * Serves both the skill in the middle and suitUpBtn: the button sends nothing itself but opens
   * the tip, where the step is sent.
   */
  private __skillIconHandler(): void {
    if (this.skillTemp) App.ui.popup(UIConst.SHIKIGAMI, SkgmRoyalSkillTips, null, this.skillTemp);
  }
}
