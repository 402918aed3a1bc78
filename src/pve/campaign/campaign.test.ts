/*
 * Runs the campaign feature in a test app with a small camp table and checks it from outside:
 * pushes and events go in, and the model, the requests, the tips and the popups are compared. The
 * app is started once, before the tests are declared, and they share its `App` models. Many cases
 * are table rows, each of which fixes one branch. Schedule and boss-order helpers are called
 * directly, as they need no push.
 */
import { rowsBy } from "@sandbox/content/build/defineContent";
import { bareLayers } from "@tests/unit/bareLayers";
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import recordsFeature from "@/battle/records/feature";
import { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import conditionsFeature from "@/core/conditions/feature";
import { ConfigManager } from "@/core/config/ConfigManager";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { push } from "@/core/net/messages";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { UIConst } from "@/core/ui/UIConst";
import { UIManager } from "@/core/ui/UIManager";
import { ticker } from "@/engine";
import { SceneManager } from "@/world/scene/SceneManager";
import { orderBosses } from "../boss/bossList";
import { type CampTemp, CampType } from "./camps";
import campaignFeature from "./feature";
import { CampaignPush, CampaignRequest, ChallengePush, RollKind } from "./protocol";
import { RobotKind } from "./robots";
import { dailyWindows, nextBoundary, roundToShow } from "./schedule";

/**
 * The top floor of 30 in `sp8` is what the sweep cases below run up against.
 */
const infiniteCamp = { tid: 1, mapid: 1, name: "", type: CampType.InfiniteGold, sp8: 30 };
const camp = (tid: number, type: number, fields: Partial<CampTemp>) => ({ tid, mapid: tid, name: "", type, ...fields });
/**
 * Camp 2 has a map id unlike its own id, so a lookup by map cannot pass by mistaking one for the
 * other. Camps 6 and 7 share chapter 1, which makes two clears a finished chapter.
 */
const camps = [
  infiniteCamp,
  camp(2, CampType.FirstFieldBoss, { turn: 1, mapid: 902 }),
  camp(3, CampType.FieldBoss, { turn: 2 }),
  camp(4, CampType.FieldBoss, { turn: 3, con: ConditionType.Level, conval: 999 }),
  camp(5, CampType.ActivityBoss, { turn: 2 }),
  camp(6, CampType.Activity, { chapter: 1 }),
  camp(7, CampType.Activity, { chapter: 1 }),
];
/**
 * Supplies the tables and the models that the campaign code reaches through `App`, but that the
 * features under test do not bring themselves.
 */
const surroundings = defineFeature({
  register: () => replaceTables({ camptemp: rowsBy("tid", camps), privilegetemp: {} }),
  models: () => ({ ui: UIManager.instance, scene: new SceneManager(), skillai: new PlayerSKillAI() }),
});
const app = await startTestApp(bareLayers, surroundings, recordsFeature, conditionsFeature, campaignFeature);
// Two windows, each a start and a length in seconds of the day: 1000 to 1100 and 5000 to 5200.
ConfigManager.instance.override({ DEMON_GODS_TIME: "1000,100|5000,200" });

// The boundary is the next start or end strictly after the given second: 1000 itself yields 1100.
// After the last window it is tomorrow's first start, 86,400 + 1000 = 87,400. A round that is
// already over gives way to the next, and from the second window that wraps round to index 0.
it.each([
  { second: 999, boundary: 1000, round: 0, roundWhenOver: 1 },
  { second: 1000, boundary: 1100, round: 0, roundWhenOver: 1 },
  { second: 1100, boundary: 5000, round: 1, roundWhenOver: 1 },
  { second: 5100, boundary: 5200, round: 1, roundWhenOver: 0 },
  { second: 5201, boundary: 87_400, round: 0, roundWhenOver: 1 },
])("reads the daily windows at second $second", ({ second, boundary, round, roundWhenOver }) => {
  const windows = dailyWindows("DEMON_GODS_TIME");
  expect(nextBoundary(windows, second)).toBe(boundary);
  expect([roundToShow(windows, second, false), roundToShow(windows, second, true)]).toEqual([round, roundWhenOver]);
});

// Both cases begin at second 990, before the window that opens at 1000. By the second reading the
// clock is either inside it, at 1050, or still short of it, at 995.
it.each([
  { second: 1050, atOnce: 1 },
  { second: 995, atOnce: 0 },
])("announces the monster god once, when its round is on (from second $second)", ({ second, atOnce }) => {
  vi.spyOn(serverClock, "todaySecond", "get").mockReturnValueOnce(990).mockReturnValueOnce(second);
  const checks = app.record(GEvent.MONSTER_GOD_CHECK);
  App.campaign.checkMonsterGod();
  App.campaign.checkMonsterGod();
  expect(checks).toHaveLength(atOnce);
  // Goes past the opening in the late case, where the event is still due. In the other it proves
  // that the event already sent is not repeated.
  ticker.step(20_000);
  expect(checks).toHaveLength(1);
});

// Floor 0 is below the best of 9, so the request goes out. At 9 of 9 nothing is left to sweep, and
// at 30 the top floor's tip takes precedence. The next floor stays at 30 there instead of becoming
// 31.
it.each([
  { info: { l_: 0, hl_: 9 }, floor: 1, tip: undefined },
  { info: { l_: 9, hl_: 9 }, floor: 10, tip: "campaign137" },
  { info: { l_: 30, hl_: 30 }, floor: 30, tip: "campaign136" },
])("sweeps an infinite camp only below its best floor: $info", ({ info, floor, tip }) => {
  vi.spyOn(App.scene, "isCanSwitc").mockReturnValue(true);
  vi.spyOn(App.player, "emptyEquipBagSize", "get").mockReturnValue(50);
  app.push(CampaignPush.infiniteGold, info);
  App.infCamp.reqInfCampSweep(infiniteCamp, App.campaign.infGoldInfo);
  expect(App.infCamp.getInfCampCurFloor(infiniteCamp.type)).toBe(floor);
  expect(app.shown).toEqual(tip ? [Language.getString(tip)] : []);
  expect(app.requests).toEqual(tip ? [] : [[CampaignRequest.sweep, infiniteCamp.type]]);
});

/**
 * `counted` is the list form of the push's `item: { 2: 5 }`: goods id 2, five times.
 */
const [listed, counted] = [[{ tid: 1, count: 1 }], [{ tid: 2, count: 5 }]];
const wounded = { damage: 30, nhp: 70, mhp: 100 };

// Listed awards win over counts by goods id, which serve only when no list came. An empty result
// opens nothing for the maze, yet still opens the frame for the star ocean. The other rows fix
// which frame a camp type gets and which extra fields must reach it.
it.each([
  [{ stype: CampType.Maze, awards: listed, item: { 2: 5 } }, [["StarOceanWinFrame", { awards: listed }]]],
  [{ stype: CampType.Maze, item: { 2: 5 } }, [["StarOceanWinFrame", { awards: counted }]]],
  [{ stype: CampType.Maze, item: {} }, []],
  [{ stype: CampType.StarOcean, item: {} }, [["StarOceanWinFrame", { awards: [] }]]],
  [{ stype: CampType.TimeSpace, awards: listed, level: 7 }, [["FloorWinFrame", { awards: listed, level: 7 }]]],
  [{ stype: CampType.TimeBoss, awards: listed, ...wounded }, [["CpTrialWinFrame", { awards: listed, ...wounded }]]],
  [{ stype: CampType.Gold, awards: listed }, [["ResultWinFrame", { awards: listed }]]],
])("shows what the sweep %j has brought", (sweep, shown) => {
  // Spying on a method that is already spied on gives back the same spy, so the reset keeps an
  // earlier row's calls out of this one.
  const show = vi.spyOn(App.ui, "showPopupByName").mockReset().mockResolvedValue(undefined);
  app.push(CampaignPush.sweepResult, sweep);
  expect(show.mock.calls).toMatchObject(shown.map(([frame, result]) => [frame, [result]]));
});

it("adds a new lucky roll's entries to those it has, and shows the highest first", () => {
  const roll = (uid: number, point: number) => ({ uid, name: "", point });
  const [ann, bob, luckyBob] = [roll(1, 1), roll(2, 2), roll(2, 3)] as const;
  const shown = vi.fn();
  DispatcherManager.addListener(GEvent.BOSS_LUCKY_ROLL, shown);
  app.push(CampaignPush.luckyRoll, { t: RollKind.Opened, m: { 1: ann, 2: bob } });
  // Brings only player 2's new entry. Player 1 must survive from the first push, and 3 points then
  // rank above 1.
  app.push(CampaignPush.luckyRoll, { t: RollKind.Opened, m: { 2: luckyBob } });
  expect(shown).toHaveBeenLastCalledWith([luckyBob, ann]);
});

// The boss's entry and the partner's both carry `s` and are dropped; the rival's has a `rank`
// alone and stays. The event reaches `forgetDamage` through the listener that the feature adds at
// its start.
it("forgets who did what in a fight as its map is left, but no list of the guilds' duel", () => {
  const [boss, partner, rival] = [900, 7, 8];
  const rank = [{ u: 1, n: "1.ann", s: 5 }];
  Object.assign(App.campaign.damageInfo, { [boss]: { rank, o: 1, s: 5 }, [partner]: { s: 5 }, [rival]: { rank } });
  DispatcherManager.dispatch(GEvent.SCENE_LEAVE);
  expect(App.campaign.damageInfo).toEqual({ [rival]: { rank } });
});

it("takes nothing from a push that lacks its payload", () => {
  const announce = vi.spyOn(DispatcherManager.instance, "$dispatchEvent");
  const error = vi.spyOn(console, "error");
  // Walking both tables covers a push added later without a change here.
  for (const id of [...Object.values(CampaignPush), ...Object.values(ChallengePush)]) app.push(push(id), undefined);
  // The only one that never has any.
  expect(announce.mock.calls.map(([name]) => name)).toEqual([GEvent.NOVICE_PLOT]);
  expect(error).not.toHaveBeenCalled();
});

// An activity boss shares turn 2 with camp 3, but joins the list only once a `bossCamps` push has
// named its camp id.
it("lists the field bosses by turn, with an activity's bosses while the server reports them", () => {
  const { campaign } = App;
  const secondTurn = () =>
    campaign.concatFunnyBoss(campaign.getAllManyBossTempDict()[2] ?? [], 2).map(({ tid }) => tid);
  expect(campaign.getCampById(902)?.tid).toBe(2);
  expect(campaign.getSelectedIndex("MULTI_BOSS_LABEL")).toBe(1);
  expect(secondTurn()).toEqual([3]);
  app.push(CampaignPush.bossCamps, { 5: { h: 1 } });
  expect(secondTurn()).toEqual([3, 5]);
});

// Chapter 1 has two camps. One clear leaves something to fight; two leave an entry only while the
// reward is claimable, which is `lxs` 1.
it.each([
  [{ c: 1 }, true],
  [{ c: 2, lxs: 1 }, true],
  [{ c: 2 }, false],
])("at the progress %j, the activity camps have an entry: %s", (progress, shown) => {
  app.push(CampaignPush.activityCamps, { 1: progress });
  expect(App.campaign.canShowActiveEnter()).toBe(shown);
});

it.each([
  { kind: RobotKind.Arena, maps: [11], screens: [UIConst.ARENA] },
  { kind: RobotKind.PalaceSeat, maps: [], screens: [] },
  { kind: 99, maps: [12], screens: [] },
])("takes a robot of kind $kind to its fight", ({ kind, maps, screens }) => {
  // Distinct map ids show which of the two maps was chosen; an unknown kind such as 99 falls to
  // the mirror map.
  Object.assign(StaticData, { ARENA_MAP_ID: 11, MIRROR_MAP_ID: 12 });
  const enter = vi.spyOn(App.scene, "enter").mockImplementation(vi.fn()).mockClear();
  const reopen = vi.spyOn(App.ui, "enterMapOpenUI").mockClear();
  App.campaign.addRobot({ name: "rival", attr: { hp: 70 } }, kind);
  // `lefthp` is filled from `hp`, so the robot starts with full life.
  expect(App.campaign.robotList).toMatchObject([{ name: "rival", robotType: kind, attr: { lefthp: 70 } }]);
  expect(enter.mock.calls.map(([mapId]) => mapId)).toEqual(maps);
  expect(reopen.mock.calls.map(([, screen]) => screen)).toEqual(screens);
});

// At 0.6 the rival has 6000 life, 300 attack and 60 defence against the player's 10,000, 500 and
// 100, and the win is certain. An equal copy gets no such promise.
it.each([
  { strength: 0.6, mustwin: true },
  { strength: 1, mustwin: false },
])("cannot lose to a copy of $strength times the player's strength: $mustwin", ({ strength, mustwin }) => {
  const attr = { hp: 10_000, atk: 500, def: 100 };
  App.player.playerBattleData.toBaseAttr(attr);
  const scaled = Object.fromEntries(Object.entries(attr).map(([key, value]) => [key, strength * value]));
  // This kind enters no map, as the cases above show, so only the robot's making is tested.
  App.campaign.addRobot({ name: "rival", attr: scaled }, RobotKind.PalaceSeat);
  expect(App.campaign.robotList).toMatchObject([{ mustwin }]);
});

it("dresses robots by the player's level, in sets that match", () => {
  App.playerVo.grade = StaticData.ROBOT_AVATAR_LV;
  expect(App.campaign.getRobotRoleVo(1).b).toBeUndefined();
  App.playerVo.grade = StaticData.ROBOT_AVATAR_RANDOM_LV + 1;
  // Body and weapon lists run in parallel, so a matching set has the same index in both. Twenty
  // ids are tried because the choice may differ between them.
  for (let id = 0; id < 20; id++) {
    const { b = "", w } = App.campaign.getRobotRoleVo(id);
    expect(w).toBe(StaticData.ROBOT_WEAPON_LIST[StaticData.ROBOT_BODY_LIST.indexOf(b)]);
  }
});

// Bosses with `sp` are the rare ones: of 1 and 2 only the later in the list is kept, after 5 and 9
// in order of id. With the flag set and no rare boss, an entry of id 0 holds the place.
it("lists a map's bosses by id, then its last rare boss or the place kept for one", () => {
  const ids = (...args: Parameters<typeof orderBosses>) => orderBosses(...args).map(({ id }) => id);
  expect(ids([{ id: 1, sp: 1 }, { id: 9 }, { id: 2, sp: 1 }, { id: 5 }], true)).toEqual([5, 9, 2]);
  expect(ids([{ id: 5 }], true)).toEqual([5, 0]);
  expect(ids([{ id: 5 }], false)).toEqual([5]);
});
