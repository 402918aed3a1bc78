/*
 * Runs the resource camps, where a player climbs floor by floor within a daily run and is paid as
 * he goes. Each camp type has a `FloorCamp` made by `resourceCamp`; fights, easy floors and sweeps
 * all work on it and so on the same `Run`. A run holds the floor reached and the best floor ever,
 * and a reset or a new day clears only the first. At the change of day the missed floors must be
 * worked out before the run is allowed to begin again.
 */
import {
  arg,
  DAY,
  dayOf,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { RetrieveType } from "@/guide/retrieve/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest, ChallengeRequest, type InfiniteCampInfo } from "@/pve/campaign/protocol";
import { RESOURCE_TABS } from "@/pve/camps/protocol";
import { CAMP_PACKS, FloorRequest, RESOURCE_CAMPS, type ResourceCamp } from "@/pve/modes/floors/protocol";
import { floorPower, raisedFloorRewards, SWEEP_PRIVILEGE } from "@/pve/modes/floors/rules";
import { yieldRate } from "@/pve/modes/floors/yields";
import type { MapTemp } from "@/world/map/rules";
import { dailyClimb, passEasyFloors, sweepClimb } from "../../battle/dailyClimb";
import { campOfType, type FloorCamp, floorMode, isCampOpen, nextFloor } from "../../battle/floorCamp";
import { allowReturn, isReturnFree, payForVisit } from "../../battle/freeReturn";
import { conditionTest, hasPrivilege } from "../../core/conditions";
import { charge } from "../../core/goods/inventory";
import { isOpen } from "../../core/switches";
import { offerRetrieval } from "../../guide/retrieve";
import { campRate } from "../../shop/campRates";
import { mapLeft, refuseEntry } from "../../world/maps";
import { vaultVisits } from "./vaultVisits";

const PUSHES = {
  [CampType.InfiniteExperience]: CampaignPush.infiniteExp,
  [CampType.InfiniteGold]: CampaignPush.infiniteGold,
  [CampType.InfiniteBatch]: CampaignPush.infiniteBatch,
};

type Run = Required<Pick<InfiniteCampInfo, "l_" | "hl_">> & Pick<InfiniteCampInfo, "fw_" | "prel">;

/** By camp type. */
export const runs = playerRecord("resourceCamps", (): Partial<Record<number, Run>> => ({}));
const lastClimb = playerRecord("lastResourceClimb", () => ({ day: 0 }));

/**
 * Creates the run on first use and hands out the stored object itself, so whatever a caller writes
 * to it is kept.
 */
function runOf(player: Player, type: number): Run {
  const records = runs.of(player);
  records[type] ??= { l_: 0, hl_: 0 };
  return records[type];
}

/** @param skip Whether the last change was a jump, which only this push tells. */
export function pushRun(player: Player, type: ResourceCamp, skip = 0): void {
  const visited = vaultVisits.of(player)[type] === 0;
  player.push(PUSHES[type], { ...runOf(player, type), skip, visited, returns: isReturnFree(player, type) });
}

/** The first visit of a run is free anyway. */
function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  // The map may be absent or of another sort; then no type is found and nothing happens.
  const type = RESOURCE_CAMPS.find((each) => each === map?.type);
  if (type && hasLostLink && runOf(player, type).l_ > 0) allowReturn(player, type);
}

/**
 * One open tab is enough, if several lead to the same camp.
 */
const isReached = (player: Player, type: ResourceCamp): boolean =>
  RESOURCE_TABS.some((tab) => tab.type === type && isOpen(player, tab.switchId));

const resourceCamp = (type: ResourceCamp): FloorCamp => ({
  endless: true,
  cleared: (player) => runOf(player, type).l_,
  top: ({ sp8 }) => Number(sp8 ?? 0),
  power: floorPower,
  places: [
    { x: -10, y: 10 },
    { x: 60, y: -70 },
    { x: 70, y: 80 },
  ],
  rewards(player, camp, floor): GoodsAmount[] {
    // The two bonuses are added, not multiplied: 0.1 and 0.2 raise the rewards by a rate of 0.3.
    const rate = campRate(player, CAMP_PACKS[type]) + yieldRate(type, conditionTest(player));
    return raisedFloorRewards(camp, floor, rate);
  },
  store(player, _camp, floor) {
    const run = runOf(player, type);
    // The best floor never falls: reaching floor 2 with a record of 5 leaves the record at 5. `l_`
    // takes the new floor as it is.
    Object.assign(run, { l_: floor, hl_: Math.max(run.hl_, floor), fw_: 1 });
    // Remembers the day of the climb, by which `offerMissed` tells whether the run's floors were
    // climbed yesterday.
    lastClimb.of(player).day = dayOf(player.now);
    pushRun(player, type);
  },
  /** The first visit of a run is free. It begins at the first floor that is worth a fight. */
  admit(player, camp) {
    if (!isReached(player, type)) refuseEntry("the camp is out of reach");
    const run = runOf(player, type);
    // Has to be read before the easy floors are passed, because `run` is the live record and its
    // `l_` moves with them.
    const prel = run.l_;
    if (prel > 0) {
      // Paying comes before any floor is passed, so a player without a ticket is turned away with
      // his run unchanged.
      payForVisit(player, camp);
      pushRun(player, type);
    }
    passEasyFloors(player, camps[type], camp);
    if (run.l_ === prel) return;
    // Keeps where the jump began. Entering at 0 and passing 12 easy floors leaves `prel` at 0 and
    // `l_` at 12, and the push carries a `skip` of 1.
    run.prel = prel;
    pushRun(player, type, 1);
  },
});

