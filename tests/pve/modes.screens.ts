import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

const leave = (game: Game) => game.evaluate(({ App }) => App.scene.enterChapter());

async function fight(game: Game, mapId: number): Promise<void> {
  await game.evaluate(({ App }, id) => App.scene.enter(id), mapId);
  await game.advance(9000);
}

export default defineScreens({
  screens: {
    camps: { frame: UIConst.CAMPAIGN, tabs: { gold: "聚宝秘境", batch: "炼材秘境" } },
    bosses: { frame: UIConst.BOSS, popups: { rewards: "preBtn" } },
    fieldBoss: { open: (game) => fight(game, 31010), close: leave },
    contestedBoss: { open: (game) => fight(game, 31012), close: leave },
    expCamp: { open: (game) => fight(game, 31001), close: leave },
  },
});
