import type { Game } from "@tests/driver";
import { OPENING_MAP } from "@/guide/opening/script";

export function pointAtBag(game: Game): Promise<void> {
  return game.evaluate(({ App, find, NoviceArrowData }) => {
    const request = new NoviceArrowData(find("bagBtn"));
    request.txt = "打开背包，看看新得的装备";
    App.novice.show(request);
  });
}

export const isInOpening = (game: Game) => game.evaluate(({ App }, mapId) => App.scene.mapId === mapId, OPENING_MAP);
export const isOnTheRoad = (game: Game) => game.evaluate(({ App }) => App.scene.isCanSwitc(false));

/** The scene begins with a narration, whose skip button comes before its own. */
export async function skipOpening(game: Game): Promise<void> {
  await game.tap("skipBtn");
  await game.tap("skipOpeningBtn");
  await game.until(() => isOnTheRoad(game));
}
