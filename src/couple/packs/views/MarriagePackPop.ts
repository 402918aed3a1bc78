/*
 * Sells the wedding packs one at a time, with a row of picture tabs to turn between them. The
 * constructor takes the offers and the starting pack from `MarriageManager`, and from then on
 * `index` is the truth about which pack is shown. A tab change is turned into a step for `turn`,
 * and `updateView` sets the tab to match `index` after other changes.
 */
import { CENTER, type List, list } from "@/engine";
import { PackPop } from "@/shop/showcase/PackPop";
import { PictureTab } from "@/shop/showcase/PictureTab";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { spacing } from "@/widgets/theme";
import { MarriageManager } from "../MarriageManager";

/** One of the packs to turn to. It never has a dot, as a pack costs money. */
class MarraigeBtn extends PictureTab {
  private readonly motes = new LoopingEffect().set(CENTER);

  protected override initView(): void {
    this.addChild(this.motes);
  }

  protected override selectedChanged(): void {
    this.motes.fineKey = this.selected ? EffectData.ty_lizi : undefined;
  }

  /**
   * The number counts from 0 among all packs and the pictures from 1, so place 0 takes
   * `mar_sel_1`.
   */
  protected override pictureOf(pack: number): string {
    return `marriage_json.mar_sel_${pack + 1}_png`;
  }

  protected override isRed(): boolean {
    return false;
  }
}

/** Sells the packs that hold betrothal tokens. */
export class MarriagePackPop extends PackPop {
  private readonly packList: List<number, MarraigeBtn>;

  constructor() {
    // Kept in a local constant first, because `this` cannot be used until `super` has been called,
    // and `super` needs the list.
    const packList = list({ renderer: MarraigeBtn, horizontal: true, gap: spacing.sm, alignSelf: "center" });
    super("MarriagePackPop", { titleKey: "cp_packs", backdrop: "offer_marriage_jpg", head: packList, named: true });
    this.packList = packList;
    const marriage = MarriageManager.instance;
    this.offers = marriage.packs;
    this.index = marriage.getTogIndex();
    // Places among all packs, not among the offers: if the first pack is not listed, the first tab
    // still shows `mar_sel_2`.
    packList.items = this.offers.map((pack) => marriage.placeOf(pack));
  }

  protected override initEvent(): void {
    super.initEvent();
    this.packList.on("change", () => {
      // `turn` takes a distance: from index 0 to tab 2 it gets 2, and back again -2.
      this.turn(this.packList.selectedIndex - this.index);
      // Reads the index back, so the marked tab agrees with the pack that `turn` ended on.
      this.packList.selectedIndex = this.index;
    });
  }

  protected override updateView(): void {
    super.updateView();
    this.packList.selectedIndex = this.index;
  }
}
