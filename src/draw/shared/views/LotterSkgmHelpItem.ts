import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { column, ItemRenderer, type PartsOf, row, skin, spacer } from "@/engine";
import { type Rewards, rewardStrip } from "@/widgets/items/RewardStrip";
import { heading, insetPanel, ONE_LINE, qualityColor, spacing, valueText } from "@/widgets/theme";
import type { DrawPool } from "../prizes";

/** A pool as a player may see it. */
export interface ListedPool extends DrawPool {
  /** Where not all of its goods can be won. */
  goods?: Rewards;
}

export interface PreviewRow extends ListedPool {
  /** The prefix of the text that names the pool, before its quality. */
  lang: string;
}

const ICON = 62;
const CHANCE_DIGITS = 2;

const helpItemSkin = skin("LotterSkgmHelpItem", () => {
  const nameTxt = heading();
  const probTxt = valueText(ONE_LINE);
  const goodsStrip = rewardStrip({ size: ICON, justify: "start" });
  const root = insetPanel(column({ gap: spacing.sm }, row(nameTxt, spacer(), probTxt), goodsStrip));
  return { root, parts: { nameTxt, probTxt, goodsStrip } };
});

/** One pool of prizes: its quality, its chance and its goods. */
export class LotterSkgmHelpItem extends ItemRenderer<PreviewRow, PartsOf<typeof helpItemSkin>> {
  constructor() {
    super(helpItemSkin);
  }

  protected override dataChanged({ qua, prob, preId, lang, goods = previewGoods(preId) }: PreviewRow): void {
    const { nameTxt, probTxt, goodsStrip } = this.parts;
    nameTxt.set({ text: Language.getString(`${lang}${qua}`), textColor: qualityColor(qua) });
    probTxt.text = Language.getString("lottery_chance", Number(prob.toFixed(CHANCE_DIGITS)));
    goodsStrip.goods = goods;
  }
}
