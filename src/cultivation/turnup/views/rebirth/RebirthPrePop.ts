/*
 * Fills the preview popup from the player's shown rebirth grade: stage columns, god power, then
 * reward. Only the reward part is bound to an event here, so once a pack is taken the popup moves
 * on to the next, while the other parts stay as they were at opening. curGiftTemp carries the pack
 * that showRewardPart chose to the tap on the button.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { rebirthRow, shownRebirth } from "@/core/player/rebirth";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { TurnupPacks } from "../../protocol";
import { featuresOf, godPowerFrom, LAST_STAGE, stageOf, topGodPower } from "../../rules/rebirth";
import { stageIcon, turnupPicture } from "../../turnupArt";
import { rebirthPrePopSkin } from "./RebirthPrePop.skin";
import { ShenshiSkillPop } from "./ShenshiSkillPop";

const isTaken = ({ mastype, tid }: GiftPackTemp) => App.directBuy.getGoodPackageStatus(mastype, tid);

/** What the present stage has opened and the next will open, the god power, and the stage's reward. */
export class RebirthPrePop extends BasePopFrame<PartsOf<typeof rebirthPrePopSkin>> {
  /**
   * Undefined when the category holds no packs; a tap on the button then does nothing.
   */
  private curGiftTemp: GiftPackTemp | undefined;

  constructor() {
    super("RebirthPrePop", rebirthPrePopSkin);
  }

  private get curGrade(): number {
    return shownRebirth(App.player.revolveLifeInfo.grade);
  }

  protected override initEvent(): void {
    const { getBtn, vipBtn, curGodBtn, nextGodBtn, allGodBtn } = this.parts;
    // A function, so that the god power is read at the tap and not when the handlers are bound.
    const god = () => App.turnup.getCurShenShiGrade();
    const showGod = (grade: number, isOverview: boolean) =>
      App.ui.popup(UIConst.TURNUP, ShenshiSkillPop, null, grade, isOverview);
    this.onTap(getBtn, () => this.curGiftTemp && App.directBuy.buy(this.curGiftTemp.tid));
    this.onTap(vipBtn, () => SwitchHelps.openRecharge());
    this.onTap(curGodBtn, () => showGod(god(), false));
    this.onTap(nextGodBtn, () => showGod(god() + 1, false));
    this.onTap(allGodBtn, () => showGod(god(), true));
    this.addGevent(GEvent.GOODPACKAGE_UPDATE, this.showRewardPart);
  }

  protected override initData(): void {
    this.parts.vipRow.visible = isChargingOpen();
    this.showStepPart();
    this.showShenShiPart();
    this.showRewardPart();
    // Comes after the parts are filled, so the visibility of the button is settled when the guide
    // receives it.
    App.guide.execute(GuideView.RebirthPreviewPop, 1, this.parts.getBtn, this.parts.frameGroup.closeButton);
    reportClosing(this, GuideView.RebirthPreviewPop);
  }

  private showStepPart(): void {
    const { curIcon, curNameLab, curList, nextArrow, nextGroup, maxLab, nextIcon, nextNameLab, nextList } = this.parts;
    const row = rebirthRow(this.curGrade);
    if (!row) return;
    // Stage 0 has no stage icon and takes the mortal picture.
    const picture = (temp: UpgradeTemp) => (stageOf(temp) ? stageIcon(stageOf(temp)) : turnupPicture("mortal"));
    curIcon.source = picture(row);
    // Grade 0 is named by its row's own `desc`, any other by its stage wording.
    curNameLab.text = this.curGrade ? App.turnup.getZhuanDesc(this.curGrade) : (row.desc ?? "");
    // What the present stage has opened is no longer new. The mark is cleared on copies, so the
    // objects from featuresOf stay untouched.
    curList.items = featuresOf(row).map((feature) => ({ ...feature, isNew: false }));

    const next = App.turnup.getNextZhuanTemp(this.curGrade);
    // Both tests are needed: a player in the last stage sees maxLab even if a further row is
    // found, and so does one without a next row. This must come before the return below, which
    // skips only the filling of the column.
    nextGroup.visible = stageOf(row) < LAST_STAGE && next !== undefined;
    nextArrow.visible = nextGroup.visible;
    maxLab.visible = !nextGroup.visible;
    if (!next) return;
    nextIcon.source = picture(next);
    nextNameLab.text = App.turnup.getZhuanDesc(App.turnup.getNextZhuanGrade(this.curGrade) ?? 0);
    nextList.items = featuresOf(next);
  }

  private showShenShiPart(): void {
    const { godGroup, godLockLab, curGodBtn, nextGodBtn, maxGodLab } = this.parts;
    const grade = App.turnup.getCurShenShiGrade(this.curGrade);
    // The grade that godPowerFrom() gives already opens the group; below it the lock text takes
    // its place and names that grade.
    godGroup.visible = this.curGrade >= godPowerFrom();
    godLockLab.set({
      visible: !godGroup.visible,
      richText: Language.getString("turnup_god_locked", App.turnup.getZhuanDesc(godPowerFrom())),
    });
    curGodBtn.label = Language.getString("children45", grade);
    // If the top were 10, a player at 9 would get a button for 10, and one at 10 this label in its
    // place.
    maxGodLab.visible = grade >= topGodPower();
    nextGodBtn.set({ visible: !maxGodLab.visible, label: Language.getString("children45", grade + 1) });
  }

  /** The first pack that waits or is still locked, or else the last. */
  private showRewardPart(): void {
    const { rewardLab, rewards, getBtn, lockedLab, takenImg } = this.parts;
    const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(TurnupPacks.Stage);
    const isReached = ({ value1 = 0 }: GiftPackTemp) => value1 <= this.curGrade;
    // With packs for grades 1, 2 and 3 and a player at 2 who has taken the first, the second is
    // chosen; once that is taken, the third, still locked. With all taken the last one stays.
    // Packs are tried in the order of the category, so a locked pack listed early would hide a
    // waiting one behind it.
    const pack = packs.find((candidate) => !isReached(candidate) || !isTaken(candidate)) ?? packs.at(-1);
    this.curGiftTemp = pack;
    if (!pack) return;
    rewardLab.richText = Language.getString("turnup087", App.turnup.getZhuanDesc(pack.value1 ?? 0));
    rewards.goods = previewGoods(pack.preview);
    lockedLab.visible = !isReached(pack);
    takenImg.visible = isTaken(pack);
    // Left over when the pack is neither locked nor taken, so the button and its red dot appear
    // only for a reward that can be had now.
    getBtn.visible = !lockedLab.visible && !takenImg.visible;
    showRedPoint(getBtn, getBtn.visible);
  }
}
