import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { give } from "@sandbox/server/core/goods/inventory";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { RelicGoods, RelicTab } from "@/pve/southRelic/protocol";

const DAY = 86_400_000;
const FIRST_DAY = 22;
const EVERY = 14;

async function openRelic(game: Game): Promise<void> {
  const isOn = await game.onServer((player) => ActivityRun.ofType(player, ActivityType.SouthShop).length > 0);
  if (!isOn) {
    const today = await game.onServer(({ world }) => world.openDay);
    await game.skip((today < FIRST_DAY ? FIRST_DAY - today : EVERY - ((today - FIRST_DAY) % EVERY)) * DAY);
    await game.onServer((player) => give(player, [{ tid: RelicGoods.coin, count: 100 }], GoodsReason.Quiet));
    await game.advance(1000);
  }
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openSouthRelic());
  await game.until("SouthRelicBossView");
  await game.advance(1000);
  if (await game.sees("callBtn")) await game.tap("callBtn");
}

const page = (tab: number, popups?: Record<string, string>) => ({
  open: (game: Game) => game.evaluate(({ SwitchHelps }, key) => SwitchHelps.openSouthRelic(key), tab),
  ...(popups && { popups }),
});

export default defineScreens({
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
          App.southRelic.bossInfo.best[boss.owner] = 1_234_567;
          void App.ui.showPopup("SouthRelicMopupPop", boss);
        }),
    },
  },
});
