import { App } from "@/core/App";
import { asNumbers } from "@/core/config/configParsers";
import type { ForgeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { wearFault } from "@/core/goods/rules";

/** The parts of `IMMORTAL_FIRST_CLOCK` must get their first piece elsewhere. */
function nextGoldRecipe(part: number): ForgeTemp | undefined {
  const [worn] = App.goods.getGoodsListByBagAndType(BagType.WornGold, part);
  if (!worn && asNumbers(TemplateManager.getConfigText("IMMORTAL_FIRST_CLOCK")).includes(part)) return undefined;
  if (worn?.quality === GoodsQuality.QUALITY_8) return App.compose.getimmComposeByMat(worn.tid)[0];
  return TemplateManager.getComposeTempById(App.compose.getTidByGoldEquipSubType(part));
}

/** Whether the next piece of a part of the gold equipment can be made and worn. */
export function checkComposeImmByType(part: number): boolean {
  const recipe = nextGoldRecipe(part);
  if (!recipe || wearFault(TemplateManager.getGoodsTempsById(recipe.nmat), App.playerVo.grade)) return false;
  return App.goods.getCountByTId(recipe.mat2 ?? 0) >= (recipe.ct2 ?? 0);
}
