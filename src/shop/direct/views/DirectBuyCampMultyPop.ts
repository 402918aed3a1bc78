/*
 * Sells camp pets in a popup with a row of tabs, one for each pack on offer. `preData` turns camp
 * types into packs and packs into tabs, so both lists share their order and one index serves both.
 * A tap on a tab turns the pages, and each redraw sets the tab to the page shown. For each pack
 * the popup picks the title picture and, if the player's grade is too low, puts a note where the
 * button would be.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { image, type List, list } from "@/engine";
import type { OfferTexts } from "@/shop/showcase/OfferPop";
import { PackPop } from "@/shop/showcase/PackPop";
import { PictureTab } from "@/shop/showcase/PictureTab";
import { spacing } from "@/widgets/theme";
import { directBuyRed } from "../campPets";
import { campButton, campPicture, campTypeOf } from "../campTypes";

/** Leaves room for what the pet raises, below its paws. */
const PETS_RISE = 16;

class CampTab extends PictureTab {
  protected override pictureOf(campType: number): string {
    return campButton(campType);
  }

  protected override isRed(campType: number): boolean {
    return directBuyRed(campType);
  }
}

/** Sells the pets that raise the yield of the camps. */
export class DirectBuyCampMultyPop extends PackPop {
  private readonly typeImg = image({ horizontalCenter: 0, top: 10, scaleX: 0.8, scaleY: 0.8 });
  private readonly btnList: List<number, CampTab>;

  constructor() {
    // Built in a local variable because the base constructor needs it as the head, and `this`
    // cannot be used before `super` returns.
    const btnList = list({ renderer: CampTab, horizontal: true, gap: spacing.sm, alignSelf: "center" });
    super("DirectBuyCampMultyPop", { titleKey: "directbuy_camp", backdrop: "offer_camp_jpg", head: btnList });
    this.btnList = btnList;
  }

  /** @param types The camp types to turn between. */
  override preData(types: readonly number[]): void {
    // A camp type without a pack drops out here, so the tabs have to come from the packs and not
    // from `types`: otherwise their indexes would drift apart.
    this.offers = types.flatMap((type) => App.directBuy.getCampDBTemp(type) ?? []);
    this.btnList.items = this.offers.map(campTypeOf);
    // A lone pack leaves nothing to turn to.
    this.btnList.visible = this.offers.length > 1;
  }

  protected override initView(): void {
    const { stages, stageGroup } = this.parts;
    stages.y = -PETS_RISE;
    stageGroup.addChild(this.typeImg);
  }

  protected override initEvent(): void {
    super.initEvent();
    // The note depends on the player's grade, so a change of it has to redraw the page.
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.updateView);
    this.btnList.on("change", () => {
      // `turn` takes a distance, not a target: from page 0, a tap on the third tab turns by 2. The
      // index is then read back, so the row shows the page that was really reached.
      this.turn(this.btnList.selectedIndex - this.index);
      this.btnList.selectedIndex = this.index;
    });
  }

  protected override updateView(): void {
    super.updateView();
    this.btnList.selectedIndex = this.index;
  }

  protected override describe(pack: GiftPackTemp): OfferTexts {
    const campType = campTypeOf(pack);
    this.typeImg.source = campPicture(campType);
    // The base texts stay as they are, apart from the limit, which holds the grade note or is
    // empty.
    return { ...super.describe(pack), limit: gradeNote(pack, campType) };
  }

  /** The note stands in place of a button that could do nothing. */
  protected override showAction(pack: GiftPackTemp): void {
    this.action.show(pack, App.directBuy.callsBuyer(pack));
    // Comes after `show`, so that hiding the button has the last word.
    if (gradeNote(pack, campTypeOf(pack))) this.parts.buyBtn.visible = false;
  }
}

/** What a player of too low a grade is told. */
function gradeNote(pack: GiftPackTemp, campType: number): string {
  // With grade 5 needed and grade 3 held, camp type 2 gives the text `challenge60_2` with the
  // names of 5, 3 and 5. An empty result means no note, which is the case when the pack can be
  // shown or the grade suffices; a pack without `value1` needs grade 0.
  const { value1: needed = 0 } = pack;
  const { svipGrade } = App.vip;
  if (isGPackCanShowByTemp(pack, false) || needed <= svipGrade) return "";
  const [grade, own] = [StringUtil.getVipStr(needed), StringUtil.getVipStr(svipGrade)];
  return Language.getString(`challenge60_${campType}`, grade, own, grade);
}
