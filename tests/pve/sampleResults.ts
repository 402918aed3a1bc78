/*
 * Supplies one complete result, a win with seven kinds of goods, and shows it in whichever frame a
 * test names. A test passes only the fields that differ; the rest comes from the sample.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import type { Game } from "@tests/driver/Game";
import { Currency } from "@/core/goods/currencies";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import type { MapResult } from "@/world/map/protocol";

const GOODS = [Currency.gold, Currency.point, SampleGoods.treasureChest, ...[4, 5, 6, 7].map(SampleGoods.curio)];

const SAMPLE: MapResult = {
  stype: 1,
  r: 1,
  chapter: 12,
  awards: GOODS.map((tid) => ({ tid, count: 20 })),
  damage: 128_400,
  nhp: 1,
  mhp: 3,
  oppo_name: "云中客",
  no1_player: { name: "云中客", sex: 1 },
};

/** Shows a result frame and waits for the end of its show. */
export async function showResult(game: Game, frame: PopupId, changes: Partial<MapResult> = {}): Promise<void> {
  // The merge is shallow, so a given field replaces the sample's whole. With r 2 and empty awards
  // nothing is left of the seven goods, while chapter stays 12.
  const result = { ...SAMPLE, ...changes };
  await game.evaluate(({ App }, arg) => void App.ui.showPopupByName(arg.frame, [arg.result]), { frame, result });
  await game.until(`${frame} > closeBtn`);
}
