/*
 * Describes the labyrinth as an endless floor camp and adds sweeping, resetting, a ranking and
 * daily tickets. The climb lives in mazeInfo: l_ is the floor reached in the present climb and hl_
 * the best ever, which a new day or a reset leaves alone. Entering pays for the visit if the climb
 * has begun, passes the easy floors and then tells the client where the climb stands. Fights and
 * sweeps work from the same labyrinth object, so both share its rewards and records.
 */
import { dailyClimb, passEasyFloors, sweepClimb } from "@sandbox/server/battle/dailyClimb";
import { campOfType, type FloorCamp, floorMode, isCampOpen } from "@sandbox/server/battle/floorCamp";
import { allowReturn, isReturnFree, payForVisit } from "@sandbox/server/battle/freeReturn";
import { charge } from "@sandbox/server/core/goods/inventory";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { dailyTickets } from "@sandbox/server/pve/dailyTickets";
import { defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { campRate } from "@sandbox/server/shop/campRates";
import type { Resident } from "@sandbox/server/social/people/Resident";
import { peopleBoard } from "@sandbox/server/social/ranks/RankBoard";
import { mapLeft, refuseEntry } from "@sandbox/server/world/maps";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { LABYRINTH_PET, LABYRINTH_TICKET } from "@/pve/labyrinth/protocol";
import { labyrinthBonus, labyrinthPower, labyrinthRewards, labyrinthSweep, raisedIncome } from "@/pve/labyrinth/rules";
import { FloorRequest } from "@/pve/modes/floors/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { MapTemp } from "@/world/map/rules";
import { meets } from "../../core/conditions";
import { planeOf, pushPlane } from "./planes";

const ticketOf = ({ ticket = 0 }: CampTemp): GoodsAmount[] => [{ tid: ticket, count: 1 }];

/**
 * A camp row without sp8 has a top floor of 0, so residents don't climb at all there.
 */
const topFloor = ({ sp8 }: CampTemp): number => Number(sp8 ?? 0);

const labyrinth: FloorCamp = {
  endless: true,
  cleared: (player) => planeOf(player).mazeInfo.l_,
  top: topFloor,
  power: labyrinthPower,
  rewards(player, camp, floor) {
    const petRate = campRate(player, LABYRINTH_PET);
    // The bonus needs both the pet's pack and the condition. The pack's rate is handed to
    // labyrinthRewards either way.
    const hasBonus = petRate > 0 && meets(player, labyrinthBonus());
    return labyrinthRewards(camp, floor, petRate, (count) => (hasBonus ? raisedIncome(count) : count));
  },
  store(player, _camp, floor) {
    const { mazeInfo } = planeOf(player);
    // Climbing to floor 12 again after a best of 40 sets l_ to 12 and keeps hl_ at 40.
    Object.assign(mazeInfo, { l_: floor, hl_: Math.max(mazeInfo.hl_, floor), skip: false });
    pushPlane(player, "mazeInfo");
  },
  /** The first visit of a climb is free. It begins at the first floor that is worth a fight. */
  admit(player, camp) {
    if (!isOpen(player, PlaneSwitch.Labyrinth)) refuseEntry("the labyrinth is closed");
    const { mazeInfo } = planeOf(player);
    // Kept before the easy floors are passed, since that can move l_. The client gets both the old
    // floor and the new one.
    const prel = mazeInfo.l_;
    // Judged on the floor before any are passed. After passEasyFloors a fresh climb could stand
    // above 0 and would be charged.
    if (prel > 0) payForVisit(player, camp);
    passEasyFloors(player, labyrinth, camp);
    // Also when nothing was passed, or a login's record would tell of the last time again.
    Object.assign(mazeInfo, { prel, skip: mazeInfo.l_ !== prel, returns: isReturnFree(player, CampType.Maze) });
    pushPlane(player, "mazeInfo");
  },
};

const maySweep = (player: Player): boolean => meets(player, labyrinthSweep());

/** Clears again, without a fight, the floors that the player has cleared in an earlier climb. */
function sweep(player: Player): void {
  ensureOpen(player, PlaneSwitch.Labyrinth);
  const camp = campOfType(CampType.Maze);
  const { mazeInfo } = planeOf(player);
  ensure(isCampOpen(player, camp) && maySweep(player), "may not sweep");
  // The sweep is bounded by hl_, so it can't reach floors the player has yet to clear.
  const awards = sweepClimb(player, labyrinth, camp, mazeInfo.hl_);
  // Built after the sweep, so that level is the floor the climb has reached by then.
  const result = { stype: CampType.Maze, awards, level: mazeInfo.l_, ct: mazeInfo.hl_ };
  player.push(CampaignPush.sweepResult, result);
}

function reset(player: Player): void {
  ensureOpen(player, PlaneSwitch.Labyrinth);
  const { mazeInfo } = planeOf(player);
  // A climb still at 0 has nothing to reset, and is refused before a ticket is charged.
  ensure(mazeInfo.l_ > 0 && maySweep(player), "no climb to begin anew");
  charge(player, ticketOf(campOfType(CampType.Maze)), GoodsReason.Use);
  // Only the present climb goes back. As hl_ stays, the same floors can be swept again, and the
  // next visit is free.
  mazeInfo.l_ = 0;
  pushPlane(player, "mazeInfo");
}

/** Residents climb until a guard is stronger than they are. */
function bestOfResident({ progress: { power } }: Resident): number {
  const camp = campOfType(CampType.Maze);
  let floor = 0;
  // Tests the next floor before stepping onto it. A power that matches the guard of floor 5 but
  // not that of floor 6 stops at 5.
  while (floor < topFloor(camp) && labyrinthPower(camp, floor + 1) <= power) floor++;
  return floor;
}

/**
 * The daily restart clears the climb and its free return, but not hl_, on which the ranking and
 * the sweep depend.
 */
const climbs = dailyClimb([CampType.Maze], (player) => {
  Object.assign(planeOf(player).mazeInfo, { l_: 0, returns: false });
  pushPlane(player, "mazeInfo");
});

/** The first visit of a climb is free anyway. */
function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  const { mazeInfo } = planeOf(player);
  // Only a lost link in the labyrinth itself counts, not leaving by choice.
  if (map?.type !== CampType.Maze || !hasLostLink || mazeInfo.l_ === 0) return;
  allowReturn(player, CampType.Maze);
  // Asked again after allowReturn instead of set to true, since the free return may not be granted
  // a second time that day.
  mazeInfo.returns = isReturnFree(player, CampType.Maze);
}

const tickets = dailyTickets(PlaneSwitch.Labyrinth, LABYRINTH_TICKET, 1);

export default defineServerFeature({
  ...tickets,
  bossModes: { [CampType.Maze]: floorMode(labyrinth) },
  requests: [on(CampaignRequest.sweep, [CampType.Maze], sweep), on(FloorRequest.reset, [CampType.Maze], reset)],
  rankBoards: {
    [RankType.MAZE_RANK]: peopleBoard({
      score: (player) => planeOf(player).mazeInfo.hl_,
      residentScore: bestOfResident,
    }),
  },
  // Stands after the spread and so replaces the onNewDay of tickets. Both have to be called, or
  // either the climb or the tickets would miss the new day.
  onNewDay(player) {
    climbs.onNewDay(player);
    tickets.onNewDay(player);
  },
  onLogin: climbs.onLogin,
  listeners: [...tickets.listeners, ...climbs.listeners, when(mapLeft, onMapLeft)],
});
