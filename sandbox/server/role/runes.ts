/*
 * Turns refining stones or points into runes, sets runes into numbered slots, and raises,
 * dissolves or composes them, while the player's attributes follow from the inlaid ones. Requests
 * pass their checks, pay, then change rune stacks or the board record, and schedule pushes for
 * just before the commit. The board holds ids and the runes stay in their bag, so a rune's slot is
 * found by matching the two. Rune changes go through one function that keeps the derived traits p2
 * and p3 in step. New runes are recognised by a missing p1 and given their starting traits once.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  gmCommand,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsReason, type GoodsTraits } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import {
  type AttrProspect,
  attrsOf,
  composeProspects,
  formatRandomAttrs,
  type RandomAttr,
  randomAttr,
  randomAttrsOf,
} from "@/role/runes/attributes";
import {
  AttrOutcome,
  ENGRAVINGS,
  type Engravings,
  REFINE_BATCH,
  REFINE_ROUND,
  RefineKind,
  RUNE_SWITCH,
  RuneGoods,
  RuneOp,
  RunePush,
  RuneRequest,
} from "@/role/runes/protocol";
import {
  essenceSpentOn,
  fitsSlot,
  isComposable,
  isEssenceRune,
  isSlotOpen,
  levelOf,
  productOf,
  randomAttrCount,
  refineCost,
  resolveYield,
  slotLevels,
  TOP_ROLLED_GRADE,
  upgradeCost,
} from "@/role/runes/rules";
import { charge, chargeStack, countOf, give, giveConfigured, goodsGained, templateOf } from "../core/goods/inventory";
import { findStack, type Stack, stacksIn, updateStack } from "../core/goods/stacks";
import { refreshPower } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";

/** A share of what refining yields. */
export interface RuneLot {
  id: number;
  kind: RefineKind;
  /**
   * Relative to the other lots open to the same draw, so adding or dropping a lot shifts the odds
   * of the rest.
   */
  weight: number;
  /** The refining that ends a round draws from these lots alone. */
  fine: boolean;
  /**
   * Template ids, one of which is picked once the lot has been drawn. An empty list would make the
   * draw fail.
   */
  runes: number[];
}

/**
 * Declaration merging, so that getRows("runelottemp") is typed as RuneLot rows.
 */
declare module "@/core/config/Tables" {
  interface Tables {
    runelottemp: RuneLot;
  }
}

const runeBoard = playerRecord("runes", () => ({
  /** Instance ids by slot number. */
  slots: {} as Record<number, number>,
  /** The refinings made in the present round, by kind. */
  rounds: { [RefineKind.Stone]: 0, [RefineKind.Point]: 0 },
}));

const engravings = playerRecord("runeEngravings", (): Engravings => ({}));

const heldRune = (player: Player, id: number) => found(findStack(player, BagType.Runes, id), "no such rune");
const essence = (count: number) => [{ tid: RuneGoods.essence, count }];

/**
 * The result keeps one place for each slot, so index 0 is slot 1. A slot never filled and one set
 * back to 0 are both looked up as id 0, and an empty place stays undefined rather than being
 * dropped.
 */
function inlaidRunes(player: Player): (Stack | undefined)[] {
  const { slots } = runeBoard.of(player);
  return slotLevels().map((_, index) => findStack(player, BagType.Runes, slots[index + 1] ?? 0));
}

function spareRune(player: Player, id: number): Stack {
  const rune = heldRune(player, id);
  // Compares objects, not ids, so it relies on findStack handing out the same object for the same
  // rune.
  ensure(!inlaidRunes(player).includes(rune), "the rune is inlaid");
  return rune;
}

/**
 * Reads everything when it runs, so it should run after the changes of a request. Empty slots add
 * 0 to cap.
 */
function pushState(player: Player): void {
  const { slots, rounds } = runeBoard.of(player);
  player.push(RunePush.state, {
    po: slots,
    r: rounds[RefineKind.Stone],
    p: rounds[RefineKind.Point],
    ae: countOf(player, RuneGoods.essence),
    cap: sumOf(inlaidRunes(player), (rune) => rune?.p2 ?? 0),
  });
}

const pushEngravings = (player: Player) => player.push(RunePush.engraved, engravings.of(player));

function announce(player: Player): void {
  refreshPower(player);
  player.beforeCommit(pushState);
}

