/*
 * Plays the cross-server arena, first with two clients in one match and then with a single player
 * up to the finals. The helpers open the arena for a named player, check that the fighters stand
 * apart, and close whichever result appears. Matches are confirmed on the screen, while their
 * outcome is read from the server's record. In the finals the clock is moved forward and the
 * client reloaded, so that each stage is seen afresh.
 */
import { crossInfoOf } from "@sandbox/server/pvp/crossArena/crossArena";
import { ladderOf } from "@sandbox/server/pvp/crossArena/ladder";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { receive } from "@tests/support/steps";
import { CROSS_ARENA_TICKET } from "@/pvp/crossArena/protocol";

const infoOf = (game: Game) => game.onServer(crossInfoOf);

async function openArena(game: Game, openId: string): Promise<void> {
  await game.login(openId);
  await game.gm("unlock");
  await game.advance(3000);
  await game.openFrame("CrossArenaFrame");
}

/** Once both have walked, neither may hide the other. */
async function expectApart(game: Game): Promise<void> {
  const gap = () =>
    game.evaluate(({ App }) => {
      const { x, y, selectedFoe: foe } = App.player.playerHandler;
      // Without a chosen foe the distance counts as 0, which keeps the caller waiting until there
      // is one.
      return foe ? Math.hypot(foe.x - x, foe.y - y) : 0;
    });
  await game.until(async () => (await gap()) > 0, 20_000);
  // The first gap above 0 only tells that the foe is there. Both then get 2.5 seconds to walk
  // before the gap is measured: 30 across and 40 down make 50, which fails, while 60 and 80 make
  // 100, which passes.
  await game.advance(2500);
  expect(await gap()).toBeGreaterThan(60);
}

async function closeResult(game: Game): Promise<void> {
  const results = ["PvPWinFrame", "PvPLoseFrame"];
  // Either result will do, since these journeys don't depend on who wins. Both frames are asked
  // about on each try, and a fight may take up to 200 seconds.
  await game.until(async () => (await Promise.all(results.map((each) => game.sees(each)))).includes(true), 200_000);
  await game.tap(`${(await game.sees("PvPWinFrame")) ? "PvPWinFrame" : "PvPLoseFrame"} > closeBtn`);
  await game.until("CrossArenaHomeView", 30_000);
}

journey("two players meet in a match of the ladder, and both come back to it", async ({ game, newGame }) => {
  const bob = await newGame();
  await openArena(game, "ann");
  await openArena(bob, "bob");
  await game.tap("startBtn");
  await bob.tap("startBtn");
  // Both sides have to agree, so both are confirmed before the test waits for anything in the
  // fight.
  for (const each of [game, bob]) await each.tap("yesBtn");
  await expectApart(game);
  await closeResult(game);
  await closeResult(bob);
  const [ann, other] = [await infoOf(game), await infoOf(bob)];
  expect(ann.log[0]?.n.name).toBe("bob");
  // The two victories add up to 1 only if one player has won and the other has not, whichever it
  // is.
  expect(ann.victory + other.victory).toBe(1);
});

journey("automatic matching goes on when the other side declines", async ({ game, newGame }) => {
  const bob = await newGame();
  await openArena(game, "ann");
  await openArena(bob, "bob");
  await game.tap("autoCheckBox");
  await game.until("CrossArenaMatchFrame");
  await bob.tap("startBtn");
  await game.tap("yesBtn");
  await game.advance(5000);
  // The player has agreed and Bob hasn't answered, so the matching frame is away. Once Bob
  // declines it has to come back without another tap on the start button.
  expect(await game.sees("CrossArenaMatchFrame")).toBe(false);
  await bob.tap("noBtn");
  await game.until("CrossArenaMatchFrame", 10_000);
  await game.until("yesBtn", 20_000);
  await game.tap("yesBtn");
  await closeResult(game);
  expect((await infoOf(game)).log[0]?.n.name).not.toBe("bob");
});

journey("a lone player fights a copy, and on Sunday supports somebody in the finals", async ({ game }) => {
  await game.login("veteran");
  // Four bits are set, for the boxes 0 to 3. The item tapped below has index 4, and claiming its
  // box adds the fifth bit: 0b1111 becomes 0b11111.
  await game.onServer((player) => Object.assign(ladderOf(player), { wins: 16, boxes: 0b1111 }));
  await game.openFrame("CrossArenaFrame");
  // The boxes that are behind the player make room for the one that waits.
  await game.tap("CrossArenaHomeItem[4] > boxBtn");
  await closeRewards(game);
  expect((await infoOf(game)).boxes).toBe(0b11111);
  await game.tap("startBtn");
  await game.until("yesBtn", 20_000);
  await game.tap("yesBtn");
  await expectApart(game);
  await closeResult(game);
  const { new_all_count: fought, count: left } = await infoOf(game);
  expect(fought).toBe(1);

  await receive(game, CROSS_ARENA_TICKET);
  await game.tap("buyCountBtn");
  await game.tap("GoodsDetailsTipFrame > sellBtn");
  // The number left was read before the ticket was used, so one ticket has to raise it by exactly
  // one.
  await game.until(async () => (await infoOf(game)).count === left + 1);

  await game.gm("clock 144");
  await game.reload();
  await game.openFrame("CrossArenaFrame");
  await game.tap("CrossArenaFinalsItem[3]");
  await game.tap("yesBtn");
  await game.until(async () => Object.keys((await infoOf(game)).mstand).length === 1);
  await game.gm("clock 11");
  await game.reload();
  // Once the finals are over, the support given has left mstand, which is empty again, and appears
  // in supports with its result.
  expect(await infoOf(game)).toMatchObject({ status: 4, mstand: {}, supports: [{ r: 1 }] });
  await game.openFrame("CrossArenaFrame");
  await game.until("WorldRankFrame");
  await game.closeFrame("WorldRankFrame");
  await game.until("CrossArenaFinalsView", 10_000);
  await game.advance(2000);
  // The ranking opened by itself on entry. After it has been closed it must stay away, so the test
  // gives it two more seconds to come back.
  expect(await game.sees("WorldRankFrame")).toBe(false);
});
