/*
 * Lets players climb towers floor by floor and keeps, for each tower type, the floors cleared and
 * the floor awards claimed. Ordinary fights and knock-outs both go through the one `tower`
 * adapter, so they advance the same record, which sweeps, awards, rank boards and the task count
 * then read. The free sweeps used lie in a separate daily record and start afresh with the day.
 * Changes to progress, sweeps or awards are written first and then sent by `pushTowers`, which
 * also runs at login and on a new day.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
} from "@sandbox/server/runtime";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence, sumOf } from "@/core/utils/lists";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampaignPush, ChallengePush, ChallengeRequest, type Counters } from "@/pve/campaign/protocol";
import { guardNumber, guardOf, knockOutRate, templatePower } from "@/pve/modes/floors/rules";
import { TOWER_FLOORS, TOWERS, TowerTask, type TowerType, towerOf } from "@/pve/towers/protocol";
import {
  awardFloors,
  awardKey,
  canRollTower,
  canSweepTower,
  freeSweeps,
  sweepRewards,
  towerRewards,
} from "@/pve/towers/rules";
import { campOfType, type FloorCamp, floorMode, knockOutFloor } from "../../battle/floorCamp";
import { conditionTest } from "../../core/conditions";
import { charge, give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { ensureOpen, isOpen } from "../../core/switches";
import { refreshTasks } from "../../guide/tasks/taskBook";
import { peopleBoard } from "../../social/ranks/RankBoard";
import { refuseEntry } from "../../world/maps";

/** Both by tower type. */
export const climbed = playerRecord("towers", () => ({
  floors: {} as Counters,
  awards: {} as Record<string, number[]>,
}));
/** The free sweeps used. */
const sweeps = dailyRecord("towerSweeps", (): Counters => ({}));

/** Residents climb from this chapter on, up to so many floors for each that follows. */
const RESIDENT_START = 20;
const RESIDENT_PACE = 1.2;

/**
 * A tower never climbed has no entry and counts as 0, so the next floor to beat can be had
 * everywhere as this number plus one.
 */
const floorsOf = (player: Player, type: number): number => climbed.of(player).floors[type] ?? 0;

/**
 * The spread puts `floors` and `awards` beside `sweeps` in one message, so the client gets the
 * whole state each time and not a change to it.
 */
function pushTowers(player: Player): void {
  player.push(ChallengePush.info, { ...climbed.of(player), sweeps: sweeps.of(player) });
}

/**
 * Holds no state of its own: it reads and writes `climbed`, so one object serves every tower type
 * and every player.
 */
const tower: FloorCamp = {
  cleared: (player, { type }) => floorsOf(player, type),
  // Takes the floor reached, not a step to add. The record must be written before the other two
  // calls, since the push and the task count both read it.
  store(player, { type }, floor) {
    climbed.of(player).floors[type] = floor;
    pushTowers(player);
    refreshTasks(player);
  },
  top: () => TOWER_FLOORS,
  power: templatePower,
  rewards: (_player, camp, floor) => towerRewards(camp, floor),
  admit(player, { type }) {
    if (!isOpen(player, towerOf(type)?.switchId ?? 0)) refuseEntry("the tower is closed");
  },
};

/**
 * An unknown type is refused before its switch is looked at, and a closed tower before its camp is
 * handed out. Knock-outs and sweeps start here, so they change nothing for a closed tower.
 */
function openTower(player: Player, type: TowerType): CampTemp {
  ensureOpen(player, found(towerOf(type), "no such tower").switchId);
  return campOfType(type);
}

/** One blow clears every floor whose guard is weak enough. */
function knockOut(player: Player, type: TowerType): void {
  const camp = openTower(player, type);
  // Measured once, so the whole run is judged by the same power and rate however many floors it
  // clears.
  const strength = { power: powerOf(player), rate: knockOutRate(conditionTest(player)) };
  // Reads the floors afresh at each call: with 12 cleared it asks about 13, and after that falls,
  // about 14. The loop below ends only because `knockOutFloor` moves this count on.
  const isWeak = () => canRollTower(camp, floorsOf(player, type) + 1, strength);
  // Without this a player too weak for even the next floor would get an empty result instead of a
  // refusal.
  ensure(isWeak(), "too strong to be knocked out");
  const awards: GoodsAmount[] = [];
  while (isWeak()) awards.push(...knockOutFloor(player, tower, camp));
  // The goods of all floors are merged for display, and `level` is read after the loop, so it
  // shows the last floor cleared. This function itself gives no goods.
  player.push(CampaignPush.sweepResult, { stype: type, awards: mergeGoods(awards), level: floorsOf(player, type) });
}

