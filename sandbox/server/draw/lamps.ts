/*
 * Runs two draws in which a player lights lamps, the fire and the weapon soul. The record of a
 * kind holds the stage in l, counted from 1, the lit lamps with their prizes in r, and the sum
 * paid in rmb. A draw costs one item and lights a random dark lamp. When all of them burn, the
 * stage's great prize is won, the lamps go out and l moves on. Items left after the last stage are
 * exchanged for coins.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { GoldGoods } from "@/draw/gold/protocol";
import { FireLampOp, LampGoods, LampKind, LampPush, LampRequest, LampSwitch, lampSource } from "@/draw/lamps/protocol";
import { isOver, isStageLit, LAMPS, lampOdds, lampTerms, stageAwards } from "@/draw/lamps/rules";
import { parsePools } from "@/draw/shared/prizes";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { charge, countOf, giveConfigured, goodsGained } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { charged } from "../shop/payments";
import { giveOrMail, sendMail } from "../social/mail/mail";
import { drawPrize, GRAND_LUCK } from "./shared/drawPrizes";
import { award } from "./shared/draws";
import { refusable } from "./shared/refusable";

const KINDS = Object.values(LampKind);
/**
 * Typed as plain numbers, so that includes accepts the tid of any goods.
 */
const LIGHTS: readonly number[] = Object.values(LampGoods);

/**
 * Leaves out m, the number of stages, which infoOf takes from the rules whenever it is needed. As
 * a function it gives each kind its own r, so lamps lit in one do not show up in the other.
 */
const unlit = (): Omit<LampDrawInfo, "m"> => ({ l: 1, r: {}, rmb: 0 });
export const lamps = playerRecord("lamps", () => ({ [LampKind.Fire]: unlit(), [LampKind.WeaponSoul]: unlit() }));

const infoOf = (player: Player, kind: LampKind): LampDrawInfo => ({
  ...lamps.of(player)[kind],
  m: stageAwards(kind).length,
});

const pushLamps = (player: Player, kind: LampKind): void =>
  player.push(kind === LampKind.Fire ? LampPush.fire : LampPush.weaponSoul, infoOf(player, kind));

/** Once the last stage is won, what is left to light lamps with becomes draw coins. */
function exchangeRest(player: Player): void {
  for (const kind of KINDS) {
    const { item, worth } = lampTerms(kind);
    const left = countOf(player, item);
    // Goes on to the next kind, since one may be over while the other still has stages.
    if (left === 0 || !isOver(infoOf(player, kind))) continue;
    charge(player, [{ tid: item, count: left }], GoodsReason.Use);
    sendMail(player, { key: "lamps_over", goods: [{ tid: GoldGoods.coin, count: left * worth }] });
  }
}

/** Gives the great prize of the stage, and puts out its lamps. */
function winStage(player: Player, kind: LampKind): void {
  const record = lamps.of(player)[kind];
  // Read before l is raised: stage 1 is the award at index 0. Beyond the last stage there is no
  // award, and found refuses.
  const prize = found(stageAwards(kind)[record.l - 1], "no such stage");
  record.l++;
  record.r = {};
  pushLamps(player, kind);
  award(player, lampSource(kind), [{ ...prize, luck: GRAND_LUCK, isCertain: true }]);
  // Put off until just before the commit, so it counts what is left after the rest of this
  // request. It does nothing while stages remain.
  player.beforeCommit(exchangeRest);
}

function light(player: Player, kind: LampKind): void {
  const { r: lit } = lamps.of(player)[kind];
  // Picks among the dark lamps alone, so no lamp is lit twice and a stage takes exactly LAMPS
  // draws. With none dark there is nothing to pick, and found refuses.
  const lamp = found(player.world.pick(sequence(LAMPS).filter((place) => !lit[place])), "every lamp burns");
  const pools = parsePools(TemplateManager.getConfigText(lampOdds(kind)));
  // Starts from an empty record and without guarantees, so earlier draws have no say in this
  // prize.
  const prize = drawPrize(player.world, {}, { pools, guarantees: [] });
  // Noted before the push, so that the client is told of the new lamp with its prize.
  lit[lamp] = { itemId: prize.tid, count: prize.count };
  pushLamps(player, kind);
  award(player, lampSource(kind), [prize]);
}

/** Once all lamps burn, the great fire is claimed, while a weapon's soul wakes with one more draw. */
function draw(player: Player, kind: LampKind): void {
  ensureOpen(player, LampSwitch[kind]);
  const info = infoOf(player, kind);
  ensure(!isOver(info), "no stage left");
  // A fully lit fire must be claimed first. The weapon soul passes, because its next draw is what
  // wins the stage.
  ensure(kind === LampKind.WeaponSoul || !isStageLit(info), "the great prize waits");
  // Comes after the checks, so a refused draw costs nothing. The draw that wakes the weapon soul
  // costs an item like the others.
  charge(player, [{ tid: lampTerms(kind).item, count: 1 }], GoodsReason.Use);
  if (isStageLit(info)) winStage(player, kind);
  else light(player, kind);
}

function claim(player: Player): void {
  // The claim takes no item; the lamps already burning have paid for it.
  ensure(isStageLit(infoOf(player, LampKind.Fire)), "not every lamp burns");
  winStage(player, LampKind.Fire);
}

/** Whoever has paid enough since the draw opened gets something to light lamps with, once. */
function countPaid(player: Player, yuan: number): void {
  for (const kind of KINDS) {
    // What is paid while a draw is closed does not count towards its threshold.
    if (!isOpen(player, LampSwitch[kind])) continue;
    const record = lamps.of(player)[kind];
    const { item, threshold, gift } = lampTerms(kind);
    // True just for the payment that crosses the threshold, so it must be worked out before rmb
    // grows. With a threshold of 100 and 60 paid, 50 more makes 110 and brings the gift; the next
    // payment starts at 110 and brings none.
    const isReached = record.rmb < threshold && record.rmb + yuan >= threshold;
    record.rmb += yuan;
    if (isReached) giveOrMail(player, [{ tid: item, count: gift }], GoodsReason.Drop);
    pushLamps(player, kind);
  }
}

export default defineServerFeature({
  requests: [
    on(LampRequest.fire, [arg.oneOf(Object.values(FireLampOp))], (player, op) =>
      refusable(lampSource(LampKind.Fire), () =>
        op === FireLampOp.Claim ? claim(player) : draw(player, LampKind.Fire),
      ),
    ),
    on(LampRequest.weaponSoul, [], (player) =>
      refusable(lampSource(LampKind.WeaponSoul), () => draw(player, LampKind.WeaponSoul)),
    ),
  ],
  listeners: [
    when(charged, countPaid),
    when(goodsGained, (player, goods) => {
      // Items can still arrive after the last stage, from a purchase for example, and are then
      // exchanged as well.
      if (goods.some(({ tid }) => LIGHTS.includes(tid))) player.beforeCommit(exchangeRest);
    }),
  ],
  onLogin(player) {
    // Comes before the pushes and clears out items that were already in the bag at login.
    exchangeRest(player);
    for (const kind of KINDS) pushLamps(player, kind);
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_LAMP_GOODS"),
});
