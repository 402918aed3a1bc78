/*
 * Plays through the space-time door, from its tasks to the worlds behind it. The first journey
 * claims the tasks and opens the door, and the second runs its steps in order within one login.
 * Those steps lean on each other: the wounds from the taps are the measure for the fight, and the
 * sweeps begin in the view where the fight ended. Taps go through the client, while checks read
 * the screen, the client's state or the server's.
 */
import { DOOR_CHAPTER } from "@sandbox/content/pve/timePlay";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { timeCampsOf } from "@sandbox/server/pve/timePlay/camps";
import { expect, type Game, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { floorsOf } from "@/pve/outputCamps/rules";
import { TIME_TICKET, TIME_WORLDS, TimeBossTab } from "@/pve/timePlay/protocol";
import { PassTask } from "@/shop/passes/rules";
import { held } from "../support/steps";
import { closeRewards } from "./worldSteps";

/**
 * Reads the boss of world 1 as the client knows it. It yields nothing usable when the campaign has
 * no such camp, hence the optional chaining wherever it is called.
 */
const bossOf = (game: Game) =>
  game.evaluate(({ App }) => {
    const camp = App.campaign.getTimeBossByType(1);
    return camp && App.timeplay.bossOf(camp);
  });
const cleared = (game: Game) => game.onServer((player) => timeCampsOf(player).getFinishCampNum(1));

journey("whoever finishes its tasks opens the space-time door", async ({ game }) => {
  await game.login("ann", {
    seed(player) {
      updateProfile(player, { chapter: DOOR_CHAPTER + 3 });
      // The counts are entered in the seed, so the tasks can be claimed straight after the login
      // without a single fight.
      countTask(player, TaskCondition.KillMonsters, 200);
      countTask(player, PassTask.Boss, 3);
    },
  });
  await game.openFrame("SpacetimeDoorFrame");
  for (let task = 0; task < taskRows(TaskType.TimeDoor).length; task++) {
    // Each pass taps the first row again. This relies on a claimed row making way for one still to
    // be claimed, and on the reward box being closed before the next tap.
    await game.tap("ClaimRow[0] > claimBtn");
    await closeRewards(game);
  }
  await game.tap("SpacetimeDoorTaskView > openBtn");
  await game.until("SpacetimeDoorView");
  // The reload drops the client's state, so the way into the world afterwards shows that the
  // server has kept the door open.
  await game.reload();
  await game.openFrame("SpacetimeDoorFrame");
  await game.tap("world1 > btnRect");
  await game.until("TimePlayView");
});

journey(
  "a world behind the space-time door has camps, a boss to strike and to fight, and helpers",
  async ({ game }) => {
    await game.login("veteran");
    await game.openFrame("SpacetimeDoorFrame");
    await game.tap("world1 > btnRect");
    await game.until("TimePlayView");

    await journey.step("a floor of the first camp is fought, and leads back to the camp", async () => {
      await game.evaluate(({ SwitchHelps }) => SwitchHelps.openTimePlayCampByType(1));
      await game.tap("CampFloorView > goBtn");
      await game.until("FloorWinFrame > closeBtn", 120_000);
      await game.tap("FloorWinFrame > closeBtn");
      await game.advance(1000);
      await game.tap("退出");
      await game.tap("确定");
      await game.until("CampFloorView", 10_000);
      expect(await game.textOf("CampFloorView > proLab")).toBe("1/10");
      // The server counts finished camps, not floors: with one floor of ten fought the screen says
      // 1/10 and this count is still 0.
      expect(await cleared(game)).toBe(0);
    });

    await journey.step("taps wound the boss, one ticket each, and a fight goes on from there", async () => {
      await game.openFrame(UIConst.TIME_BOSS, TimeBossTab.Hits, 1);
      const tickets = await held(game, TIME_TICKET);
      await game.tap("NewTimeBossView > bossGroup");
      await game.advance(1500);
      expect(await held(game, TIME_TICKET)).toBe(tickets - 1);
      const wounded = await bossOf(game);
      // Without a boss the left side is undefined and the matcher fails, so the fallback to 0
      // can't let a missing boss pass.
      expect(wounded?.hp).toBeLessThan(wounded?.mhp ?? 0);

      await game.tap("fightBtn");
      await game.tap("MoonTimeTravelView > challengeBtn");
      await game.until("CpTrialWinFrame > closeBtn", 120_000);
      await game.tap("CpTrialWinFrame > closeBtn");
      await game.until("MoonTimeTravelView", 10_000);
      const fought = await bossOf(game);
      expect(fought?.hp).toBeLessThan(wounded?.hp ?? 0);
      expect(fought?.best).toBeGreaterThan(0);
    });

    await journey.step("sweeps fell it, and its reward waits after a reload", async () => {
      // The loop ends as soon as the boss has no life left, or is gone. The limit of 12 sweeps
      // keeps a boss that loses nothing from holding the test forever.
      for (let sweeps = 0; sweeps < 12 && (await bossOf(game))?.hp; sweeps++) {
        await game.tap("MoonTimeTravelView > sweepBtn");
        await game.until("CpTrialWinFrame > closeBtn");
        await game.tap("CpTrialWinFrame > closeBtn");
        await game.advance(1000);
      }
      await game.reload();
      await game.openFrame(UIConst.TIME_BOSS, TimeBossTab.Fight, 1);
      await game.tap("MoonTimeTravelView > claimBtn");
      await closeRewards(game);
      expect(await bossOf(game)).toMatchObject({ l: 2 });
    });

    await journey.step("a companion raises the output", async () => {
      await game.openFrame(UIConst.TIME_PLAY_MAIN, 0);
      await game.tap("helpBtn");
      await game.tap("TimePlaySkgmItem[0]");
      await game.advance(1000);
      expect(await game.textOf("TimePlayHelpPop > rateTxt")).toMatch(/[1-9]\d*%/);
    });

    await journey.step("with every camp cleared, the way to tickets leads to where they gather", async () => {
      await game.onServer((player) => {
        const camps = timeCampsOf(player);
        for (const camp of TIME_WORLDS.flatMap((world) => camps.campsOfArea(world))) {
          // Every camp of every world gets its full number of floors on the server. The client
          // learns of it only through the reload that follows.
          camps.expeditionInfo.floors[camp.tid] = floorsOf(camp);
        }
      });
      await game.reload();
      // The void discards what showPopup returns, so that evaluate neither waits for it nor tries
      // to hand it back to the test.
      await game.evaluate(({ App }, tid) => void App.ui.showPopup("GoodsSourcePop", tid), TIME_TICKET);
      await game.until("时空营地");
      await game.tap("时空营地");
      await game.until("TimePlayView > offBtn");
    });
  },
);
