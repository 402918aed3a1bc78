/*
 * Builds the server side of a set system from its description, so that systems differ just in
 * their types, keys, push and requests. A request finds the row of a piece or a set, lets the
 * state judge the raise, and hands the verdict with the new level to one common function. That
 * function pays, writes the level, adds the power if the system keeps it, pushes the changes and
 * refreshes the player's power.
 */
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, found, on, type Player, playerRecord, type ServerFeature } from "@sandbox/server/runtime";
import type { RequestHandler } from "@sandbox/server/runtime/api/on";
import { pieceCondition } from "@/advance/sets/pieceCondition";
import { SetState } from "@/advance/sets/SetState";
import type { SetRecord, SetSystem } from "@/advance/sets/SetSystem";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { GoodsReason } from "@/core/goods/protocol";
import { pay } from "./CardAccount";

const VETERAN_STARS = 3;

const records = playerRecord("collectedSets", (): Record<string, SetRecord> => ({}));

/**
 * The system's record is created on first use and stored under its name at once, so that the next
 * call finds the same object and not another empty one.
 */
export function setsOf(player: Player, system: SetSystem): SetState {
  const all = records.of(player);
  const record = all[system.name] ?? {};
  all[system.name] = record;
  return new SetState(system, (tid) => countOf(player, tid), record);
}

interface Raised {
  /** The key of its level, and the level that it reaches. */
  level: string;
  /**
   * Worked out before the payment, from the old level, unlike the attributes, which are a function
   * because they are wanted only after the write.
   */
  next: number;
  /** What it gives from now on. */
  attrs(): MaybeAttrs;
}

/** The whole server side of a system of sets. Spread it into `defineServerFeature`, beside what is the system's own. */
export function setFeature(system: SetSystem): ServerFeature & { requests: RequestHandler[] } {
  const { types, key, push, request } = system;

  function raise(player: Player, state: SetState, verdict: Verdict, sonType: number, raised: Raised): void {
    ensureOpen(player, system.switchId);
    pay(player, verdict);
    const changes = { [raised.level]: raised.next };
    // The level has to be in the record before the attributes are asked for, or the power would be
    // that of the old level. The second assignment then adds the power to the record.
    Object.assign(state.record, changes);
    if (key.power) changes[key.power(sonType)] = powerOf(raised.attrs());
    Object.assign(state.record, changes);
    player.push(push, changes);
    refreshPower(player);
  }

  function raisePiece(player: Player, son: number): void {
    const state = setsOf(player, system);
    const piece = found(rowOf(types.piece, son), "no such piece");
    // The verdict and the next star are both taken while the record still has the old star. From 2
    // stars, the level becomes 3, and the attributes are then read at 3.
    raise(player, state, state.raisePiece(piece), son, {
      level: key.piece(son),
      next: state.starOf(son) + 1,
      attrs: () => state.pieceAttrs(piece),
    });
  }

  function raiseSet(player: Player, son: number): void {
    const state = setsOf(player, system);
    const set = found(rowOf(types.set, son), "no such set");
    raise(player, state, state.raiseSet(set), son, {
      level: key.set(son),
      next: state.nextGrade(set),
      attrs: () => state.setAttrs(set),
    });
  }

  // A single request number serves both kinds, told apart by the type in the first argument. With
  // two numbers the request itself tells the kind, and that argument is null.
  return {
    requests:
      typeof request === "number"
        ? [
            on(request, [types.piece, arg.natural], (player, _type, son) => raisePiece(player, son)),
            on(request, [types.set, arg.natural], (player, _type, son) => raiseSet(player, son)),
          ]
        : [
            on(request.piece, [null, arg.natural], (player, _none, son) => raisePiece(player, son)),
            on(request.set, [null, arg.natural], (player, _none, son) => raiseSet(player, son)),
          ],
    attributes: (player) => [setsOf(player, system).attrsOf()],
    conditions: { [pieceCondition(system)]: (player, piece) => setsOf(player, system).starOf(Number(piece)) },
    onLogin: (player) => player.push(push, setsOf(player, system).record),
    seedVeteran(player) {
      const pieces = rowsOf(types.piece).map((piece) => {
        const { tid, count } = costOf(piece);
        // One need for each star from 0 up to the last one wanted. If a piece costs 2 items and
        // the star costs were 1, 2 and 3, the needs would be 2, 4 and 6, so 12 items.
        const needs = Array.from({ length: VETERAN_STARS }, (_, star) => count * system.starCost(star));
        return { tid, count: needs.reduce((total, need) => total + need, 0) };
      });
      give(player, pieces, GoodsReason.Quiet);
    },
  };
}
