import type { Game } from "@tests/driver";
import type { GuideEntry } from "@/core/guide/GuideEntry";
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

export const hasGuide = (game: Game) => game.evaluate(({ App }) => App.guide.hasGuide);
export const hasArrow = (game: Game) => game.evaluate(({ App }) => App.novice.stage !== null);

/** Long enough for the arrow to take taps, and for a screen's entrance to end. */
const LOOK_MS = 600;

/**
 * Touches the spot that the arrow marks, which must belong to its control and not lie under the arrow's words. Does
 * nothing if the arrow goes first.
 */
export async function tapArrow(game: Game): Promise<void> {
  await game.advance(LOOK_MS);
  const mark = await game.evaluate(({ App, Container, findAll, stage }) => {
    const { target, stage: shownOn } = App.novice;
    if (!target || !shownOn) return undefined;
    const { x, y } = App.novice.localToGlobal(0, 0);
    const hit = stage.touchTargetAt(x, y);
    const isOnTarget = hit === target || (target instanceof Container && target.contains(hit));
    if (!isOnTarget) throw new Error(`The arrow for "${target.name}" marks "${hit.name}" at ${x}, ${y}`);
    const words = findAll("ArrowTip > plate")[0]?.getStageBounds();
    if (words?.contains(x, y)) throw new Error(`The arrow for "${target.name}" covers it with words`);
    return { x, y };
  });
  if (mark) await game.tap(mark);
}

export async function startGuide(game: Game, entry: GuideEntry): Promise<void> {
  await game.evaluate(({ App }, entry) => App.guide.do(entry), entry);
}
