/*
 * Times the script spent on opening a bag of 300 items and reports the median of 15 openings. The
 * player's goods are seeded at login, and the first opening goes untimed. Each round then closes
 * the bag, advances the game and times a new opening.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { UIConst } from "@/core/ui/UIConst";
import { defineBench } from "../tools/bench/defineBench";
import { median } from "./timing";
import { withGame } from "./withGame";

const ROUNDS = 15;

export default defineBench(() =>
  withGame(async (game) => {
    await game.login("ann", {
      seed(player) {
        updateProfile(player, { equipBagSize: 400 });
        // Three qualities of 10 pieces make 30 a part, so ten parts give the 300 awaited below.
        for (const part of GoodsSonTypeArray.EQUIP_TYPE_ARRAY) {
          for (const quality of [3, 4, 5]) player.runGmCommand(`give ${equipmentId(part, quality, 1)} 10`);
        }
      },
    });
    await game.openFrame(UIConst.BAG);
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await game.closeFrame(UIConst.BAG);
      await game.advance(500);
      times.push(await game.evaluate(({ timeBagOpening }) => timeBagOpening()));
      await game.until("装备容量 300/400");
    }
    return [{ name: "opening a bag of 300 items", value: median(times), unit: "ms of script", limit: 50 }];
  }),
);
