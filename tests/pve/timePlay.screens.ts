/*
 * Lists the screens of the space-time door and its worlds for the sweep. No start is given here,
 * and the boss frame appears twice, once for each of its two tabs and with a different world.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { TimeBossTab } from "@/pve/timePlay/protocol";

/**
 * Takes the tab and the world now and returns a function that opens the frame later, when the
 * sweep passes in its game.
 */
const openBoss = (tab: number, world: number) => (game: Game) => game.openFrame(UIConst.TIME_BOSS, tab, world);

export default defineScreens({
  screens: {
    door: { frame: "SpacetimeDoorFrame" },
    roadTab: { frame: UIConst.FAIRY_ROAD, open: (game) => game.openFrame(UIConst.FAIRY_ROAD, RoadTab.TimeDoor) },
    worlds: {
      frame: UIConst.TIME_PLAY_MAIN,
      popups: { companions: "helpBtn", output: "offBtn" },
      tabs: { second: "worldBtn2", third: "worldBtn3" },
    },
    camp: {
      frame: UIConst.TIME_PLAY,
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openTimePlayCampByType(1)),
    },
    hits: { frame: UIConst.TIME_BOSS, open: openBoss(TimeBossTab.Hits, 2), popups: { help: "helpBtn" } },
    fight: { frame: UIConst.TIME_BOSS, open: openBoss(TimeBossTab.Fight, 3) },
  },
});
