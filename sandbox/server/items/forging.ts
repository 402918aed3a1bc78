/*
 * Keeps each player's grades for parts, stones and masters, and derives attributes, conditions and
 * task progress from them. A request checks its switch, then changes the record, and ends in
 * announce, which queues the pushes and refreshes power and tasks. Parts and stones are paid for
 * through raisePart, whereas masters cost nothing and only require the parts to be far enough
 * along. Gem requests go to the gems module, whose gemsChanged event comes back to a listener here
 * for the same refresh.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import { GoodsReason } from "@/core/goods/protocol";
import { sum } from "@/core/utils/lists";
import { gemAttrs, totalGemGrade } from "@/items/forging/gemRules";
import { type ForgingProgress, gradeOfAll, masters, stoneMaster } from "@/items/forging/masters";
import {
  FORGED_CONDITION,
  ForgingPush,
  ForgingRequest,
  ForgingSwitch,
  ForgingTask,
  MasterKind,
  STONE_KIND,
} from "@/items/forging/protocol";
import { gradeAt, type PartTrack, POSITIONS, stoneTrack, strengthTrack, weakestPosition } from "@/items/forging/rules";
import { canAfford, charge, giveConfigured } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { countTask, refreshTasks } from "../guide/tasks/taskBook";
import { gemsChanged, gemsOf, inlayAll, mergeAll, mergeOne, removeGem } from "./forging/gems";

/**
 * Both lists hold one grade per position. Positions count from 1 and the lists from 0, so part 3
 * lies at index 2.
 */
export const forging = playerRecord("forging", () => ({
  strength: POSITIONS.map(() => 0),
  stones: POSITIONS.map(() => 0),
  masters: { [MasterKind.Strengthen]: 0, [MasterKind.Gems]: 0 },
  stoneMaster: 0,
}));

/**
 * Both events carry the grade reached, not the one before it.
 */
export const partStrengthened = serverEvent<[position: number, grade: number]>();
export const partEvolved = serverEvent<[position: number, level: number]>();

const MASTER_SWITCHES = { [MasterKind.Strengthen]: ForgingSwitch.Strengthen, [MasterKind.Gems]: ForgingSwitch.Gems };
/**
 * Refuses any part outside POSITIONS, so that raisePart can't write beyond the lists.
 */
const position = arg.oneOf(POSITIONS);

/**
 * The gem total is worked out from the inlaid gems on every call. Loose gems don't count towards a
 * master.
 */
function progressOf(player: Player): ForgingProgress {
  const { strength, stones } = forging.of(player);
  return { strength, stones, gemTotal: totalGemGrade(gemsOf(player).inlaid) };
}

const masterAttrs = (player: Player, kind: MasterKind) => masters[kind].attrsAt(forging.of(player).masters[kind]);

/**
 * Includes the strengthening master. Whatever raises that master must therefore push the strength
 * again, since its cap is summed from this list.
 */
function strengthAttrs(player: Player): MaybeAttrs[] {
  return [...strengthTrack.attrsOfAll(forging.of(player).strength), masterAttrs(player, MasterKind.Strengthen)];
}

function stoneAttrs(player: Player): MaybeAttrs[] {
  const record = forging.of(player);
  return [...stoneTrack.attrsOfAll(record.stones), stoneMaster.attrsAt(record.stoneMaster)];
}

function pushStrength(player: Player): void {
  player.push(ForgingPush.strength, {
    cap: sumAttrs(strengthAttrs(player)).attrcap,
    grades: forging.of(player).strength,
  });
}

function pushMasters(player: Player): void {
  player.push(ForgingPush.masters, forging.of(player).masters);
}

function pushStones(player: Player): void {
  const { stones: levels, stoneMaster: master } = forging.of(player);
  player.push(ForgingPush.stones, { cap: sumAttrs(stoneAttrs(player)).attrcap, levels, master });
}

/**
 * The pushes are left to beforeCommit instead of being sent at once, so they read the record after
 * later changes in the same request. Without any pushes, as for gems, just power and tasks are
 * refreshed.
 */
function announce(player: Player, ...pushes: ((player: Player) => void)[]): void {
  for (const send of pushes) player.beforeCommit(send);
  refreshPower(player);
  refreshTasks(player);
}

/** Charges for the next grade of a part, and gives that grade. */
function raisePart(player: Player, track: PartTrack, grades: number[], part: number): number {
  const grade = gradeAt(grades, part);
  // At the top grade nextCost gives undefined and found refuses. The charge stands before the
  // write, so a player who can't pay keeps the old grade.
  charge(player, found(track.nextCost(part, grade), "top grade"), GoodsReason.Upgrade);
  // For part 3 at grade 4, index 2 becomes 5, and 5 is returned for the event.
  grades[part - 1] = grade + 1;
  return grade + 1;
}

export const isFullyStrengthened = (player: Player): boolean =>
  POSITIONS.every((part) => !strengthTrack.nextCost(part, gradeAt(forging.of(player).strength, part)));

function strengthen(player: Player, part: number): void {
  ensureOpen(player, ForgingSwitch.Strengthen);
  // The arguments are evaluated first, so the part is already paid for and raised when listeners
  // hear of it.
  partStrengthened.emit(player, part, raisePart(player, strengthTrack, forging.of(player).strength, part));
  announce(player, pushStrength);
}

