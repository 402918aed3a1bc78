/*
 * Plays the two contests between guilds, the war and the duel, with two leaders on one server.
 * Both sides sign up through the page, then the server's clock is moved to the stage that is
 * wanted, which counts for both players at once. Fights are partly prepared or inspected in the
 * server's state, while the steps of the players go through taps. A separate journey puts a player
 * out of his guild while he is choosing a squad.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { duelOf, felledOf } from "@sandbox/server/guild/duel/duels";
import { createGuild, guildOf } from "@sandbox/server/guild/guilds";
import { part, settle } from "@sandbox/server/guild/membership";
import { battles } from "@sandbox/server/guild/war/battles";
import { histories } from "@sandbox/server/guild/war/rosters";
import { DUEL_DAYS, WAR_DAYS } from "@sandbox/server/guild/war/schedule";
import { found } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { DuelStep } from "@/guild/duel/protocol";
import { GuildNews } from "@/guild/model/GuildNews";
import { WarPhase } from "@/guild/war/protocol";
import { WarTab } from "@/guild/war/rules";
import { skipToStage } from "./warSteps";

const WAR_ORDER = 310_320_101;

/** A player with a guild of his own. */
async function lead(game: Game, name: string, guild: string): Promise<void> {
  // The guild is made on the server and its founder settled in it there, so no page is needed. The
  // pauses let the client take in what has changed.
  await game.login(name);
  await game.gm("unlock");
  await game.advance(3000);
  await game.onServer((player) => settle(createGuild(player.world, guild, player), player));
  await game.advance(500);
}

/**
 * The same button serves twice: the first tap signs the guild up, and once its caption asks for a
 * squad, the second opens the choice. Without the wait between them, the second tap could come
 * before the answer.
 */
async function signUp(game: Game): Promise<void> {
  await game.openFrame(UIConst.FAMILY_WAR, WarTab.War);
  await game.tap("FamilyWarView > mainBtn");
  await game.until("选择小队");
  await game.tap("FamilyWarView > mainBtn");
  await game.tap("FamilyWarBattleItem[1]");
  await game.tap("confirmBtn");
  await game.advance(500);
}

/**
 * The button of the sign-up is also the way into the fight once the battle stage has come. The
 * wait is long because the map has to load.
 */
async function enterBattle(game: Game): Promise<void> {
  await game.openFrame(UIConst.FAMILY_WAR, WarTab.War);
  await game.tap("FamilyWarView > mainBtn");
  await game.until("FamilyWarTopView", 20_000);
}

journey("two players lead their guilds through a war", async ({ game, newGame }) => {
  const bob = await newGame();
  await lead(game, "ann", "青鸾阁");
  await lead(bob, "bob", "白鹿门");
  // Both guilds have to be signed up before the clock moves on, or there is nobody to match them
  // with.
  for (const each of [game, bob]) await signUp(each);
  await skipToStage(game, WAR_DAYS, WarPhase.Matched);
  await game.until("白鹿门");
  // The choice of a squad is left open on purpose, to see that the start of the battle closes it.
  await game.tap("FamilyWarView > mainBtn");
  await game.until("FamilyWarBattlePop");

  await skipToStage(game, WAR_DAYS, WarPhase.Battle);
  await game.until(async () => !(await game.sees("FamilyWarBattlePop")));
  for (const each of [game, bob]) await each.closeFrame(UIConst.FAMILY_WAR);
  await game.onServer((player) => give(player, [{ tid: WAR_ORDER, count: 4 }], GoodsReason.Quiet));
  for (const each of [game, bob]) await enterBattle(each);
  await game.advance(6000);
  await game.tap("SectWarChatView > openBtn");
  await game.type("SectWarChatView > input", "青鸾在此");
  await game.tap("SectWarChatView > sendBtn");
  // Besides the list, his fighter says it on the map.
  await game.until("MapChatPop > 青鸾在此");
  await game.tap("SectWarChatView > openBtn");
  // The price is a part of the skill, and no tip of its own covers the fight.
  await game.tap("FamilyWarSkillItem[0] > costIcon");
  expect(await game.sees("GoodsDetailsTipFrame")).toBe(false);
  await game.advance(3000);
  // Gives a list for each army with one entry for each soldier, true if he has lost strength: 900
  // left of a power of 1000 gives true. The battle is the one whose first guild has an id above 8.
  // Without such a battle the result is undefined, and the check fails.
  const lives = () =>
    game.onServer(({ world }) =>
      battles
        .all(world)
        .find(({ guilds: [own] }) => own > 8)
        ?.armies.map(({ soldiers }) => Object.values(soldiers).map(({ left, power }) => left < power)),
    );
  // Two armies of one fighter each, and both have been hit.
  expect(await lives()).toEqual([[true], [true]]);

  // Whoever has lost the link is told that it goes on, and comes back to the fight as it stands.
  await game.reload();
  // The dot on the war's button is on while a fight goes on without him, and off once he is back
  // in it.
  const isCalled = () => game.evaluate(({ RedPointUtils }) => RedPointUtils.checkFamilyWarRp());
  expect(await isCalled()).toBe(true);
  await enterBattle(game);
  await game.advance(3000);
  expect(await isCalled()).toBe(false);
  const foe = await game.evaluate(({ App }) => App.familywar.battleInfo.tp?.[1]?.[2]?.[0]);
  // The foe's wounds have to be there after the return. If his strength is missing, infinity takes
  // its place, and the check fails instead of passing by accident.
  expect(foe?.hp).toBeGreaterThan(foe?.lefthp ?? Number.POSITIVE_INFINITY);

  await skipToStage(game, WAR_DAYS, WarPhase.Over);
  // The result opens by itself for both, and closing it leads back from the map to the war's page.
  for (const each of [game, bob]) {
    await each.until("closeBtn", 30_000);
    await each.tap("closeBtn");
    await each.until("FamilyWarView", 20_000);
  }
  const history = (each: Game) =>
    each.onServer((player) => {
      const guild = guildOf(player);
      return guild ? histories.of(player.world, guild).wars.map(({ rr }) => rr) : [];
    });
  // Either side may win, so the two lists are joined and sorted: [1] and [0] become [0, 1]. A war
  // recorded twice for a guild would make the list too long.
  expect([...(await history(game)), ...(await history(bob))].sort()).toEqual([0, 1]);
});