/** Only free sweeps count as used: a ticket is gone by itself. */
function sweep(player: Player, type: TowerType): void {
  const camp = openTower(player, type);
  const cleared = floorsOf(player, type);
  const used = sweeps.of(player);
  // Must come before the payment, so that a refused sweep uses up neither a free one nor a ticket.
  ensure(canSweepTower(type, cleared + 1), "too few floors to sweep");
  // Free sweeps go first. With two free, the counter goes from 0 to 1 to 2, and the third sweep is
  // charged a ticket and leaves it at 2.
  if ((used[type] ?? 0) < freeSweeps(conditionTest(player))) used[type] = (used[type] ?? 0) + 1;
  else charge(player, [{ tid: towerOf(type)?.ticket ?? 0, count: 1 }], GoodsReason.Use);
  const awards = sweepRewards(camp, cleared);
  give(player, awards, GoodsReason.Quiet);
  pushTowers(player);
  player.push(CampaignPush.sweepResult, { stype: type, awards });
}

/**
 * An award needs a floor that bears one and that the player has cleared. It is paid once, since
 * the floor joins the claimed list of its tower.
 */
function claimAward(player: Player, type: TowerType, floor: number): void {
  const { awards } = climbed.of(player);
  const claimed = awards[type] ?? [];
  ensure(awardFloors(type).includes(floor) && floor <= floorsOf(player, type), "not earned");
  ensure(!claimed.includes(floor), "claimed already");
  // Stores a new list, because `claimed` may be the empty default, which is not part of the
  // record; adding to that would lose the first claim.
  awards[type] = [...claimed, floor];
  give(player, previewGoods(awardKey(type, floor)), GoodsReason.Reward);
  pushTowers(player);
}

/**
 * Sends the head of each floor's guard, keyed by tower type and then by floor. A floor whose guard
 * or head is not found gets 0.
 */
function tellBosses(player: Player, type: TowerType): void {
  const camp = campOfType(type);
  const heads = sequence(TOWER_FLOORS, 1).map((floor) => [
    floor,
    { h: Number(guardOf(guardNumber(camp, floor))?.head ?? 0) },
  ]);
  player.push(ChallengePush.bosses, { [type]: Object.fromEntries(heads) });
}

/**
 * Admits only the types in `TOWERS`, so the request handlers below need not deal with others.
 */
const towerType = arg.oneOf(TOWERS.map(({ type }) => type));

export default defineServerFeature({
  bossModes: Object.fromEntries(TOWERS.map(({ type }) => [type, floorMode(tower)])),
  requests: [
    on(ChallengeRequest.award, [null, towerType, arg.count], (player, _, type, floor) =>
      claimAward(player, type, floor),
    ),
    on(ChallengeRequest.sweep, [null, towerType], (player, _, type) => sweep(player, type)),
    on(ChallengeRequest.knockOut, [null, towerType], (player, _, type) => knockOut(player, type)),
    on(ChallengeRequest.bossInfo, [null, towerType], (player, _, type) => tellBosses(player, type)),
  ],
  rankBoards: Object.fromEntries(
    TOWERS.map(({ type, rank }) => [
      rank,
      peopleBoard({
        score: (player) => floorsOf(player, type),
        // Up to chapter 20 the score is 0, as the difference is kept from going negative. Chapter
        // 30 gives 10 * 1.2 = 12 before the draw, which is named after the tower so that each has
        // its own. The result is held to the tower's height.
        residentScore: (resident) => {
          const chapters = Math.max(0, resident.progress.chapter - RESIDENT_START);
          return Math.min(TOWER_FLOORS, chapters * RESIDENT_PACE * resident.chance(`tower ${type}`).next());
        },
      }),
    ]),
  ),
  taskProgress: { [TowerTask.Floors]: (player) => sumOf(TOWERS, ({ type }) => floorsOf(player, type)) },
  onNewDay: pushTowers,
  onLogin: pushTowers,
});
