/*
 * Fills the icon, name and plate from a goods template, then plays the skin's entrance over a
 * burst of light. Subclasses put the banner on a layer, choose the light's action and decide in
 * `onEnd` what follows; `present` itself leaves the banner where it is.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { BonesData } from "../bones/BonesData";
import { BonesDisplay } from "../bones/BonesDisplay";
import { dropBannerSkin } from "./DropBanner.skin";

const LONGEST_MS = 3130;
const NAME_PLATE = "map_json.map_info_bg1_png";

/** What the banners of dropped goods share: the item with its name, in a burst of light. */
export abstract class DropBanner extends BaseUI<PartsOf<typeof dropBannerSkin>> {
  constructor(id: string) {
    super(id, dropBannerSkin);
  }

  /** Calls back once, when the animation has ended or has taken too long. */
  protected present(goodsId: number, action: string, onEnd: () => void): void {
    const { goodsIcon, msgImg, msgTxt, show_mc } = this.parts;
    // An unknown id gives an empty name and no plate or icon, yet the light still plays and
    // `onEnd` still comes.
    const template = TemplateManager.getGoodsTempsById(goodsId);
    msgTxt.text = template?.name ?? "";
    msgTxt.textColor = GoodsQuality.getColorByQuality(template?.qua ?? 0);
    msgImg.source = template && NAME_PLATE;
    goodsIcon.source = template ? IconManager.getGoodsIconSrc(goodsId) : "";
    show_mc.play();

    const light = new BonesDisplay(IconManager.getBonesByName(BonesData.DROP_EFF)).set({ x: 23, y: 247 });
    // Runs for whichever comes first, the light's completion or the timer, and puts an end to the
    // other.
    const end = () => {
      cancelTimer();
      light.dispose();
      onEnd();
    };
    // `end` uses this constant, so it must be assigned before the light can complete.
    const cancelTimer = ClockManager.setTimeout(end, this, LONGEST_MS);
    light.on("complete", end);
    this.addChildAt(light, 0).play(action, 1);
  }
}
