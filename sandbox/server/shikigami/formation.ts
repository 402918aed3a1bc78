/*
 * Keeps a player's formations as one flat record of numbers, whose keys zhenFaKey builds for
 * grades, steps and placed cards, and answers the requests that change it. A request first passes
 * enter, which checks the switch and the formation and returns a state to judge by; then come the
 * checks or the payment, and last write, which stores the changes. Because write pushes just the
 * changed keys, a client needs the whole record from the login first. Power, card stars and task
 * progress are computed from the same record.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { sumOf } from "@/core/utils/lists";
import { ZhenFaOp, ZhenFaPush, ZhenFaRequest, ZhenFaType, zhenFaKey } from "@/shikigami/formation/protocol";
import { ZhenFaState } from "@/shikigami/formation/ZhenFaState";
import { ShikigamiSwitch, ShikigamiTask, SkgmType } from "@/shikigami/model/protocol";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { refreshTasks } from "../guide/tasks/taskBook";
import { stateOf } from "./shikigami";

export const formations = playerRecord("formations", (): Record<string, number> => ({}));

/**
 * The rules get the stored record and a lookup for a card's power. The companions are read once
 * per call, so take a new state after a companion has changed.
 */
export function zhenFaOf(player: Player): ZhenFaState {
  const companions = stateOf(player);
  return new ZhenFaState(formations.of(player), (card) => companions.getStarCapByType(card));
}

/** Opens the state for a change to a formation that exists. */
function enter(player: Player, formation: number): ZhenFaState {
  ensureOpen(player, ShikigamiSwitch.Formation);
  found(rowOf(ZhenFaType.Formation, formation), "no such formation");
  return zhenFaOf(player);
}

function write(player: Player, changes: Record<string, number>): void {
  // Merged first, since the power and the task progress refreshed below are worked out from this
  // record.
  Object.assign(formations.of(player), changes);
  player.push(ZhenFaPush.info, changes);
  refreshPower(player);
  refreshTasks(player);
}

const held = (player: Player) => (tid: number) => countOf(player, tid);

/** Where a card stands now, as changes that take it out. */
function leaving(state: ZhenFaState, cards: readonly number[]): Record<string, number> {
  const places = state
    .formations()
    .flatMap(({ sonType }) => state.placesOf(sonType).map(({ place }) => ({ formation: sonType, place })));
  // A card that stands at place 3 of formation 2 yields the key of that place with 0, the value of
  // an empty place. A card that stands nowhere yields no changes. Do not pass 0 as a card, or
  // empty places could match.
  const left = places.filter(({ formation, place }) => cards.includes(state.getSkgmStypeBySlot(formation, place)));
  return Object.fromEntries(left.map(({ formation, place }) => [zhenFaKey.card(formation, place), 0]));
}

function place(player: Player, formation: number, index: number, card: number): void {
  const state = enter(player, formation);
  ensure(state.getSlotList(formation).includes(index), "the place is closed");
  ensure(stateOf(player).getStarByType(card) > 0, "not owned");
  // The new place must be spread last: if the card already stands there, leaving sets that same
  // key to 0 and this entry puts the card back. Another card that stood there is simply
  // overwritten.
  write(player, { ...leaving(state, [card]), [zhenFaKey.card(formation, index)]: card });
}

function fill(player: Player, formation: number): void {
  const state = enter(player, formation);
  const companions = stateOf(player);
  // Cards of this formation are not counted as taken, so they compete for its places again.
  const elsewhere = state.formations().filter(({ sonType }) => sonType !== formation);
  const taken = new Set(elsewhere.flatMap(({ sonType }) => state.getFightList(sonType)));
  const best = rowsOf(SkgmType.Card)
    .map(({ sonType }) => sonType)
    .filter((card) => companions.getStarByType(card) > 0 && !taken.has(card))
    .sort((a, b) => companions.getStarCapByType(b) - companions.getStarCapByType(a));
  const places = state.getSlotList(formation);
  // The strongest card goes to the first place in the list. With three places and two free cards
  // the third place gets 0, which also clears a card that stood there.
  write(player, Object.fromEntries(places.map((index, rank) => [zhenFaKey.card(formation, index), best[rank] ?? 0])));
}

export default defineServerFeature({
  requests: [
    on(ZhenFaRequest.grade, [null, arg.natural], (player, _none, formation) => {
      const state = enter(player, formation);
      pay(player, state.gradeVerdict(formation, held(player)));
      write(player, { [zhenFaKey.grade(formation)]: state.getZhenFaGrade(formation) + 1 });
    }),
    on(ZhenFaRequest.break, [null, arg.natural], (player, _none, formation) => {
      const state = enter(player, formation);
      pay(player, state.breakVerdict(formation, held(player)));
      write(player, { [zhenFaKey.step(formation)]: state.getZhenFaStep(formation) + 1 });
    }),
    on(
      ZhenFaRequest.operate,
      [ZhenFaOp.Place, arg.natural, arg.natural, arg.natural],
      (player, _op, formation, index, card) => place(player, formation, index, card),
    ),
    on(ZhenFaRequest.operate, [ZhenFaOp.Fill, arg.natural, 0, 0], (player, _op, formation) => fill(player, formation)),
    on(ZhenFaRequest.operate, [ZhenFaOp.Remove, arg.natural, arg.natural, 0], (player, _op, formation, index) => {
      const state = enter(player, formation);
      ensure(state.getSkgmStypeBySlot(formation, index) > 0, "the place is empty");
      write(player, { [zhenFaKey.card(formation, index)]: 0 });
    }),
  ],
  attributes: (player) => {
    const state = zhenFaOf(player);
    return state.formations().flatMap(({ sonType }) => state.attrsOf(sonType));
  },
  cardStars: {
    [ZhenFaType.Grade]: (player, formation) => zhenFaOf(player).getZhenFaGrade(formation),
    [ZhenFaType.Step]: (player, formation) => zhenFaOf(player).getZhenFaStep(formation),
  },
  taskProgress: {
    [ShikigamiTask.Formations](player) {
      const state = zhenFaOf(player);
      // Grades of 3, 2 and 0 count as a progress of 5.
      return sumOf(state.formations(), ({ sonType }) => state.getZhenFaGrade(sonType));
    },
  },
  onLogin: (player) => player.push(ZhenFaPush.info, formations.of(player)),
});
