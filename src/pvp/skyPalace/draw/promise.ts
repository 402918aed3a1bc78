/*
 * Reads the treasury's prizes from configuration: the guaranteed one with its draw count from a
 * comma-separated `pity` text, the full range from the odds pools.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { drawsLeft, parsePools } from "@/draw/shared/prizes";
import { PALACE_LUCK, PALACE_ODDS } from "./protocol";

function promise(): { id: number; draws: number; preview: string } {
  // A pity of "7,80,abc" gives id 7, 80 draws and the preview "abc"; without a template or pity it
  // gives 0, 0 and an empty text.
  const [id, draws, preview = ""] = TemplateManager.getLuckTemplete(PALACE_LUCK)?.pity?.split(",") ?? [];
  return { id: Number(id ?? 0), draws: Number(draws ?? 0), preview };
}

/** The prize that comes for certain after so many draws. */
export const grandPrize = (): GoodsAmount | undefined => previewGoods(promise().preview)[0];

/** All that can be drawn, the rarest first. */
export const palacePrizes = (): GoodsInfo[] =>
  parsePools(TemplateManager.getConfigText(PALACE_ODDS)).flatMap(({ preId }) => GoodsInfo.listOf(previewGoods(preId)));

/**
 * `total` is the configured count, while `left` is worked out from the lottery record for this
 * luck id.
 */
export function certainAfter(): { left: number; total: number } {
  const { id, draws } = promise();
  return { left: drawsLeft(App.lottery.skgmInfo[PALACE_LUCK], draws, [id]), total: draws };
}