/** Changes a rune, and with it the power and the grade that follow from the rest. */
function reshape(player: Player, rune: Stack, changes: GoodsTraits & { tid?: number }): void {
  // The derived traits must be worked out from the rune as it will be, so the changes are laid
  // over a copy before the stack itself is updated.
  const shaped = { ...rune, ...changes };
  const p2 = isEssenceRune(shaped) ? resolveYield(shaped) : attrsOf(shaped).attrcap;
  // Grades 2 and 3, for example, give a p3 of 5, and a rune without random attributes gets 0.
  const p3 = sumOf(randomAttrsOf(shaped), ({ grade }) => grade);
  updateStack(player, rune, { ...changes, p2, p3 });
}

function rollAttrs(player: Player, rune: Stack): RandomAttr[] {
  // The splice below takes entries out of this array, so it must be a fresh one on each call.
  const pool = asNumbers(TemplateManager.getConfigText("RUNE_RANDOM_ATTRS"));
  const count = isEssenceRune(rune) ? 0 : randomAttrCount(templateOf(rune.tid).qua);
  // Each draw removes its attribute from the pool, so one pool entry cannot be drawn twice for the
  // same rune.
  const attrs = Array.from({ length: count }, () => pool.splice(player.world.randomBelow(pool.length), 1)).flat();
  // The 1 lifts the zero-based roll, so grades run from 1 to TOP_ROLLED_GRADE. An attribute for
  // which randomAttr has no answer is left out, so a rune may end up with fewer than its count.
  return attrs.flatMap((attr) => randomAttr(attr, 1 + player.world.randomBelow(TOP_ROLLED_GRADE)) ?? []);
}

/** From whatever source a rune comes, it arrives blank. */
function awakenNewRunes(player: Player): void {
  for (const rune of stacksIn(player, BagType.Runes)) {
    // Setting p1 also marks the rune as done, so running this again neither resets its level nor
    // rolls its attributes anew.
    if (rune.p1 === undefined) reshape(player, rune, { p1: 1, p6: formatRandomAttrs(rollAttrs(player, rune)) });
  }
}

function drawRune(player: Player, kind: RefineKind): number {
  const { rounds } = runeBoard.of(player);
  // The count moves before the draw and wraps to 0 on the last of a round. Were a round 10 long,
  // it would read 1 to 9 and then 0 on the tenth draw.
  rounds[kind] = (rounds[kind] + 1) % REFINE_ROUND;
  // A count of 0 is falsy, which leaves the fine lots alone in the last draw. In the other draws
  // fine lots compete with the ordinary ones.
  const lots = TemplateManager.getRows("runelottemp").filter((lot) => lot.kind === kind && (lot.fine || rounds[kind]));
  const lot = player.world.pickByWeight(lots, ({ weight }) => weight);
  return found(lot && player.world.pick(lot.runes), "nothing to draw");
}

function refine(player: Player, kind: RefineKind, times: number): void {
  ensureOpen(player, RUNE_SWITCH);
  charge(player, [refineCost(kind, times)], GoodsReason.Use);
  // Drawn one after another, because each draw moves the round on. A batch may therefore end one
  // round and begin the next.
  const drawn = Array.from({ length: times }, () => ({ tid: drawRune(player, kind), count: 1 }));
  give(player, drawn, GoodsReason.Quiet);
  // Counts on the new runes lying at the end of the bag, one stack for each draw.
  player.push(RunePush.refined, { runes: stacksIn(player, BagType.Runes).slice(-times) });
  player.beforeCommit(pushState);
}

function inlay(player: Player, slot: number, id: number): void {
  ensureOpen(player, RUNE_SWITCH);
  ensure(isSlotOpen(slot, profileOf(player).grade), "the slot is locked");
  // An id of 0 empties the slot and needs no rune to be checked.
  ensure(id === 0 || fitsSlot(heldRune(player, id), slot, inlaidRunes(player)), "the rune does not fit");
  // The rune that was here needs no moving, since inlaying never took it out of the bag.
  runeBoard.of(player).slots[slot] = id;
  announce(player);
}

function upgrade(player: Player, rune: Stack): void {
  ensureOpen(player, RUNE_SWITCH);
  // The price depends on the present level, so it must be settled before p1 is raised.
  charge(player, essence(found(upgradeCost(rune), "the rune cannot rise")), GoodsReason.Upgrade);
  reshape(player, rune, { p1: levelOf(rune) + 1 });
  announce(player);
}

function resolve(player: Player, ids: readonly number[]): void {
  ensureOpen(player, RUNE_SWITCH);
  let total = 0;
  for (const id of ids) {
    // Refusing inlaid runes keeps the board from pointing at a rune that has been used up.
    const rune = spareRune(player, id);
    total += resolveYield(rune);
    chargeStack(player, rune, 1, GoodsReason.Smelt);
  }
  // Paid in one sum: runes worth 30 and 50 bring a single gift of 80.
  give(player, essence(total), GoodsReason.Smelt);
  player.push(RunePush.resolved, { runes: ids.length, essence: total });
}

