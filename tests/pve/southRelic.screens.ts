/*
 * Describes the south relic's screens to the sweep: the boss view with its popups and tabs, the
 * rank frame, and the sweep popup. The start skips time before it logs in, then hands over a
 * hundred coins. The boss view and the rank frame both come in through openRelic, while a tab
 * opens by its own SwitchHelps call with the tab's number as key.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { RelicGoods, RelicTab } from "@/pve/southRelic/protocol";

const DAY = 86_400_000;
const BEFORE_RELIC = 21 * DAY;

async function openRelic(game: Game): Promise<void> {
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openSouthRelic());
  await game.until("SouthRelicBossView");
  await game.advance(1000);
  // The second's advance lets the view settle first. The button is tapped only when it shows, so a
  // relic without it opens as well.
  if (await game.sees("callBtn")) await game.tap("callBtn");
}

const page = (tab: number, popups?: Record<string, string>) => ({
  open: (game: Game) => game.evaluate(({ SwitchHelps }, key) => SwitchHelps.openSouthRelic(key), tab),
  ...(popups && { popups }),
});

export default defineScreens({
  async start(game) {
    await game.skip(BEFORE_RELIC);
    await game.login("veteran");
    await receive(game, RelicGoods.coin, 100);
  },
  screens: {
    southRelic: {
      frame: UIConst.SOUTH_RELIC,
      open: openRelic,
      popups: { rewards: "preBtn[0]", damage: "damageBtn", help: "descBtn" },
      tabs: {
        shop: page(RelicTab.Shop),
        tasks: page(RelicTab.Tasks, { pass: "vipBtn" }),
        pack: page(RelicTab.Pack),
        pack2: page(RelicTab.Pack2),
        charge: page(RelicTab.Charge),
        guildTasks: page(RelicTab.GuildTasks),
      },
    },
    relicRanks: {
      frame: "WorldRankFrame",
      async open(game) {
        await openRelic(game);
        await game.tap("SouthRelicBossView > rankBtn[0]");
      },
    },
    /** What a sweep shows, and the offer of one. */
    relicSweep: {
      open: (game) =>
        game.evaluate(({ App }) => {
          const boss = App.southRelic.getAllBossData2()[0];
          if (!boss) return;
          // The best damage goes into the client's own state before the popup opens, so that the
          // number is there to draw. With no boss in the list, nothing is written and no popup
          // opens.
          App.southRelic.bossInfo.best[boss.owner] = 1_234_567;
          void App.ui.showPopup("SouthRelicMopupPop", boss);
        }),
    },
  },
});
