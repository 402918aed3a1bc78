import type { Game } from "@tests/driver/Game";
import type { TipFlag } from "@/widgets/items/TipsManager";

export function openTip(game: Game, tid: number, flag: TipFlag = true): Promise<void> {
  return game.evaluate(({ showTipOf }, tip) => showTipOf(tip.tid, tip.flag), { tid, flag });
}

/** A side tip takes no taps while it slides in. */
export async function tapSideTip(game: Game, target: string): Promise<void> {
  await game.advance(1100);
  await game.tap(target);
}
