/*
 * Presents a skin with its new star and the bonuses that belong to it, and plays a success effect.
 * The row and the star are handed to `preData`, which must run before `initData` draws them. The
 * window does not follow later changes of the band's data.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, row, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { heading, spacing, starRow } from "@/widgets/theme";
import { EudemonPreviewItem } from "./EudemonPreviewItem";

const starPopSkin = skin("EudemonSkinStarPop", () => {
  const figure = cardFigure({ alignSelf: "center" });
  const nameTxt = heading();
  const stars = starRow({ maximum: 5 });
  const attrs = list({ renderer: EudemonPreviewItem, gap: 4 });
  const title = row({ gap: spacing.md, justify: "center" }, nameTxt, stars);
  const frameGroup = popGroup("band_skin_raised", figure, title, attrs);
  return { root: frameGroup, parts: { frameGroup, figure, nameTxt, stars, attrs } };
});

/** Shows a skin of the beast that has just gained a star, and what it gives from now on. */
export class EudemonSkinStarPop extends BasePopFrame<PartsOf<typeof starPopSkin>> {
  /**
   * Undefined until `preData` has run; `initData` then draws nothing and plays no effect.
   */
  private raised: [row: UpgradeTemp, star: number] | undefined;

  constructor() {
    super("EudemonSkinStarPop", starPopSkin);
  }

  /**
   * The star is kept as it was handed over, so the window shows the star that caused it.
   */
  override preData(raised: UpgradeTemp, star: number): void {
    this.raised = [raised, star];
  }

  protected override initData(): void {
    if (!this.raised) return;
    const { figure, nameTxt, stars, attrs } = this.parts;
    const [raised, star] = this.raised;
    figure.show({ look: { part: "b" } }, raised);
    nameTxt.text = raised.name ?? "";
    stars.value = star;
    // The bonuses are asked for with the kept star, so they match the stars drawn above them.
    attrs.items = App.bt.getEudemonAttrDataList(raised.sonType, star);
    SuccessTips.playEffect(SuccessTips.shengxing);
  }
}
