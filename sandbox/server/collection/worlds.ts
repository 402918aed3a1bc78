/*
 * Lets a player raise grades in several worlds against payment, and turns the grades into
 * attributes, a condition and a profile entry. The grades live in one player record keyed by track
 * type, and a fresh WorldState is built around that record for each question, with lookups for
 * held goods and collected cards. A raise is checked, paid for, recorded, pushed to the client and
 * then counted into the power, in that order.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { starOf } from "@sandbox/server/advance/shared/cards";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { isResident, type Person } from "@sandbox/server/social/people/people";
import { numbersOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { albumCards } from "@/collection/album/albumRows";
import { ALBUM_SWITCH } from "@/collection/album/protocol";
import { FULL_TRACKS_CONDITION, type WorldGrades } from "@/collection/worlds/protocol";
import { WorldState } from "@/collection/worlds/WorldState";
import { placeOf, tracksOf, WORLDS, type World } from "@/collection/worlds/worlds";
import { GoodsReason } from "@/core/goods/protocol";

const VETERAN_STOCK = 200;
/** The hours of play that take a resident a step further in the first world. */
const HOURS_PER_STEP = 60;

const grades = playerRecord("worldGrades", (): WorldGrades => ({}));

/**
 * A card counts once its star is above zero, however high the star is.
 */
const cardsOf = (player: Player, series: number): number =>
  albumCards(series).filter(({ mastype, sontype }) => starOf(player, { masType: mastype, sonType: sontype }) > 0)
    .length;

/** A player's worlds. */
export function worldsOf(player: Player): WorldState {
  const owner = {
    countOf: (tid: number) => countOf(player, tid),
    cardsOf: (series: number) => cardsOf(player, series),
  };
  return new WorldState(owner, grades.of(player));
}

function raise(player: Player, world: World, masType: number, sonType: number): void {
  ensureOpen(player, ALBUM_SWITCH);
  // The client names masType itself, so without this check a track of one world could be raised,
  // and pushed, through the request of another.
  ensure(placeOf(masType)?.world === world, "not of this world");
  const state = worldsOf(player);
  pay(player, state.raiseVerdict(masType, sonType));
  const changes = state.raised(masType, sonType);
  state.merge(changes);
  player.push(world.push, changes);
  // Has to follow the merge, since the attributes of this feature are computed from the recorded
  // grades.
  refreshPower(player);
}

function stepsOf(person: Person): Record<number, number> {
  const steps = WORLDS.map(({ type }, index) => {
    // A resident's step comes from hours of play, each world lagging one step behind the one
    // before. With 150 hours the first world has 2, the second 1 and the third 0; a fourth would
    // come to -1, which is lifted to 0 below.
    const step = isResident(person)
      ? Math.min(10, Math.floor(person.progress.hours / HOURS_PER_STEP) - index)
      : worldsOf(person).getGradeByMasAndSonType(type);
    return [type, Math.max(0, step)] as const;
  });
  return Object.fromEntries(steps);
}

export default defineServerFeature({
  requests: WORLDS.map((world) =>
    on(world.request, [arg.natural, arg.natural], (player, masType, sonType) => raise(player, world, masType, sonType)),
  ),
  conditions: { [FULL_TRACKS_CONDITION]: (player, type) => Number(worldsOf(player).isFull(Number(type))) },
  attributes(player) {
    return [inOneRecord([worldsOf(player).getTotalAttrTemp()])];
  },
  profile: (person) => ({ albums: stepsOf(person) }),
  onLogin(player) {
    const all = grades.of(player);
    for (const world of WORLDS) {
      // Tracks without a recorded grade are left out. A world with none still gets its push, with
      // an empty object.
      const types = Object.values(tracksOf(world)).filter((type) => all[type]);
      player.push(world.push, Object.fromEntries(types.map((type) => [type, all[type] ?? {}])));
    }
  },
  seedVeteran(player) {
    const types = WORLDS.flatMap((world) => Object.values(tracksOf(world)));
    // The set keeps goods that many rows ask for from being handed out more than once.
    const goods = new Set(types.flatMap((type) => rowsOf(type).flatMap(({ cost }) => numbersOf(cost))));
    give(
      player,
      [...goods].map((tid) => ({ tid, count: VETERAN_STOCK })),
      GoodsReason.Quiet,
    );
  },
});
