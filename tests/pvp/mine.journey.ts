/*
 * Plays the mine: one player takes a guarded vein and collects its pay, then two players take the
 * same vein from each other. Which vein somebody holds and how much ore he has are read from the
 * server, while the fights are started on the screen. The clock is moved between taking a vein and
 * being paid, so that there is something to collect. Raids and foes are arranged on the server, as
 * they would otherwise depend on chance.
 */
import { countOf } from "@sandbox/server/core/goods/inventory";
import { raid } from "@sandbox/server/pvp/mine/conquest";
import { minerOf, minersRevenge, sendMiner } from "@sandbox/server/pvp/mine/miners";
import { residents } from "@sandbox/server/social/people/people";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { Currency } from "@/core/goods/currencies";

/** Of the first floor, a vein that nobody holds, and one with a monster. */
const FREE = 106;
const GUARDED = 104;

const oreOf = (game: Game): Promise<number> => game.onServer((player) => countOf(player, Currency.minestoen));
const veinOf = async (game: Game): Promise<number> => (await game.onServer(minerOf)).nid;

journey("a player wins a vein beneath the sky palace, which pays for eight hours away", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openLingXiao());
  await game.tap("building_3");
  await game.tap("slots0");
  await game.tap("attackBtn");
  await game.until("BaseSweepView");
  await game.advance(3000);
  // The slots follow the veins' numbers on this floor: slots0 is vein 101, and slots5 is vein 106,
  // the free one used below.
  expect(await veinOf(game)).toBe(101);
  // Nobody comes for the vein meanwhile.
  await game.onServer((player) => raid.cancel(player));
  await game.gm("clock 8");
  await game.reload();
  const before = await oreOf(game);
  await game.openFrame("MineFrame");
  await game.tap("slots0 > boxView");
  await game.until(async () => (await oreOf(game)) > before);
  expect(await game.sees("slots0 > boxView")).toBe(false);

  await closeRewards(game);
  // Two quick taps must open a single popup, not one on top of the other.
  await game.doubleTap("MineView > findBtn");
  expect(await game.count("MineItemPop")).toBe(1);
  await game.tap("MineItemPop > closeBtn");
  await game.tap("MineView > rankBtn");
  await game.tap("stageBtn");
  await game.tap("ClaimRow[0] > claimBtn");
  await game.until(async () => (await game.onServer(minerOf)).stages === 1);
});

journey("two players fight for a vein: one is paid for what he dug, and takes revenge", async ({ game, newGame }) => {
  const bob = await newGame();
  await game.login("ann");
  await bob.login("bob");
  for (const each of [game, bob]) await each.gm("unlock");
  await bob.gm("level 300");
  // The commands have changed the players on the server, and the reload lets both clients start
  // from that state.
  for (const each of [game, bob]) await each.reload();
  await game.openFrame("MineFrame");
  await game.tap("slots5");
  await game.tap("attackBtn");
  await game.until(async () => (await veinOf(game)) === FREE);
  await game.closeFrame("MineFrame");
  await game.gm("clock 1");
  await bob.reload();
  await bob.openFrame("MineFrame");
  await bob.tap("slots5");
  await bob.tap("attackBtn");
  await bob.until(async () => (await veinOf(bob)) === FREE);

  // He had yet to choose between that vein and another when he left.
  await game.onServer((player) => void Object.assign(minerOf(player), { offer: { nid: GUARDED, holder: 0 } }));
  // The ore is read before the frame opens, so the 24 pieces are counted whenever they arrive
  // between the opening and the last popup.
  const before = await oreOf(game);
  await game.openFrame("MineFrame");
  await game.tap("MineRewardPop > confirmBtn");
  await game.tap("MineSelectPop > giveUpBtn");
  expect(await oreOf(game)).toBe(before + 24);
  await game.gm("give 100201601 1000");
  await game.gm("level 300");
  await game.tap("reportBtn");
  await game.tap("FightRecordItem[0] > answerBtn");
  await game.onServer((player) => {
    // One resident is noted as a foe next to Bob, so the list of revenge holds two. Which of them
    // comes first matters for the button tapped afterwards.
    minersRevenge.note(player, residents(player.world)[0]?.id ?? 0);
    sendMiner(player);
  });
  expect(await game.count("RevengeFoeItem"), "somebody else has robbed the player meanwhile").toBe(2);
  await game.tap("revengeBtn1");
  await game.until(async () => (await veinOf(game)) === FREE);
  await game.reload();
  // The vein has one holder at a time: once the player has it back, Bob's number is 0, which
  // stands for no vein.
  expect([await veinOf(game), await veinOf(bob)]).toEqual([FREE, 0]);
});