/**
 * `admit` refers to this table although it is defined above it. That works because `admit` runs
 * only on entry; reading `camps` while the table is being built would throw.
 */
const camps = Object.fromEntries(RESOURCE_CAMPS.map((type) => [type, resourceCamp(type)])) as Record<
  ResourceCamp,
  FloorCamp
>;

const ticketOf = ({ ticket = 0 }: CampTemp): GoodsAmount[] => [{ tid: ticket, count: 1 }];

/** Clears again, without a fight, the floors that the player has cleared in an earlier run. */
function sweep(player: Player, type: ResourceCamp): void {
  const run = runOf(player, type);
  const camp = campOfType(type);
  ensure(isCampOpen(player, camp) && hasPrivilege(player, SWEEP_PRIVILEGE, type), "may not sweep");
  // The record is the limit, so a sweep brings the run back to the best floor and no further.
  // `run.l_` is read afterwards and therefore tells the new floor.
  const awards = sweepClimb(player, camps[type], camp, run.hl_);
  player.push(CampaignPush.sweepResult, { stype: type, awards, level: run.l_, ct: run.hl_ });
}

function reset(player: Player, type: ResourceCamp): void {
  const run = runOf(player, type);
  // At floor 0 the next visit is free anyway, so the refusal keeps the player from spending a
  // ticket for nothing.
  ensure(run.l_ > 0, "the run has not begun");
  charge(player, ticketOf(campOfType(type)), GoodsReason.Use);
  // `hl_` stays, which is what lets the new run be swept up to the old best.
  run.l_ = 0;
  pushRun(player, type);
}

/** The floors that the player knows, and did not climb yesterday. */
function offerMissed(player: Player): void {
  // Called as a new day begins, so the day in question is the one before `player.now`.
  const hasClimbed = lastClimb.of(player).day === dayOf(player.now - DAY);
  const missed = RESOURCE_CAMPS.flatMap((type) => {
    const { l_: floor, hl_: best } = runOf(player, type);
    const climbed = hasClimbed ? floor : 0;
    // Takes the count first and then the start: a best of 5 with 2 floors climbed gives floors 3,
    // 4 and 5; without a climb yesterday it gives 1 to 5. A run at its best gives none.
    return sequence(best - climbed, climbed + 1).flatMap((next) => camps[type].rewards(player, campOfType(type), next));
  });
  offerRetrieval(player, RetrieveType.Camps, missed);
}

/**
 * The callback only clears the run; `dailyClimb` decides when. A visit that lasts past midnight
 * keeps its run until the player leaves.
 */
const climbs = dailyClimb(RESOURCE_CAMPS, (player, type) => {
  runOf(player, type).l_ = 0;
  pushRun(player, type);
});

/**
 * Lets only the resource camp types through, so the handlers may look up `camps` and `PUSHES` by
 * the type without a check.
 */
const campType = arg.oneOf(RESOURCE_CAMPS);

export default defineServerFeature({
  bossModes: Object.fromEntries(RESOURCE_CAMPS.map((type) => [type, floorMode(camps[type])])),
  requests: [
    on(CampaignRequest.sweep, [campType], sweep),
    on(FloorRequest.reset, [campType], reset),
    on(FloorRequest.next, [], nextFloor),
    on(ChallengeRequest.next, [null], nextFloor),
  ],
  listeners: [...climbs.listeners, when(mapLeft, onMapLeft)],
  onNewDay(player) {
    // Must come first, because the next call can set `l_` to 0, and floors climbed yesterday would
    // then be offered as missed.
    offerMissed(player);
    climbs.onNewDay(player);
  },
  onLogin(player) {
    // A run left over from an earlier day is dealt with first, so that the pushes below show its
    // state after that. They use the default `skip` of 0 and so repeat no jump.
    climbs.onLogin(player);
    for (const type of RESOURCE_CAMPS) pushRun(player, type);
  },
});
