/*
 * Raises the monkeys and powers of the sixth edition in exchange for goods. A request goes through
 * `raise`, which checks the edition, has `raiseMonkey` or `raiseMagic` pay for the step that is
 * due and write it into `growth`, then refreshes power and tells the client. The same levels feed
 * attributes, card stars and a condition. They are a plain player record, so a new edition does
 * not reset them.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import {
  DemonTrack,
  foodOf,
  type GrowthStep,
  growthAttrs,
  magicRow,
  magicStep,
  monkeyRow,
  monkeyRows,
  monkeyStep,
} from "@/activity/demonDisplay/growth/rules";
import {
  type DemonGrowth,
  DemonPush,
  DemonRequest,
  GrowthOp,
  MAGICAL_STAR_CONDITION,
  SIXTH_EDITION,
} from "@/activity/demonDisplay/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { charge, countOf, giveConfigured, goodsGained, goodsSpent } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { editionFor, ensureRunning } from "./edition";

/**
 * A missing key means not yet activated. In `magic`, a 0 means activated but without a star.
 */
export const growth = playerRecord("demonGrowth", (): DemonGrowth => ({ monkeys: {}, magic: {} }));

const food = (): number => {
  // The first row's food stands for that of all monkeys. Without rows the id is 0.
  const [first] = monkeyRows();
  return first ? foodOf(first) : 0;
};

const sendGrowth = (player: Player): void =>
  player.push(DemonPush.growth, { is: countOf(player, food()), ...growth.of(player) });

/** Charges for the step that is due. It must be the one that was asked for. */
function pay(player: Player, op: GrowthOp, step: GrowthStep | undefined): void {
  // When no step is left, `step` is undefined and the request is refused here too.
  ensure(step?.op === op, "another step is due");
  charge(player, step.cost, GoodsReason.Upgrade);
}

function raiseMonkey(player: Player, op: GrowthOp, sonType: number): void {
  const { monkeys } = growth.of(player);
  const state = monkeys[sonType];
  // Paying comes before any change, so a refused charge leaves the monkey as it was.
  pay(player, op, monkeyStep(found(monkeyRow(sonType), "no such monkey"), state));
  if (!state) monkeys[sonType] = { grade: 1, star: 0 };
  else if (op === GrowthOp.Star) state.star++;
  else state.grade++;
}

function raiseMagic(player: Player, op: GrowthOp, sonType: number): void {
  const { magic } = growth.of(player);
  const star = magic[sonType];
  pay(player, op, magicStep(found(magicRow(sonType), "no such power"), star));
  // Must test for undefined, as 0 is a level of its own: undefined, 0, 1, 2 in turn.
  magic[sonType] = star === undefined ? 0 : star + 1;
}

function raise(player: Player, op: GrowthOp, sonType: number): void {
  ensureRunning(player);
  ensure(editionFor(player).look === SIXTH_EDITION, "another edition");
  if (op === GrowthOp.ActivateMagic || op === GrowthOp.StarMagic) raiseMagic(player, op, sonType);
  else raiseMonkey(player, op, sonType);
  refreshPower(player);
  sendGrowth(player);
}

const sendIfFood = (player: Player, goods: readonly { tid: number }[]): void => {
  // Waits for the commit, so that the count sent includes later changes of the same request.
  if (goods.some(({ tid }) => tid === food())) player.beforeCommit(sendGrowth);
};

export default defineServerFeature({
  cardStars: {
    [DemonTrack.Monkeys]: (player, monkey) => growth.of(player).monkeys[monkey]?.grade ?? 0,
    [DemonTrack.Magic]: (player, power) => growth.of(player).magic[power] ?? 0,
  },
  requests: Object.values(GrowthOp).map((op) =>
    on(DemonRequest.grow, [op, arg.count], (player, _op, sonType) => raise(player, op, sonType)),
  ),
  listeners: [when(goodsGained, sendIfFood), when(goodsSpent, sendIfFood)],
  attributes: (player) => growthAttrs(growth.of(player)),
  conditions: {
    [MAGICAL_STAR_CONDITION](player, power) {
      const { magic } = growth.of(player);
      // With magic { 1: 2, 2: 0, 3: 1 }, power "1" gives 2, an absent one 0, and no power at all
      // the sum, 3.
      return power ? (magic[Number(power)] ?? 0) : sumOf(Object.values(magic), (star) => star);
    },
  },
  onLogin: sendGrowth,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_DEMON_GOODS"),
});
