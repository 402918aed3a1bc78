/*
 * Plays the lamp draws on the client's screens and checks the outcome in the server's records as
 * well. State that would take many draws to reach is written into the lamp record on the server,
 * after which the client is reloaded so that it sees it. The journeys then draw or claim, and
 * compare stage, lit lamps and goods held with what they were before.
 */
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { profileOf, updateProfile } from "@sandbox/server/core/player/profile";
import { lamps } from "@sandbox/server/draw/lamps";
import { updatePack } from "@sandbox/server/shop/packStates";
import { expect, type Game, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GoodsReason } from "@/core/goods/protocol";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { FireLampOp, LAMP_PACK_TAB, LampKind, LampRequest } from "@/draw/lamps/protocol";
import { LAMPS, lampTerms, stageAwards } from "@/draw/lamps/rules";
import { closeRewards } from "../pve/worldSteps";
import { doubleTap } from "./doubleTap";

/**
 * Gives the stage and the number of lit lamps as a pair that can be spread into an expected list.
 * Lit lamps are the keys of `r`, so two of them in stage 1 give [1, 2].
 */
const stageOf = (game: Game, kind: LampKind) =>
  game.onServer((player) => {
    const { l: stage, r: lit } = lamps.of(player)[kind];
    return [stage, Object.keys(lit).length];
  });

/** Without room for the great prize its claim is refused, and can be repeated once there is some. */
async function claimWithoutRoom(game: Game, tid = 0): Promise<void> {
  // Read before the size is set to 0, since the last step has to put the same value back.
  const cardBagSize = await game.onServer((player) => profileOf(player).cardBagSize);
  await game.onServer((player) => {
    // Takes all the player holds of the prize, so that after the repeated claim the amount held
    // must equal the prize's own count.
    charge(player, [{ tid, count: countOf(player, tid) }], GoodsReason.Use);
    updateProfile(player, { cardBagSize: 0 });
  });
  await game.tap("claimBtn");
  await game.until(/^背包放不下/);
  await game.onServer((player) => updateProfile(player, { cardBagSize }));
}

/** Lights all lamps but one, and shows the page anew. */
async function lightAllButOne(game: Game, kind: LampKind, frame: ScreenId): Promise<void> {
  await game.onServer((player) => {
    const record = lamps.of(player)[kind];
    // Writes the entries 1 to LAMPS - 1 and leaves lamp 0 as it was. An entry that is already
    // there is replaced, so the number of lit lamps does not grow by it.
    for (let lamp = 1; lamp < LAMPS; lamp++) record.r[lamp] = { itemId: lampTerms(kind).item, count: 1 };
  });
  // The record was changed without telling the client, which gets to know it by loading anew.
  await game.reload();
  await game.openFrame(frame);
}

async function draw(game: Game, target: string): Promise<void> {
  await doubleTap(game, target);
  await closeRewards(game);
}

journey("each draw lights a lamp, and with all nine the great prize can be claimed", async ({ game }) => {
  const kind = LampKind.Fire;
  await game.login("veteran");
  // The first stage award belongs to stage 1, where the veteran starts. It may be undefined as far
  // as the types know, hence the optional access further down.
  const { item, prize } = await game.onServer(() => ({ ...lampTerms(kind), prize: stageAwards(kind)[0] }));
  const oil = await held(game, item);
  await game.openFrame("FireLampLotteryFrame");
  await draw(game, "drawBtn");
  // The double tap has to count as a single draw: one oil less, still stage 1, one lamp lit.
  expect([await held(game, item), ...(await stageOf(game, kind))]).toEqual([oil - 1, 1, 1]);
  expect(await game.count("FireLampItem > redImg")).toBe(1);
  await game.tap("FireLampItem > itemView");
  expect(await game.count("FireLampItem > redImg")).toBe(0);

  await lightAllButOne(game, kind, "FireLampLotteryFrame");
  await draw(game, "drawBtn");
  await game.tap("drawBtn");
  // The tap just before came with all lamps lit and must not send another Light request, so the
  // one from the draw after the reload stands alone.
  expect(await game.requests(LampRequest.fire)).toEqual([[FireLampOp.Light]]);
  await claimWithoutRoom(game, prize?.tid);
  await draw(game, "claimBtn");
  // The claim moves stage 1 on to 2 and puts out all lamps.
  expect(await stageOf(game, kind)).toEqual([2, 0]);
  expect(await held(game, prize?.tid ?? 0)).toBe(prize?.count);
});

journey("with all lamps lit the next draw wakes the weapon's soul, until none is left", async ({ game }) => {
  const kind = LampKind.WeaponSoul;
  await game.login("veteran");
  const { item, last } = await game.onServer(() => ({ ...lampTerms(kind), last: stageAwards(kind).length }));
  await game.onServer((player) => {
    // Starts on the last stage that has an award, so that one more claim exhausts them.
    lamps.of(player)[kind].l = last;
  });
  await lightAllButOne(game, kind, "WeaponSoulLotteryFrame");
  await draw(game, "drawBtn");
  // The first draw lights the missing lamp, and this one claims the award and leads past the last
  // stage.
  await draw(game, "drawBtn");
  // What is left has become draw coins.
  expect([await held(game, item), ...(await stageOf(game, kind))]).toEqual([0, last + 1, 0]);
  expect(await game.sees("gotImg")).toBe(true);
  await game.tap("drawBtn");
  await game.until("本轮大奖已全部抽完");
});

journey("what a lamp has brought is shown again after a reload", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("FireLampLotteryFrame");
  // The link is cut at the draw's request, so the reward has to be shown by the client that loads
  // afterwards.
  await game.planCut({ at: "request", only: [LampRequest.fire], pushesAfter: 0 });
  await game.tap("drawBtn");
  await game.reload();
  await game.until("RewardBoxFrame");
  // The draw took effect once on the server, and the reload has not repeated it.
  expect(await stageOf(game, LampKind.Fire)).toEqual([1, 1]);
});

journey("the packs that came with the big one can be claimed even where paying is not allowed", async ({ game }) => {
  await game.login("veteran");
  const { item } = await game.onServer((player) => {
    const [big, free] = IndulgenceGiftCate.instance.getMasTypeTempByMas(DayPacks.FireLamp);
    // Both packs are recorded as bought once, without a payment. Either may be missing from the
    // configuration, and is then passed over.
    for (const pack of [big, free]) if (pack) updatePack(player, pack, { count: 1 });
    return lampTerms(LampKind.Fire);
  });
  const oil = await held(game, item);
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.openFrame("FireLampLotteryFrame", LAMP_PACK_TAB);
  await game.tap("TenDayPackItem[0] > buyBtn");
  // The claim shows in the oil, which must rise above the amount read before the frame was opened.
  await game.until(async () => (await held(game, item)) > oil);
});
