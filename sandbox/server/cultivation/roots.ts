/*
 * Keeps the state of each spirit root a player has raised and moves it on through two requests,
 * cultivating and breaking through. Both take the same path: the switch, the present state, the
 * cost from the rules, the charge, and then store, which writes the new state, pushes the roots
 * and refreshes the power. The attributes that the feature reports are also what the cap sent to
 * the client is summed from.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { GoodsReason } from "@/core/goods/protocol";
import { type SpiritRoot, TurnupPush, TurnupRequest, TurnupSwitch, TurnupTrack } from "@/cultivation/turnup/protocol";
import {
  breakCost,
  brokenThrough,
  cultivated,
  cultivationCost,
  isBreakAllowed,
  rootAttributes,
  SLEEPING_ROOT,
} from "@/cultivation/turnup/rules/roots";
import { conditionTest } from "../core/conditions";
import { charge } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";

export const spiritRoots = playerRecord("spiritRoots", (): Record<number, SpiritRoot> => ({}));

/**
 * Object keys are strings, so the root is turned back into a number for the rules.
 */
const attributesOfRoots = (player: Player) =>
  Object.entries(spiritRoots.of(player)).flatMap(([root, state]) => rootAttributes(Number(root), state));

function sendRoots(player: Player): void {
  const { attrcap: cap } = sumAttrs(attributesOfRoots(player));
  player.push(TurnupPush.roots, { cap, roots: spiritRoots.of(player) });
}

/**
 * A root without an entry reads as sleeping and nothing is written; store makes the entry at the
 * first rise.
 */
const stateOf = (player: Player, root: number) => spiritRoots.of(player)[root] ?? SLEEPING_ROOT;

function store(player: Player, root: number, state: SpiritRoot): void {
  spiritRoots.of(player)[root] = state;
  sendRoots(player);
  refreshPower(player);
}

function cultivate(player: Player, root: number): void {
  ensureOpen(player, TurnupSwitch.Roots);
  const state = stateOf(player, root);
  // The cost and the charge come before store, so a refusal at either leaves the root as it was.
  charge(player, [found(cultivationCost(root, state), "it cannot grow now")], GoodsReason.Upgrade);
  store(player, root, cultivated(state));
}

function breakThrough(player: Player, root: number): void {
  ensureOpen(player, TurnupSwitch.Roots);
  const state = stateOf(player, root);
  const cost = found(breakCost(root, state), "it cannot break through now");
  // Tested ahead of the charge, so an unmet condition costs nothing.
  ensure(isBreakAllowed(root, state, conditionTest(player)), "a condition is not met");
  charge(player, [cost], GoodsReason.Upgrade);
  store(player, root, brokenThrough(state));
}

export default defineServerFeature({
  onLogin: sendRoots,
  attributes: attributesOfRoots,
  cardStars: { [TurnupTrack.RootStar]: (player, root) => stateOf(player, root).star },
  requests: [
    on(TurnupRequest.cultivateRoot, [null, arg.count], (player, _, root) => cultivate(player, root)),
    on(TurnupRequest.breakRoot, [null, arg.count], (player, _, root) => breakThrough(player, root)),
  ],
});
