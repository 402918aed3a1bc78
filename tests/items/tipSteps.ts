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

/** Waits for the show of something just activated, and closes it with a tap. */
export async function closeActivationShow(game: Game, name: string): Promise<void> {
  await game.until(`CardAndSkillActivityFarme > ${name}`);
  await game.until("closeTxt");
  await game.tap("closeTxt");
  await game.advance(1000);
}
