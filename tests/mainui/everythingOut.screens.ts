import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { PhantomAccount } from "@sandbox/server/advance/phantom/PhantomAccount";
import { defineScreens, type Screen } from "../driver/sweep/defineScreens";

const faults: Screen["faults"] = (game) => game.evaluate(({ barCollisions }) => barCollisions());

/** One companion of shadow and one of light, who come at a call. */
const SUMMONED = [5, 6];

export default defineScreens({
  start: (game) =>
    game.login("veteran", {
      hangup: true,
      seed(player) {
        for (const card of SUMMONED) player.runGmCommand(`shikigami ${card}`);
        new PhantomAccount(player).store("main", { grd_1: 1 });
      },
    }),
  screens: {
    mainScreen: {},
    everythingOut: {
      async prepare(game) {
        await game.evaluate(({ bringAllOut }) => bringAllOut());
        for (const kind of [7, 8, 9]) await game.gm(`give ${SampleGoods.curio(kind)} 1`);
        await game.advance(500);
      },
      faults,
    },
    /** The same on a mini-game host, whose menu button moves the bars down. */
    underMenuButton: {
      async prepare(game) {
        await game.evaluate(({ App }) => App.layer.updateOffY(40));
        await game.advance(500);
      },
      faults,
    },
  },
});
