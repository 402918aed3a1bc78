import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, on, type Player, playerRecord, type ServerFeature } from "@sandbox/server/runtime";
import type { RequestHandler } from "@sandbox/server/runtime/api/on";
import { SetState } from "@/advance/sets/SetState";
import type { SetRecord, SetSystem } from "@/advance/sets/SetSystem";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { GoodsReason } from "@/core/goods/protocol";
import { pay } from "./CardAccount";

const VETERAN_STARS = 3;

const records = playerRecord("collectedSets", (): Record<string, SetRecord> => ({}));

export function setsOf(player: Player, system: SetSystem): SetState {
  const all = records.of(player);
  const record = all[system.name] ?? {};
  all[system.name] = record;
  return new SetState(system, (tid) => countOf(player, tid), record);
}

/** The whole server side of a system of sets. Spread it into `defineServerFeature`, beside what is the system's own. */
export function setFeature(system: SetSystem): ServerFeature & { requests: RequestHandler[] } {
  const { types, key, push } = system;

  function raise(player: Player, state: SetState, verdict: Verdict, level: string, next: number): void {
    ensureOpen(player, system.switchId);
    pay(player, verdict);
    state.record[level] = next;
    player.push(push, { [level]: next });
    refreshPower(player);
  }

  return {
    requests: [
      on(system.request, [types.piece, arg.natural], (player, type, son) => {
        const state = setsOf(player, system);
        raise(player, state, state.raisePiece(rowOf(type, son)), key.piece(son), state.starOf(son) + 1);
      }),
      on(system.request, [types.set, arg.natural], (player, type, son) => {
        const state = setsOf(player, system);
        const set = rowOf(type, son);
        raise(player, state, state.raiseSet(set), key.set(son), set ? state.nextGrade(set) : 0);
      }),
    ],
    attributes: (player) => [setsOf(player, system).attrsOf()],
    onLogin: (player) => player.push(push, setsOf(player, system).record),
    seedVeteran(player) {
      const pieces = rowsOf(types.piece).map((piece) => {
        const { tid, count } = costOf(piece);
        const needs = Array.from({ length: VETERAN_STARS }, (_, star) => count * system.starCost(star));
        return { tid, count: needs.reduce((total, need) => total + need, 0) };
      });
      give(player, pieces, GoodsReason.Quiet);
    },
  };
}
