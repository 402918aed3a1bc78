/*
 * Runs Athena's favour page, where gifts raise her grade and buttons lead to what she offers.
 * Setup fills the gift list and binds taps, dots and refreshes; opening the page then asks for her
 * dialogue, draws the state and lets her speak. Giving a gift only sends a request and plays a
 * flight: the numbers change when ATHENAFAVORINFO arrives and updateView reads the state again.
 * Talents have their own, smaller refresh, because other systems change them.
 */
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { popInSides } from "@/widgets/effects/popInSides";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { ATHENA, DialogueOp, PlaneTrack } from "../../godsPlane/protocol";
import { calAthenaFaovrCost, favourGifts, favourRow, giftVerdict } from "../../godsPlane/rules/favour";
import { PlotType } from "../../plotDialogue/protocol";
import { AthenaMsgProxy } from "../AthenaMsgProxy";
import { goddessModel } from "../athenaArt";
import { hasAthenaTab } from "../athenaTabs";
import { AthenaTab } from "../protocol";
import { athenaChecks, favourDots, STAR_SIGN_EVENTS } from "../redPoints";
import { TALENTS, talentIcon, talentStep } from "../talents";
import { AthenaEventPop } from "./AthenaEventPop";
import { AthenaFavorAttrPop } from "./AthenaFavorAttrPop";
import { type AthenaFavorParts, athenaFavorSkin } from "./AthenaFavorView.skin";
import { AthenaRenamePop } from "./AthenaRenamePop";
import { AthenaSkillPop } from "./AthenaSkillPop";
import { AthenaStepPop } from "./AthenaStepPop";
import { AthenaTalentPop } from "./AthenaTalentPop";
import { playGiveEffect } from "./giveEffect";
import { speak } from "./SpeechBubble";

/**
 * Opens a popup over Athena's screen. The types tie the parameters to the popup's class, so a
 * wrong argument fails when compiled.
 */
function popOnAthena<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup(UIConst.ATHENA, popup, null, ...params);
}

/** Athena's favour: it grows with gifts, and leads to all that she gives. */
export class AthenaFavorView extends BaseUI<AthenaFavorParts> {
  /**
   * Keeps a second gift from being sent while it still waits on the last one.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super("AthenaFavorView", athenaFavorSkin);
  }

  /**
   * In the order of TALENTS: weapon, gold clothes, star signs. Both loops over the talents rely on
   * it.
   */
  private get talentButtons() {
    const { tfBtn1, tfBtn2, tfBtn3 } = this.parts;
    return [tfBtn1, tfBtn2, tfBtn3] as const;
  }

  protected override initView(): void {
    const { figure, giftList, weaponBtn } = this.parts;
    figure.updatePart(goddessModel(ATHENA), AvatarConsts.PART_BODY);
    // Decided once, when the view is set up; the refreshes do not touch it.
    weaponBtn.visible = hasAthenaTab(AthenaTab.Weapon);
    giftList.items = favourGifts(ATHENA);
    // Starts at the first gift that the player holds. With none held, findIndex gives -1 and the
    // first gift is chosen.
    giftList.selectedIndex = Math.max(
      0,
      giftList.items.findIndex((tid) => App.goods.getCountByTId(tid) > 0),
    );
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.onTap(parts.attrBtn, () => popOnAthena(AthenaFavorAttrPop, ATHENA));
    this.onTap(parts.nameBtn, () => popOnAthena(AthenaRenamePop));
    this.onTap(parts.showBtn, this.show);
    this.onTap(parts.favorBtn, () => popOnAthena(AthenaStepPop));
    this.onTap(parts.experienceBtn, () => popOnAthena(AthenaEventPop));
    this.onTap(parts.hdBtn, () => void App.ui.showPopup("AthenaChatPop", PlotType.Athena));
    this.onTap(parts.weaponBtn, () => SwitchHelps.openAthenaFrame(AthenaTab.Weapon));
    this.onTap(parts.skillGroup, () => popOnAthena(AthenaSkillPop, ATHENA));
    this.onTap(parts.giveBtn, this.give);
    for (const [index, talent] of TALENTS.entries()) {
      const button = this.talentButtons[index];
      if (button) this.onTap(button, () => popOnAthena(AthenaTalentPop, talent));
    }
    // The dots of the three talents are bound one by one, since each has its own check and its own
    // event.
    bindRedPoint(parts.tfBtn1, () => RedPointUtils.checkAthenaWeaponSuitRp(), [GEvent.ATHENAWEAPON_INFO]);
    bindRedPoint(parts.tfBtn2, () => RedPointUtils.checkGoldClothesUpStepRp(), [GEvent.GOLDCLOTHES_INFO]);
    bindRedPoint(parts.tfBtn3, athenaChecks.checkStarSignSkillStepRp, STAR_SIGN_EVENTS);
    // The weapon's dot also listens to her favour and the bag, unlike the dot of the weapon's
    // talent above.
    bindRedPoint(parts.weaponBtn, () => RedPointUtils.checkAthenaWeaponRp(), [
      GEvent.ATHENAWEAPON_INFO,
      GEvent.ATHENAFAVORINFO,
      ...HELD_COUNT_EVENTS,
    ]);
    // These names are keys of both parts and favourDots, so a renamed button must change in both.
    for (const name of ["giveBtn", "favorBtn", "experienceBtn", "hdBtn"] as const) {
      bindRedPoint(parts[name], favourDots[name].check, favourDots[name].events);
    }
    // New favour redraws the whole page; news of signs, clothes or weapon can only change the
    // talents, so it redraws just those.
    this.refreshOn([GEvent.ATHENAFAVORINFO], this.updateView);
    this.refreshOn([GEvent.STARSIGN_INFO, GEvent.GOLDCLOTHES_INFO, GEvent.ATHENAWEAPON_INFO], this.updateTalents);
  }

