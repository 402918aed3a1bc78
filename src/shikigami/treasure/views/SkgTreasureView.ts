/*
 * Shows the treasures of the selected slot and, for the one chosen in the card list, its figure,
 * stars, power and skill. The selection of cardList is the only record of the current treasure. A
 * change of slot builds the list anew and picks a card, while treasure events only renew the
 * items; both end in updateView, which reads the state afresh from App.shikigami and redraws each
 * section. The buttons open popups or lead to a star request, whose result comes back through the
 * events.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { cardChecks } from "@/advance/shared/redPoints";
import { firstOf, powerOf } from "@/advance/shared/rules/cardAttrs";
import { itemShowSlot } from "@/advance/shared/slots";
import { litText } from "@/advance/shared/suitText";
import { actOn } from "@/advance/shared/views/actOn";
import { confirmStar } from "@/advance/shared/views/cards/raiseStar";
import { showStarStock } from "@/advance/shared/views/cards/showStarStock";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import type { PartsOf } from "@/engine";
import { popInSides } from "@/widgets/effects/popInSides";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ClaimState } from "@/widgets/kit/claimState";
import { relist } from "@/widgets/rows/relist";
import { areSummonsOpen } from "../../frame/openSlots";
import { slotScenery } from "../../frame/shikigamiPictures";
import { SeekingPageView } from "../../frame/views/SeekingPageView";
import { LineUpTab } from "../../lineup/LineUpTab";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { listedTreasures, TREASURE_EVENTS, treasureChecks } from "../redPoints";
import { treasureSkillText } from "../treasureSkillText";
import { treasurePageSkin } from "./SkgTreasureView.skin";
import { SkgTZhuLingPopUI } from "./SkgTZhuLingPopUI";
import { SkgTreaStarAttrPop } from "./treasureAttrPops";

/** The treasures of a slot: their stars, what they can do, and the ways to infuse them and take them along. */
export class SkgTreasureView extends SeekingPageView<PartsOf<typeof treasurePageSkin>> {
  /**
   * The treasure and the stars drawn last, which celebrate compares with the current ones to
   * notice a gain.
   */
  private shown = { treasure: 0, star: 0 };

  constructor() {
    super("SkgTreasureView", treasurePageSkin);
  }

  private get _currTemp(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem;
  }

  /**
   * Is 0 while no treasure is selected.
   */
  private get _subType(): number {
    return this._currTemp?.sonType ?? 0;
  }

  protected override initEvent(): void {
    super.initEvent();
    const { cardList, upstarBtn, soulBtn, useBtn, attrBtn, showBtn, boxBtn } = this.parts;
    this.addEnginEvent(cardList, "change", this.updateView);
    // The row is read at the tap and not when the handler is bound, so the button acts on the card
    // selected by then.
    this.onTap(upstarBtn, () => this._currTemp && this.__upstarBtnHandler(this._currTemp));
    this.onTap(soulBtn, () => App.ui.popup(UIConst.SHIKIGAMI, SkgTZhuLingPopUI, null, this._subType));
    this.onTap(useBtn, () => {
      // Opens the line-up on its treasure tab, with the slot of this page already chosen.
      void App.ui.showPopupByName("SkgmBattlePop", [this.selectSubType, LineUpTab.Treasures], UIConst.SHIKIGAMI);
    });
    this.onTap(attrBtn, () => App.ui.popup(UIConst.SHIKIGAMI, SkgTreaStarAttrPop, null, this._subType));
    this.onTap(showBtn, this.__showHandler);
    this.onTap(boxBtn, this.__rewardHandler);
    // Events must not lead to slotChanged, which would move the selection to the first treasure
    // with something to do and scroll there while the player looks at another one.
    this.refreshOn(TREASURE_EVENTS, this.__updateHandler);
  }

  protected override initData(): void {
    super.initData();
    const { attrBtn, showBtn, boxBtn, soulBtn, useBtn, upstarBtn } = this.parts;
    // The star button stands below the stage but comes in together with the buttons on the right.
    popInSides([attrBtn, showBtn, boxBtn], [soulBtn, useBtn, upstarBtn]);
  }

  protected override hasRedPoint(slot: number): boolean {
    return treasureChecks.checkSkgTSelectTogRed(slot);
  }

  private listed(): UpgradeTemp[] {
    // A slot of grade 0 lists nothing, and updateView then shows the text for a closed slot.
    const isActive = App.shikigami.getGradeByType(this.selectSubType) > 0;
    return isActive ? listedTreasures(this.selectSubType) : [];
  }

  /** A hidden treasure comes to light with its items, which may drop while the page is open. */
  private __updateHandler(): void {
    relist(this.parts.cardList, this.listed());
    this.updateView();
  }

  protected override slotChanged(): void {
    const treasures = this.listed();
    const { cardList } = this.parts;
    // Picks the first treasure that passes the check, otherwise the first of all. Results of
    // false, false, true give index 2; without a match findIndex returns -1, which is raised to 0.
    // The check is passed without its object, so it must not rely on "this".
    cardList.set({ items: treasures, selectedIndex: Math.max(0, treasures.findIndex(treasureChecks.checkTreasure)) });
    cardList.scrollToIndex(cardList.selectedIndex);
    this.updateView();
  }