/**
 * Raises the weakest payable part again and again until none is left, or each part at most once
 * with oneRound.
 */
function strengthenAll(player: Player, oneRound = false): void {
  const { strength } = forging.of(player);
  // False both for a part at its top grade, which has no next cost, and for one whose cost the
  // player can't meet.
  const isPayable = (part: number) => {
    const cost = strengthTrack.nextCost(part, gradeAt(strength, part));
    return cost !== undefined && canAfford(player, cost);
  };
  let open = POSITIONS.filter(isPayable);
  // Without this a request that can raise nothing would pass as a success.
  ensure(open.length > 0, "nothing to strengthen");
  while (open.length > 0) {
    const weakest = weakestPosition(strength, open);
    strengthen(player, weakest);
    // Every raise spends goods, so each remaining part is tested again. Dropped parts needn't be
    // reconsidered, as goods only dwindle here. In one round the part just raised leaves too,
    // which limits ten parts to ten turns.
    open = open.filter((part) => !(oneRound && part === weakest) && isPayable(part));
  }
}

function evolve(player: Player, part: number): void {
  ensureOpen(player, ForgingSwitch.Stones);
  partEvolved.emit(player, part, raisePart(player, stoneTrack, forging.of(player).stones, part));
  announce(player, pushStones);
}

function raiseMaster(player: Player, kind: MasterKind): void {
  const grades = forging.of(player).masters;
  ensureOpen(player, MASTER_SWITCHES[kind]);
  // The check uses the grade held now, before the step, so one request raises a master by a single
  // grade.
  ensure(masters[kind].canRaise(progressOf(player), grades[kind]), "the parts fall short");
  grades[kind]++;
  // The strength push goes along because its cap contains the strengthening master's attributes.
  announce(player, pushMasters, pushStrength);
}

function raiseStoneMaster(player: Player): void {
  const record = forging.of(player);
  ensureOpen(player, ForgingSwitch.Stones);
  ensure(stoneMaster.canRaise(progressOf(player), record.stoneMaster), "the parts fall short");
  record.stoneMaster++;
  // One push is enough here: it carries the stone levels, the stone master and the cap of both.
  announce(player, pushStones);
}

/**
 * Hands the player back so that it can wrap an argument. The switch is then checked before the gem
 * function starts.
 */
function withGems(player: Player): Player {
  ensureOpen(player, ForgingSwitch.Gems);
  return player;
}

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_FORGING_GOODS"),
  // Nothing has changed at login, so the state is pushed directly, with no refresh of power or
  // tasks.
  onLogin(player) {
    pushStrength(player);
    pushMasters(player);
    pushStones(player);
  },

  requests: [
    on(ForgingRequest.strengthen, [null, position], (player, _a, part) => strengthen(player, part)),
    on(ForgingRequest.strengthenAll, [null, null, null, arg.optional(v.boolean())], (player, _a, _b, _c, oneRound) =>
      strengthenAll(player, oneRound),
    ),
    on(ForgingRequest.raiseMaster, [null, arg.oneOf(Object.values(MasterKind))], (player, _a, kind) =>
      raiseMaster(player, kind),
    ),
    on(ForgingRequest.evolve, [STONE_KIND, position], (player, _kind, part) => evolve(player, part)),
    on(ForgingRequest.raiseStoneMaster, [STONE_KIND, STONE_KIND], raiseStoneMaster),
    on(ForgingRequest.inlayAll, [1], (player) => inlayAll(withGems(player))),
    on(ForgingRequest.merge, [null, null, arg.count, arg.count], (player, _a, _b, tid, id) =>
      mergeOne(withGems(player), id, tid),
    ),
    on(
      ForgingRequest.mergeAll,
      [arg.natural, arg.optional(arg.count), null, arg.optional(position)],
      (player, sonType, belowGrade, _c, part) => mergeAll(withGems(player), sonType, belowGrade, part),
    ),
    on(ForgingRequest.removeGem, [null, arg.count], (player, _a, id) => removeGem(withGems(player), id)),
  ],

  // The strengthening and stone masters are already inside the first two lists. Only the gem
  // master is added by itself; adding the others again would count them twice.
  attributes: (player) => [
    ...strengthAttrs(player),
    ...stoneAttrs(player),
    ...gemsOf(player).inlaid.map(({ tid }) => gemAttrs(tid)),
    masterAttrs(player, MasterKind.Gems),
  ],
  listeners: [
    when(partStrengthened, (player) => countTask(player, ForgingTask.Strengthen)),
    when(gemsChanged, (player) => announce(player)),
  ],
  conditions: { [FORGED_CONDITION]: (player, masType) => gradeOfAll(progressOf(player), masType) },
  taskProgress: {
    // Nothing is left to strengthen then, and a task for it must not hold up the others.
    [ForgingTask.Strengthen]: (player, { mv }) => (isFullyStrengthened(player) ? mv : undefined),
    // These totals are read from the current state instead of being counted up by events, so
    // grades of 2, 1 and 0 give 3 whenever they were earned.
    [ForgingTask.StrengthTotal]: (player) => sum(forging.of(player).strength),
    [ForgingTask.StoneTotal]: (player) => sum(forging.of(player).stones),
    [ForgingTask.GemTotal]: (player) => progressOf(player).gemTotal,
  },
});