  protected override initData(): void {
    const { favourGroup, experienceBtn, hdBtn, weaponBtn, attrBtn, nameBtn, showBtn, skillGroup } = this.parts;
    // The answer is not awaited; the page is drawn at once from what is already known.
    GodsPlaneMsgProxy.sendDialogueInfo(DialogueOp.Ask, PlotType.Athena);
    this.updateView();
    popInSides(
      [favourGroup, experienceBtn, hdBtn, weaponBtn],
      [attrBtn, nameBtn, showBtn],
      [skillGroup, ...this.talentButtons],
    );
    this.speak();
  }

  private updateView(): void {
    const { nameGrp, power, gradeNum, skillGroup } = this.parts;
    const { godsplane } = App;
    const row = favourRow(ATHENA);
    // Without her row there is nothing to draw, and the page stays as it was.
    if (!row) return;
    const grade = godsplane.getAthenaGrade(ATHENA);
    // An empty name falls back to that of the row as well, which ?? would not do.
    nameGrp.setNameLab(godsplane.getGoddessName() || (row.name ?? ""));
    nameGrp.setQuality(row.qua);
    power.update(godsplane.getAthenaCap(ATHENA));
    gradeNum.text = grade;
    // Skills follow one another by step from skillid, so + 1 is the first. The icon is that of
    // step 1 at every grade, and the flag tells whether she has reached grade 1.
    const skill = TemplateManager.getSkillTempById((row.skillid ?? 0) + 1);
    skillGroup.show(skill && IconManager.getSkillIconByIcon(skill.icon ?? 0), grade > 0);
    this.updateProgress(grade);
    this.updateTalents();
  }

  private updateProgress(grade: number): void {
    const { proBar, giveBtn, maxImg } = this.parts;
    const row = favourRow(ATHENA);
    // Without a row the highest grade counts as 0, so the stamp shows and no gift can be given.
    maxImg.visible = grade >= (row?.maxgrade ?? 0);
    giveBtn.visible = !maxImg.visible;
    if (maxImg.visible) {
      proBar.set({ maximum: 1, value: 1, labelFunction: () => Language.getString("public014") });
      return;
    }
    // The costs are totals from the start, so the bar takes off what the current grade has used.
    // If the totals were 100 for this grade and 250 for the next, 160 would show as 60 of 150.
    const low = calAthenaFaovrCost(grade, row);
    const high = calAthenaFaovrCost(grade + 1, row);
    // Clearing labelFunction matters: the words for the highest grade could otherwise remain on
    // the bar.
    proBar.set({ maximum: high - low, value: App.godsplane.getAthenaExp(ATHENA) - low, labelFunction: undefined });
  }

  private updateTalents(): void {
    for (const [index, talent] of TALENTS.entries()) {
      this.talentButtons[index]?.show(talentIcon(talent), talentStep(talent) > 0);
    }
  }

  private give(): void {
    const { giftList, giftGroup, favorBtn } = this.parts;
    const tid = giftList.selectedItem;
    // Leaves before the verdict while an earlier gift is still waited for.
    if (tid === undefined || this.guard.waiting) return;
    const favour = App.godsplane.athenaFavorInfo;
    actOn(
      giftVerdict(favour, ATHENA, tid, (goods) => App.goods.getCountByTId(goods)),
      () => {
        if (!this.guard.accept()) return;
        // Taken before the request goes out, as the mark against which landed measures a rise.
        const before = App.godsplane.getAthenaGrade(ATHENA);
        AthenaMsgProxy.giveGift(ATHENA, tid);
        // The list may have no element for the selected index. The gift is sent all the same, but
        // without the flight and what follows its landing.
        const cell = giftList.getElementAt(giftList.selectedIndex);
        const from = cell?.localToGlobal(cell.width / 2, cell.height / 2);
        const goal = favorBtn.localToGlobal(favorBtn.width / 2, favorBtn.height / 2);
        // The cell and the button have different parents, so both points go through global
        // coordinates into those of the gift layer.
        const place = (at: { x: number; y: number }) => giftGroup.globalToLocal(at.x, at.y);
        // Runs when the flight ends and reads the grade anew, so the success effect plays only if
        // the rise is known by then.
        const landed = () => {
          if (App.godsplane.getAthenaGrade(ATHENA) > before) SuccessTips.playEffect(SuccessTips.shengji);
          this.speak();
        };
        if (from) playGiveEffect(giftGroup, place(from), place(goal), landed);
      },
    );
  }

  private speak(): void {
    const { bubble, chatTxt } = this.parts;
    // Calls the imported helper, not this method. Without a row it passes 0.
    speak(favourRow(ATHENA)?.tid ?? 0, bubble, chatTxt);
  }

  /** Posts her to the chat. */
  private show(): void {
    // The record has the shape shared by items shown in the chat: mt and st say what it is, and
    // fields that mean nothing for her are 0.
    const { godsplane } = App;
    const shown = {
      mt: PlaneTrack.Favour,
      st: ATHENA,
      gr: godsplane.getAthenaGrade(ATHENA),
      cap: godsplane.getAthenaCap(),
      star: 0,
      jt: 0,
      sw: 0,
      p1: godsplane.getGoldClothesGrade(ATHENA),
      p2: godsplane.getStarSignSkillStep(),
      p3: 0,
      p4: 0,
    };
    confirmItemShow(shown, godsplane);
  }
}