  protected override updateView(): void {
    const { bgImg, stage, skillGroup, upstarBtn, emptyTxt } = this.parts;
    const treasure = this._currTemp;
    bgImg.source = slotScenery(this.selectSubType);
    stage.visible = skillGroup.visible = upstarBtn.visible = treasure !== undefined;
    emptyTxt.visible = treasure === undefined;
    // The methods below need a row. Leaving here also keeps the last shown treasure, so an empty
    // slot in between does not count as a change.
    if (!treasure) return;
    const star = App.shikigami.getSkgTreasureStar(treasure.sonType);
    this.celebrate(treasure.sonType, star);
    this.updateInfoView(treasure, star);
    this.updateStarButton(treasure, star);
    this.updateGodForce(treasure, star);
    this.updateSkillView(treasure, star);
  }

  private __upstarBtnHandler(treasure: UpgradeTemp): void {
    const { shikigami } = App;
    const { sonType } = treasure;
    // Sending is only handed on as a callback, so nothing goes out from this method itself. The
    // star count for confirmStar is read when the inner function runs, after the verdict.
    const send = () => ShikigamiMsgProxy.sendTreasureStar(sonType);
    actOn(shikigami.treasureStarVerdict(sonType, countHeld), () =>
      confirmStar(treasure, shikigami.getSkgTreasureStar(sonType), send),
    );
  }

  private celebrate(treasure: number, star: number): void {
    const before = this.shown;
    // Stored before the comparison can leave the method, so that every gain is played once: the
    // next redraw finds the same star count and stays quiet.
    this.shown = { treasure, star };
    // Going from treasure 7 with 2 stars to treasure 7 with 3 plays the effect. Going to treasure
    // 8 with 3 stars does not, as that is only another card. From 0 to 1 star the activation
    // effect is played instead of the one for a raise.
    if (treasure !== before.treasure || star <= before.star) return;
    SuccessTips.playEffect(star === 1 ? SuccessTips.jihuo : SuccessTips.shengxing);
  }

  private updateInfoView(treasure: UpgradeTemp, star: number): void {
    const { namePlate, figure, capUp, soulBtn, useBtn, attrBtn, showBtn, boxBtn } = this.parts;
    const { sonType } = treasure;
    namePlate.show(treasure);
    figure.showCard(treasure);
    capUp.card = treasure;
    // Infusion and the list of attributes are offered from the first star on.
    soulBtn.visible = attrBtn.visible = star > 0;
    const hasBox = cardChecks.checkActiveGiftRP(treasure);
    // The box is visible only while there is something to claim, so its unreached state is set
    // just when it is hidden.
    boxBtn.set({ visible: hasBox, state: hasBox ? ClaimState.Claimable : ClaimState.Unreached });
    showBtn.visible = star > 0 && itemShowSlot.get() !== undefined;
    useBtn.visible = star > 0 && areSummonsOpen();
    soulBtn.label = Language.getString("public028", App.shikigami.getSkgZhuLingGrade(sonType));
    // This dot concerns the selected treasure, the next one the whole slot, so the latter stays
    // the same from card to card.
    showRedPoint(soulBtn, treasureChecks.checkSkgTZhuLingRed(sonType));
    showRedPoint(useBtn, treasureChecks.checkSkgTFightRed(this.selectSubType));
  }

  private updateStarButton(treasure: UpgradeTemp, star: number): void {
    const { upstarBtn } = this.parts;
    showStarStock(upstarBtn, treasure, star);
    showRedPoint(upstarBtn, treasureChecks.checkSkgTCardRed(treasure.sonType));
  }

  /** A treasure that is still to be had shows what its first star is worth. */
  private updateGodForce({ sonType, attrid }: UpgradeTemp, star: number): void {
    const { godForce, power } = this.parts;
    // Asks for star 1 when there is none yet: 0 becomes 1, 3 stays 3. Without attributes the value
    // is undefined.
    godForce.value = App.shikigami.treasureAttrs(sonType, Math.max(1, star))?.god_force;
    // A treasure with stars shows its total power. One without has none of its own to show, so the
    // power is worked out from the first attributes in its row.
    power.update(star > 0 ? App.shikigami.getTreasureTotalCap(sonType) : powerOf(firstOf(attrid)));
  }

  private updateSkillView(treasure: UpgradeTemp, star: number): void {
    const { skillIcon, skillNameLab, levelLab, skillLab } = this.parts;
    const skill = TemplateManager.getSkillTempById(treasure.skillid ?? 0);
    if (!skill) return;
    skillIcon.set({
      source: IconManager.getSkillIconByIcon(skill.icon ?? 0),
      filters: star > 0 ? [] : [UIFilter.getDarkFilter()],
    });
    skillNameLab.text = skill.name;
    // The level is 0 or 1 and tells only whether the skill is active: 0 stars give 0, and 1 or 4
    // stars both give 1.
    levelLab.text = Language.getString("public105", Math.min(1, star));
    skillLab.richText = litText(treasureSkillText(treasure), star > 0);
  }

  private __rewardHandler(): void {
    void App.ui.showPopup("ActivityRewardView", SkgmType.Treasure, this._subType, this._currTemp?.qua ?? 0);
  }

  private __showHandler(): void {
    const { tool, shikigami } = App;
    // Read at the tap, so that the shown stars are the current ones even if the page has not been
    // redrawn.
    const star = shikigami.getSkgTreasureStar(this._subType);
    confirmItemShow({
      mt: SkgmType.Treasure,
      st: this._subType,
      cap: shikigami.getTreasureTotalCap(this._subType),
      star,
      gr: star,
      jt: 0,
      sw: 0,
      p1: tool.getTotalCapByMasType(SkgmType.Treasure),
      p2: tool.getActiveNumByMasType(SkgmType.Treasure),
      p3: 0,
      p4: 0,
    });
  }
}
