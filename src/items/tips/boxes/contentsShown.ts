import { App } from "@/core/App";
import { boxContents } from "@/core/goods/boxContents";
import type { GoodsAmount } from "@/core/goods/goodsList";

/** What a box holds for the player. */
export const contentsShown = (preview: string | number): GoodsAmount[] =>
  boxContents(preview, { level: App.playerVo.grade, rebirth: App.player.revolveLifeInfo.grade });
