/*
 * Runs the strengthen page and the gem page with one class. The page index picks the master kind,
 * the sub-page, the cell type and the pictures. A selection in the ring or a forging event leads
 * to `updateView`, which passes the selected position to the centre cell and the sub-page, then
 * reads back the dots and the power. Button taps go to the sub-page, which sends the requests.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { forgingPicture } from "../forgingArt";
import { ANY_GEM, ForgingPage, MasterKind } from "../protocol";
import { forgingEvents } from "../redPoints";
import { ForgingGemView } from "./ForgingGemView";
import { ForgingItem } from "./ForgingItem";
import { ForgingStView } from "./ForgingStView";
import type { ForgingSubPage } from "./ForgingSubPage";
import { forgingViewSkin } from "./ForgingView.skin";
import { ForgingMasterFrame } from "./masterFrames";

type Page = typeof ForgingPage.Strengthen | typeof ForgingPage.Gems;

/** The ring of parts round the anvil, with the master and the power of one track above and its sub-page below. */
export class ForgingView extends BaseUI<PartsOf<typeof forgingViewSkin>> {
  private readonly curItem: ForgingItem;
  private readonly subPage: ForgingSubPage;
  private readonly kind: MasterKind;

  constructor(
    id = "ForgingView",
    private readonly selectIndex: Page = ForgingPage.Strengthen,
  ) {
    super(id, forgingViewSkin);
    const isGems = selectIndex === ForgingPage.Gems;
    this.kind = isGems ? MasterKind.Gems : MasterKind.Strengthen;
    // `parts` comes from the skin, so this has to follow `super`. From here on the view knows the
    // sub-page only as a ForgingSubPage and need not ask which one it is.
    this.subPage = this.parts.subPage.addChild(isGems ? new ForgingGemView().set(FILL) : new ForgingStView().set(FILL));
    // Part 1 is just a start; `updateView` moves the cell to the selected part.
    this.curItem = new ForgingItem(1, selectIndex, true).set({ name: "curItem", horizontalCenter: 0, top: 20 });
  }

  /**
   * Hands the one-key button to the guide as step 2, the step that NoviceNodeForging asks the
   * player to tap.
   */
  pageShown(): void {
    App.guide.execute(GuideView.Forging, 2, this.parts.btn_2);
  }

  protected override initView(): void {
    const { anvil, equip, btn, btn_1, btn_2, sourBtn } = this.parts;
    const [first, oneKey] = this.subPage.labels;
    btn.parts.picture.source = forgingPicture(`top_${this.selectIndex}`);
    btn_1.label = Language.getString(first);
    btn_2.label = Language.getString(oneKey);
    sourBtn.visible = this.selectIndex === ForgingPage.Gems;
    anvil.addChild(this.curItem);
    equip.initEquip((position) => new ForgingItem(position, this.selectIndex));
  }

  protected override initEvent(): void {
    const { equip, btn, btn_1, btn_2, sourBtn } = this.parts;
    this.addEnginEvent(equip, "change", this.updateView);
    this.onTap(btn, () => {
      App.sound.playEff(SoundIds.click_3);
      App.ui.popup(UIConst.FORGING, ForgingMasterFrame, null, this.kind);
    });
    this.onTap(sourBtn, () => OutputAlert.showSources(ANY_GEM));
    this.onTap(btn_1, () => this.subPage.__oneHandler());
    this.onTap(btn_2, () => {
      // The action goes first, and the guide moves to step 3 after it.
      this.subPage.__oneKeyHandler();
      App.guide.execute(GuideView.Forging, 3);
    });
    this.refreshOn(forgingEvents(), this.updateView);
    // After strengthening, the selection moves to the weakest part again: if part 2 rises from 4
    // to 5 and all others are at 5, part 1 is selected next. The gem page keeps the player's
    // choice.
    if (this.selectIndex === ForgingPage.Strengthen) this.addGevent(GEvent.FORGING_ST_UPDATE, this.selectDefaultItem);
  }

  protected override initData(): void {
    // Stands before the early return, so that a part is selected even with animations turned off.
    this.selectDefaultItem();
    if (!App.gamesetting.tweenPlay) return;
    // The master button swells and settles within 200 ms, ending at its normal size and fully
    // opaque.
    Tween.get(this.parts.btn)
      .set({ zoom: 0.8, alpha: 0.5 })
      .to({ zoom: 1, alpha: 0.83 }, 100)
      .to({ zoom: 1.1, alpha: 1 }, 50)
      .to({ zoom: 1 }, 50);
  }

  private selectDefaultItem(): void {
    this.parts.equip.select(this.subPage.defaultPart);
  }

  private updateView(): void {
    const { equip, nameIcon, btn_1, btn_2 } = this.parts;
    this.curItem.equipPart = equip.curequipPart;
    nameIcon.source = forgingPicture(equip.curequipPart);
    // Must come before `dots` is read: ForgingStView stores the position here and works out its
    // first dot from it. The other way round, the button would show the dot of the part selected
    // before.
    this.subPage.updateView(equip.curequipPart);
    const [first, oneKey] = this.subPage.dots;
    showRedPoint(btn_1, first);
    showRedPoint(btn_2, oneKey);
    this.updateMaster();
  }

  private updateMaster(): void {
    const { btn, fightView } = this.parts;
    const grade = App.forg.getMasterGrade(this.kind);
    btn.label = Language.getString("skill020", grade);
    // The grade passed on is the one just written on the button, so the dot tells whether the step
    // after it can be taken.
    showRedPoint(btn, RedPointUtils.updateRedHandler(this.selectIndex, this.kind, grade));
    fightView.update(this.subPage.power);
  }
}

/** The forging page fixed to gems. */
export class GemView extends ForgingView {
  /**
   * The index alone turns the page to gems, including the link to gem sources, which `initView`
   * hides on the strengthen page.
   */
  constructor() {
    super("GemView", ForgingPage.Gems);
  }
}
