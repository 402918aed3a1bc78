import type { Game } from "@tests/driver";

export function pointAtBag(game: Game): Promise<void> {
  return game.evaluate(({ App, find, NoviceArrowData }) => {
    const request = new NoviceArrowData(find("bagBtn"));
    request.txt = "打开背包，看看新得的装备";
    App.novice.show(request);
  });
}
