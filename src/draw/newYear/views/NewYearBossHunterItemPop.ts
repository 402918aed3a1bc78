/*
 * Shows one kill reward in a popup: the kills it needs against those made, its goods, and either a
 * hint or a claimed stamp. The gift is handed in through preData and drawn by initData, which
 * reads the kills and the claim from App.newyear.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, hint, stamp } from "@/widgets/theme";
import { needOf } from "../rules";

const popSkin = skin("NewYearBossHunterItemPop", () => {
  const progressTxt = bodyText({ textAlign: "center" });
  const rewards = rewardStrip();
  const descTxt = hint("98", { textAlign: "center" });
  const getImg = stamp("claim_taken", "jade", { alignSelf: "center" });
  const frameGroup = popGroup("107", { width: 460 }, progressTxt, rewards, descTxt, getImg);
  return { root: frameGroup, parts: { frameGroup, progressTxt, rewards, descTxt, getImg } };
});

/** What so many beaten bosses earn. */
export class NewYearBossHunterItemPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private gift: GiftPackTemp | undefined;

  constructor() {
    super("NewYearBossHunterItemPop", popSkin);
  }

  /**
   * Has to run before initData, which draws nothing while there is no gift.
   */
  override preData(gift: GiftPackTemp): void {
    this.gift = gift;
  }

  protected override initData(): void {
    const { gift } = this;
    if (!gift) return;
    const { progressTxt, rewards, descTxt, getImg } = this.parts;
    const [need, kills] = [needOf(gift), App.newyear.getHunterCount()];
    // Here p1 serves as the reward's place, counted from 1. Without it the place is 0, which
    // matches no row.
    const isClaimed = App.newyear.getHunterStatus(gift.p1 ?? 0);
    // With 8 needed, 5 kills give the second colour and 8 give the first.
    const color = kills >= need ? Color.s4eff28 : Color.sff2d2d;
    progressTxt.richText = Language.getString("newyear101", need, color, kills, need);
    rewards.goods = previewGoods(gift.preview);
    // The hint and the stamp exclude each other. A reward that is reached but not claimed still
    // shows the hint.
    descTxt.visible = !isClaimed;
    getImg.visible = isClaimed;
  }
}
