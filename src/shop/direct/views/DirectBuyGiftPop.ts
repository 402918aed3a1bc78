/*
 * Pages through activity gifts and changes the dancing figure with each redraw. Offers with an
 * empty `p4` are left out.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group } from "@/engine";
import { ActivityPop } from "@/shop/showcase/ActivityPop";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

/** Pages through the gifts that time-limited activities sell, each in a dance of its own. */
export class DirectBuyGiftPop extends ActivityPop {
  private readonly bones = new BonesDisplay();

  constructor() {
    super("DirectBuyGiftPop", { titleKey: "directbuy_gift", backdrop: "offer_gift_jpg" });
  }

  protected override initView(): void {
    this.offers = App.funny.getDirectBuyGiftFunny().filter(({ p4 }) => p4 !== "");
    this.openOnNews();
    // The empty group puts the figure's origin at the centre, and index 1 sets it just after the
    // first child. It takes no touches.
    this.parts.stageGroup.addChildAt(group({ ...CENTER, width: 0, height: 0, touchChildren: false }, this.bones), 1);
  }

  protected override updateView(): void {
    super.updateView();
    // The figure is the second piece of `p4`: "a|b" gives "b". Without one, the default figure
    // dances.
    const [, figure] = this.offer?.p4.split("|") ?? [];
    this.bones.source = IconManager.getBonesFigure(figure || BonesData.DIRECTBUY_BONESRC);
  }
}