/** The first rune becomes the product, and so keeps its level and its slot. The second's essence is paid back. */
function compose(player: Player, first: Stack, second: Stack): void {
  ensureOpen(player, RUNE_SWITCH);
  // Without the first test a rune could be its own material and be used up by its own composing.
  ensure(first !== second && isComposable(first) && isComposable(second), "these runes cannot be composed");
  const { tid } = found(productOf(first), "no product");
  const inlaid = inlaidRunes(player);
  // indexOf answers -1 for a rune that is not inlaid, which becomes 0. Index 2 becomes slot 3.
  const slot = inlaid.indexOf(first) + 1;
  // The product has another template, so an inlaid rune must be tested against its slot again,
  // with the new tid in place of the old.
  ensure(slot === 0 || fitsSlot({ ...first, tid }, slot, inlaid), "the product's kind is inlaid already");
  charge(player, [{ tid: RuneGoods.seal, count: 1 }], GoodsReason.Compose);

  const own = randomAttrsOf(first);
  const attrs = composeProspects(own, randomAttrsOf(second)).flatMap((prospect): AttrProspect[] => {
    // With a chance of 0.3, a roll of 0.29 succeeds and one of 0.3 fails. On failure the first
    // rune's own attribute of that key stays as it was, and if it had none, nothing is added.
    if (player.world.random() < prospect.chance) return [prospect];
    return own
      .filter(({ key }) => key === prospect.key)
      .map((entry) => ({ ...entry, op: AttrOutcome.Kept, chance: 1 }));
  });
  give(player, essence(essenceSpentOn(second)), GoodsReason.Compose);
  chargeStack(player, second, 1, GoodsReason.Compose);
  // The stack and its id stay the same, so the board needs no change, and p1 is left out so that
  // the level stands.
  reshape(player, first, { tid, p6: formatRandomAttrs(attrs) });
  announce(player);
  const ca = attrs.map(({ attr, grade, op }) => ({ attr, grade, op }));
  // After the push of the changed goods, from which the screen reads the product.
  player.beforeCommit(() => player.push(RunePush.composed, { ca, ii: first.id }));
}

/**
 * Only a single refining or a full batch gets through, so refine need not check the number itself.
 */
const refineArgs = [null, v.picklist(Object.values(RefineKind)), v.picklist([1, REFINE_BATCH])] as const;
/**
 * Here p1 and p2 are rune ids, not the traits of the same names: p1 is the rune that stays, p2 the
 * one used up.
 */
const pairSchema = v.object({ p1: arg.count, p2: arg.count });

export default defineServerFeature({
  seedVeteran(player) {
    giveConfigured(player, "VETERAN_RUNE_GOODS");
    awakenNewRunes(player);
  },
  onLogin(player) {
    pushState(player);
    pushEngravings(player);
  },
  // Empty slots give undefined here instead of attributes.
  attributes: (player) => inlaidRunes(player).map((rune) => rune && attrsOf(rune)),

  requests: [
    on(RuneRequest.refine, [...refineArgs], (player, _a, kind, times) => refine(player, kind, times)),
    on(RuneRequest.inlay, [null, null, arg.natural, arg.count], (player, _a, _b, id, slot) => inlay(player, slot, id)),
    on(RuneRequest.upgrade, [null, arg.count], (player, _a, id) => upgrade(player, heldRune(player, id))),
    on(RuneRequest.operate, [RuneOp.Resolve, 0, 0, arg.list(arg.count)], (player, _op, _a, _b, ids) =>
      resolve(player, ids),
    ),
    on(RuneRequest.operate, [RuneOp.Compose, 0, 0, pairSchema], (player, _op, _a, _b, { p1, p2 }) =>
      compose(player, heldRune(player, p1), spareRune(player, p2)),
    ),
  ],

  gm: {
    engrave: gmCommand("设置符文铭刻 <序号> <等级>", [arg.oneOf(ENGRAVINGS), arg.count], (player, key, grade) => {
      // Sets the grade outright and does not add to the old one.
      engravings.of(player)[key] = grade;
      pushEngravings(player);
    }),
  },

  listeners: [
    when(goodsGained, (player, goods) => {
      if (goods.some(({ tid }) => templateOf(tid).nbtype === BagType.Runes)) awakenNewRunes(player);
      // Resolving runes does not schedule a state push itself, so the new essence count reaches
      // the client by this way.
      if (goods.some(({ tid }) => tid === RuneGoods.essence)) player.beforeCommit(pushState);
    }),
  ],
});
