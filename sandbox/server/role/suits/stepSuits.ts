/*
 * Dresses and improves the step suits, whose pieces turn into the next by recipe and whose parts
 * are also quenched and cast. Requests find their family by part, bag or master type, and openSuit
 * checks its switch before anything is paid. Suits and tracks are views over one stored record for
 * each player. A change of worn goods is announced by the wornChanged listener, whereas quenching
 * and casting announce themselves.
 */
import { charge, chargeStack, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { addStack, findStack, stacksIn } from "@sandbox/server/core/goods/stacks";
import { moveGoods, type WornBag, wornChanged } from "@sandbox/server/core/goods/wearing";
import { refreshPower } from "@sandbox/server/core/player/power";
import { profileOf } from "@sandbox/server/core/player/profile";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { pieceId, sonTypeOf } from "@/core/goods/goodsKinds";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { wearFault, wornBagOf } from "@/core/goods/rules";
import {
  EquipPush,
  EquipRequest,
  emptyStepSuit,
  GOD_SUIT_STEPS_CONDITION,
  PART_GRADE_CONDITION,
  SUIT_GRADE_CONDITION,
  SuitTab,
} from "@/role/suits/protocol";
import { GOD_SUIT, STEP_FAMILIES, type StepFamily } from "@/role/suits/steps/families";
import { lowerLineGrade, lowestPartGrade, totalSteps } from "@/role/suits/steps/lowerLineGrade";
import type { PartTrack } from "@/role/suits/steps/PartTrack";
import { StepSuit } from "@/role/suits/steps/StepSuit";
import { suitOwner } from "./suitOwner";

/**
 * Each key must match the key of its family, by which stepSuitOf picks the record.
 */
const records = playerRecord("stepSuits", () => ({
  god: emptyStepSuit(),
  qisha: emptyStepSuit(),
  pojun: emptyStepSuit(),
}));

export const stepSuitOf = (player: Player, family: StepFamily): StepSuit =>
  new StepSuit(family, suitOwner(player), records.of(player)[family.key]);

const allSuits = (player: Player) => STEP_FAMILIES.map((family) => stepSuitOf(player, family));

/**
 * Requests come in by here, so an unknown family or a closed switch is refused before goods are
 * touched.
 */
function openSuit(player: Player, isMeant: (family: StepFamily) => boolean): StepSuit {
  const family = found(STEP_FAMILIES.find(isMeant), "no such suit");
  ensureOpen(player, family.switchId);
  return stepSuitOf(player, family);
}

/** The quenching or the casting that a master type stands for. */
function openTrack(player: Player, type: number): PartTrack {
  const suit = openSuit(player, ({ quenchType, castType }) => type === quenchType || type === castType);
  // openSuit matched either the quench type or the cast type, so a type that is not the cast is
  // the quenching.
  const isCast = type === suit.cast.type;
  ensure(suit.tabGate(isCast ? SuitTab.Cast : SuitTab.Quench).passed, "the campaign falls short");
  return isCast ? suit.cast : suit.quench;
}

function pushSuits(player: Player): void {
  for (const suit of allSuits(player)) {
    // The caps are derived values kept in the record, and are worked out again here so that the
    // pushed ones fit the present pieces and grades.
    suit.record.step.cap = sumAttrs(suit.pieceAttrs()).attrcap;
    for (const track of [suit.quench, suit.cast]) track.record.cap = sumAttrs(track.attrs()).attrcap;
  }
  const { god, qisha, pojun } = records.of(player);
  player.push(EquipPush.godStep, god.step);
  player.push(EquipPush.godQuench, god.quench);
  player.push(EquipPush.godCast, god.cast);
  player.push(EquipPush.qisha, qisha);
  player.push(EquipPush.pojun, pojun);
}

function announce(player: Player): void {
  player.beforeCommit(pushSuits);
  refreshPower(player);
}

function wear(player: Player, id: number): void {
  const { tid, btype } = found(findStack(player, BagType.Equipment, id), "no such piece");
  // The family is found by the part the piece belongs to, and its bag is where the piece goes.
  const { family } = openSuit(player, ({ parts }) => parts.includes(sonTypeOf(tid)));
  moveGoods(player, { fb: btype, tb: family.bag, id });
}

/** The recipe of an empty part puts its first piece on; any other turns the worn piece into the next. */
function stepUp(player: Player, recipeId: number): void {
  // A recipe without a second material falls back to a charge of 0.
  const { nmat, mat2 = 0, ct2 = 0 } = found(TemplateManager.getComposeTempById(recipeId), "no such recipe");
  // The part is read from the product, since the request names nothing but the recipe.
  const part = sonTypeOf(nmat);
  const suit = openSuit(player, ({ bag }) => bag === wornBagOf(part));
  // Holds the player to the order of steps: a recipe that exists but is not the part's next one is
  // refused.
  ensure(suit.getCompTempByTpye(part)?.id === recipeId, "not the next step");
  ensure(suit.canStep(part), "the part cannot step up");
  charge(player, [{ tid: mat2, count: ct2 }], GoodsReason.Upgrade);

  const worn = suit.wornPiece(part);
  if (worn) {
    chargeStack(player, worn, 1, GoodsReason.Upgrade);
    // The product is put straight into the worn bag without moveGoods, so the change has to be
    // announced by hand on the next line.
    addStack(player, { tid: nmat, count: 1, btype: suit.family.bag });
    wornChanged.emit(player, suit.family.bag);
  } else {
    // An empty part gets no new piece made: the first piece must already lie among the equipment,
    // and is moved from there.
    const first = stacksIn(player, BagType.Equipment).find(({ tid }) => tid === nmat);
    wear(player, found(first, "no first piece").id);
  }
}

/**
 * Takes the subs one at a time, checking, paying and raising each before the next. A sub named
 * twice is thus paid for twice, going from grade 1 to 2 and then to 3.
 */
function raise(player: Player, type: number, ...subs: number[]): void {
  const track = openTrack(player, type);
  for (const sub of subs) {
    const cost = found(track.nextCost(sub), "no next grade");
    ensure(track.accepts(sub), "the part is empty");
    charge(player, [cost], GoodsReason.Upgrade);
    // The cost was found for the old grade, so this must follow the charge.
    track.record.grades[sub] = track.gradeOf(sub) + 1;
  }
  announce(player);
}

function quenchAll(player: Player, type: number): void {
  const track = openTrack(player, type);
  let round = track.oneKeyList();
  // Checked outside the loop, so that a request with nothing to do is refused instead of passing
  // silently.
  ensure(round.length > 0, "nothing to quench");
  while (round.length > 0) {
    raise(player, type, ...round);
    // raise opens its own track, but both work on the same record, so this list already reflects
    // the grades just gained.
    round = track.oneKeyList();
  }
}

function wornBag(family: StepFamily): WornBag {
  return {
    bag: family.bag,
    sonTypes: family.parts,
    fault(player, template) {
      // The family's own gate comes first, and the general rules of wearing are asked only once
      // the part is unlocked.
      const { passed } = stepSuitOf(player, family).partGate(sonTypeOf(template.tid));
      return passed ? wearFault(template, profileOf(player).grade) : "godsuit_part_locked";
    },
  };
}

/** Every part is dressed but the god suit's first, whose piece is among the goods. */
function seedVeteran(player: Player): void {
  for (const { parts, bag } of STEP_FAMILIES) {
    // The part left out stays empty, so its first step is the one that puts a piece on.
    const dressed = parts.filter((part) => part !== GOD_SUIT.parts[0]);
    for (const part of dressed) addStack(player, { tid: pieceId(part, 1), count: 1, btype: bag });
  }
  giveConfigured(player, "VETERAN_STEP_SUIT_GOODS");
}

const ids = arg.list(arg.count);
/**
 * Quenching all takes quench types alone, although openTrack would also accept a cast type.
 */
const quenchType = arg.oneOf(STEP_FAMILIES.map((family) => family.quenchType));

export default defineServerFeature({
  seedVeteran,
  onLogin: pushSuits,

  requests: [
    on(EquipRequest.wear, [null, null, null, arg.count], (player, _a, _b, _c, id) => wear(player, id)),
    on(GoodsRequest.composeWorn, [arg.count, arg.count], (player, recipeId) => stepUp(player, recipeId)),
    on(GoodsRequest.composeWornBatch, [null, null, null, ids], (player, _a, _b, _c, recipeIds) => {
      // Follows the order given, so a later recipe may build on the piece an earlier one has just
      // put on.
      for (const recipeId of recipeIds) stepUp(player, recipeId);
    }),
    on(EquipRequest.quenchAll, [1, quenchType], (player, _op, type) => quenchAll(player, type)),
    on(EquipRequest.quenchGodPart, [1, arg.count], (player, _op, sub) => raise(player, GOD_SUIT.quenchType, sub)),
    on(EquipRequest.castGodPart, [1, arg.count], (player, _op, sub) => raise(player, GOD_SUIT.castType, sub)),
    on(EquipRequest.castGodParts, [1, null, null, ids], (player, _op, _a, _b, subs) =>
      raise(player, GOD_SUIT.castType, ...subs),
    ),
    on(EquipRequest.raisePart, [arg.count, arg.count], (player, type, sub) => raise(player, type, sub)),
    on(EquipRequest.castParts, [arg.count, null, null, ids], (player, type, _a, _b, subs) =>
      raise(player, type, ...subs),
    ),
  ],

  wornBags: STEP_FAMILIES.map(wornBag),
  // Adds up four sources for each suit: the pieces, the bonuses of its lines, the quenching and
  // the casting.
  attributes: (player) =>
    allSuits(player).flatMap((suit) => [
      ...suit.pieceAttrs(),
      ...suit.family.lines.map((line) => suit.lineAttrs(line)),
      ...suit.quench.attrs(),
      ...suit.cast.attrs(),
    ]),
  conditions: {
    [SUIT_GRADE_CONDITION]: (player, lines) => lowerLineGrade(allSuits(player), lines),
    [PART_GRADE_CONDITION]: (player, masType) => lowestPartGrade(allSuits(player), masType),
    // Counts the god suit alone, whereas the two conditions above look across all the suits.
    [GOD_SUIT_STEPS_CONDITION]: (player) => totalSteps(stepSuitOf(player, GOD_SUIT)),
  },
  listeners: [
    when(wornChanged, (player, bag) => {
      // stepUp relies on this after swapping a worn piece, as it schedules no push of its own.
      // Bags of other features are ignored.
      if (STEP_FAMILIES.some((family) => family.bag === bag)) announce(player);
    }),
  ],
});
