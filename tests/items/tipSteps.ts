import { give } from "@sandbox/server/core/goods/inventory";
import type { Game } from "@tests/driver/Game";
import { GoodsReason } from "@/core/goods/protocol";
import type { TipFlag } from "@/widgets/items/TipsManager";

export function openTip(game: Game, tid: number, flag: TipFlag = true): Promise<void> {
  return game.evaluate(({ showTipOf }, tip) => showTipOf(tip.tid, tip.flag), { tid, flag });
}

export async function receive(game: Game, tid: number, count = 1): Promise<void> {
  await game.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));
}

/** A side tip takes no taps while it slides in. */
export async function tapSideTip(game: Game, target: string): Promise<void> {
  await game.advance(400);
  await game.tap(target);
}