journey("the choice of a squad closes for whoever is put out of the guild meanwhile", async ({ game }) => {
  await lead(game, "ann", "青鸾阁");
  await game.openFrame(UIConst.FAMILY_WAR, WarTab.War);
  await game.tap("FamilyWarView > mainBtn");
  await game.until("选择小队");
  await game.tap("FamilyWarView > mainBtn");
  await game.until("FamilyWarBattlePop");
  // Done on the server, as if somebody else had removed him while the pop-up was open.
  await game.onServer((player) => part(found(guildOf(player), "no guild"), player, GuildNews.Removed));
  await game.advance(500);
  // Only the choice closes. The page beneath it stays open.
  expect([await game.sees("FamilyWarBattlePop"), await game.sees("FamilyWarView")]).toEqual([false, true]);
});

journey("a guild's leader fells a foe in a duel and claims the reward", async ({ game, newGame }) => {
  const bob = await newGame();
  await lead(game, "ann", "青鸾阁");
  await lead(bob, "bob", "白鹿门");
  // Each leader enters his own guild, and a duel needs both.
  for (const each of [game, bob]) {
    await each.openFrame("FamilyDuelFrame");
    await each.tap("FamilyDuelView > mainBtn");
    await each.advance(500);
  }
  await skipToStage(game, DUEL_DAYS, DuelStep.Fight);
  await game.until("fightBtn");
  // The foe is worn out already.
  await game.onServer((player) => {
    // Written straight into the duel's state, so that the first blow fells the foe and the outcome
    // doesn't depend on the strength of the two.
    for (const foe of Object.values(duelOf(player)?.foes.fighters ?? {})) foe.left = 1;
  });
  await game.tap("fightBtn");
  // The first wait is for the fight itself, and the second for the return to the duel's page when
  // it is over.
  await game.until("FamilyDuelSideView", 20_000);
  await game.until("FamilyDuelView", 60_000);
  expect(
    await game.onServer((player) => felledOf(duelOf(player)?.foes ?? { guild: 0, fighters: {}, claimed: [] })),
  ).toBe(1);
  await game.until("领取胜方奖励");
  // It can be claimed as soon as the foes have fallen, long before the duel's hour is over.
  expect(await game.evaluate(({ RedPointUtils }) => RedPointUtils.checkFamilyDuelRp())).toBe(true);
  await game.tap("FamilyDuelView > mainBtn");
  await game.advance(500);
  // The claim and the score are checked after a reload, so they don't rest on what the client
  // remembered.
  await game.reload();
  expect(await game.onServer((player) => duelOf(player)?.own.claimed)).toHaveLength(1);
  await game.openFrame("FamilyDuelFrame");
  expect(await game.textOf("scoreTxt")).toBe("1 : 0");
});
