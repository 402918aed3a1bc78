import { App } from "@/core/App";
import { MapWyjBossObiter } from "../modes/boss/bossMaps";
import { BossSideView } from "../modes/hud/BossSideView";

const bosses = { name: "bossBtn", label: "pboss9", tap: () => void App.ui.showPopup("BossListFrame") };

/** The bosses of the palace, with a list to choose from. */
export class PalaceBossObiter extends MapWyjBossObiter {
  constructor() {
    super([
      (map) =>
        new BossSideView("PalaceBossListView", map, {
          titleKey: "palace_boss_tab",
          endSecond: () => App.campaign.nextPBOpenTime,
          buttons: [bosses],
        }),
    ]);
  }
}
