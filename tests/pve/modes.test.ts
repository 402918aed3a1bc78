/*
 * Runs several modes in one headless game with neither taps nor frames: a field boss, a resource
 * camp, mirror fights and the ends of single visits. Control goes through App.scene and dispatched
 * events, and play lets time pass until a result is due. The parts share one game and its scene,
 * so their order matters, and each has to leave a state from which the next can start.
 */
import { powerOf } from "@sandbox/server/core/player/power";
import { copyOf } from "@sandbox/server/pvp/copyOf";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it, vi } from "vitest";
import { NodeVO } from "@/battle/maps/NodeVO";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { mainBossId } from "@/guide/task/rules";
import { MapMainBossObiter } from "@/pve/boss/replay/MapMainBossObiter";
import { createMirrorRobot } from "@/pve/campaign/robots";
import { MapBatchCampObiter, MapGoldCampObiter } from "@/pve/modes/floors/MapExpCampObiter";
import { mirrorOutcomes } from "@/pve/modes/mirror/mirrorOutcomes";
import { MapOutcome, type MapResult } from "@/world/map/protocol";

const FIELD_BOSS = 31010;
const RESOURCE_CAMP = 31001;

it("fights a field boss among residents, climbs a camp to its result, and decides mirror fights", async () => {
  const game = await startHeadlessGame();
  // Filled by the listener from here to the end of the test, which is why later checks look for a
  // result by its type instead of its position.
  const results: MapResult[] = [];
  DispatcherManager.addListener(GEvent.MAP_RESULT, (result: MapResult) => void results.push(result));
  await game.play(3000);
  // The chapter and level are raised before any mode is entered, so that the player is fit for the
  // boss and the camp.
  game.onServer((player) => {
    player.runGmCommand("chapter 32");
    player.runGmCommand("level 150");
  });
  await game.play(1000);

  App.scene.enter(FIELD_BOSS);
  // A ranking of more than two shows that residents have joined the fight. A boss without a
  // ranking yet counts as empty.
  const rankedBoss = () => Object.values(App.campaign.damageInfo).find(({ rank = [] }) => rank.length > 2);
  // Stops as soon as the ranking is there, and gives up after ten rounds, or 100 seconds of play.
  for (let round = 0; round < 10 && !rankedBoss(); round++) await game.play(10_000);
  expect(rankedBoss()?.s).toBeGreaterThan(0);

  App.scene.enter(RESOURCE_CAMP);
  const isOver = () => results.some(({ stype }) => stype === 84);
  for (let round = 0; round < 10 && !isOver(); round++) await game.play(30_000);
  // The result must name the same floor as the client's own record of the climb.
  expect(results.find(({ stype }) => stype === 84)).toMatchObject({
    r: MapOutcome.Win,
    level: App.campaign.infExpInfo.l_,
  });
  expect(App.campaign.infExpInfo.l_).toBeGreaterThan(0);

  // Whoever leaves as a fight ends may hear of its result, or of the next foes, on the chapter map, where the fight goes on.
  App.scene.enterChapter();
  await game.play(2000);
  DispatcherManager.dispatch(GEvent.MAP_BOSS_NODES, [NodeVO.fromRecord({ id: 7, hp: 1e12 })]);
  DispatcherManager.dispatch(GEvent.MAP_RESULT, { stype: 84, r: MapOutcome.Win });
  await game.play(5000);
  // The late nodes and the late result mustn't leave the scene locked: switching to another map
  // has to be possible.
  expect(App.scene.isCanSwitc(false)).toBe(true);

  // A copy's power tells how the fight will end, which is neither at once nor by the clock.
  for (const [kind, { strength, won }] of [
    { strength: 0.8, won: true },
    { strength: 1.25, won: false },
  ].entries()) {
    // Each mirror fight starts from the chapter map and has an id of its own, 900 or 901, so the
    // report of one can't be taken for the other's.
    App.scene.enterChapter();
    await game.play(2000);
    const reports: boolean[] = [];
    mirrorOutcomes.register(900 + kind, { report: (victory) => void reports.push(victory), serverResult: true });
    // A copy with 0.8 times the player's power has to lose, and one with 1.25 times has to win.
    const copy = game.onServer((player) => copyOf(player, FIRST_RESIDENT, strength * powerOf(player)));
    App.campaign.robotList = [createMirrorRobot(copy, 900 + kind)];
    App.scene.enter(StaticData.ARENA_MAP_ID);
    await game.play(8000);
    // Nothing may be reported after 8 seconds, and exactly one outcome after 48.
    expect(reports).toEqual([]);
    await game.play(40_000);
    expect(reports).toEqual([won]);
  }
  App.scene.enterChapter();
  await game.play(2000);

  const { scene } = App.scene;
  if (!scene) throw new Error("No scene");

  // A camp of one visit shows its result when the server ends it; the gold camp lets its last coins fall first.
  const shown = vi.spyOn(App.result, "resultCamp").mockImplementation(() => {});
  for (const [type, Obiter, delay] of [
    [20, MapGoldCampObiter, 1000],
    [75, MapBatchCampObiter, 0],
  ] as const) {
    const visit = new Obiter();
    visit.start({ mapId: 1, type }, scene);
    DispatcherManager.dispatch(GEvent.EXP_MAP_END, { t: 500, c: 3, awards: [] });
    // Waits a tenth of a second beyond the delay: 1100 for the gold camp, 100 for the batch camp,
    // where the result comes at once.
    await game.play(delay + 100);
    expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ stype: type, r: MapOutcome.Win }));
    // Disposed before the next one starts, so that two visits never listen for the same event.
    visit.dispose();
  }

  // A replayed chapter boss ends without a frame, and the player flees to the chapter map.
  const replay = new MapMainBossObiter();
  replay.start({ mapId: mainBossId(1), type: 1 }, scene);
  // The replaced enterChapter keeps the scene as it is and counts the call. It must come between
  // 2.5 and 3.5 seconds after the result.
  const returned = vi.spyOn(App.scene, "enterChapter").mockImplementation(() => {});
  DispatcherManager.dispatch(GEvent.MAP_RESULT, { stype: 1, r: MapOutcome.Win });
  await game.play(2500);
  expect(returned).not.toHaveBeenCalled();
  await game.play(1000);
  expect(returned).toHaveBeenCalledOnce();
  replay.dispose();
});
