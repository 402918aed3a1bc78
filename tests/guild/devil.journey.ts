/*
 * Takes two members of one guild through a whole demon hunt: chat, choice of squad, battle, late
 * arrival, lost link, reload and the claiming of rewards. Two clients act side by side, and what
 * would take too long to play is set directly on the server, such as the founding of the guild,
 * the boss's last point of life and the end of the camp. The steps form one chain, each needing
 * the state left by those before it.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { lastBand } from "@sandbox/server/guild/devil/bands";
import { endCamp } from "@sandbox/server/guild/devil/camps";
import { createGuild, findGuild, guildOf } from "@sandbox/server/guild/guilds";
import { admit, settle } from "@sandbox/server/guild/membership";
import { DEVIL_DAYS } from "@sandbox/server/guild/war/schedule";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { DevilStep } from "@/guild/devil/protocol";
import { WarTab } from "@/guild/war/rules";
import { skipToStage } from "./warSteps";

const WAR_ORDER = 310_320_101;
const MAIN = "FamilyKillDevilView > mainBtn";
/** Longer than its place on the page. */
const MESSAGE = "第一小队守东，第二小队守西。".repeat(2);

async function arrive(game: Game, name: string): Promise<void> {
  await game.login(name);
  await game.gm("unlock");
  await game.advance(3000);
}

const openPage = (game: Game) => game.openFrame(UIConst.FAMILY_WAR, WarTab.KillDevil);

/**
 * Expects the guild's page to be open with its main button ready to enter. The reward view serves
 * as the sign that the camp has loaded.
 */
async function enterCamp(game: Game): Promise<void> {
  await game.tap(MAIN);
  await game.until("FKDRewardView", 20_000);
}

/** What the camp's demon has left, and the life of each member, as the client shows them. */
const shownFight = (game: Game) =>
  game.evaluate(({ App }) => ({
    felled: App.fkd.battleInfo.kill,
    members: Object.values(App.fkd.battleInfo.tp?.[0] ?? {}).flat().length,
  }));

journey("two members hunt demons and are paid for them", async ({ game, newGame }) => {
  const bob = await newGame();
  await arrive(game, "ann");
  await arrive(bob, "bob");
  // Only the id leaves the server callback. Bob's own callback looks the guild up again by it,
  // which works because both players belong to the same world.
  const guildId = await game.onServer((player) => {
    const guild = createGuild(player.world, "青鸾阁", player);
    settle(guild, player);
    return guild.id;
  });
  await bob.onServer((player) => {
    const guild = findGuild(player.world, guildId);
    if (guild) admit(guild, player);
  });
  await openPage(game);
  await game.tap(MAIN);
  await game.until("选择小队");
  await openPage(bob);
  await game.type("msgInput", MESSAGE);
  await game.tap("sendBtn");
  await bob.tap("msgMask");
  expect(await bob.count(MESSAGE), "in its place, and in full").toBe(2);
  await bob.tap("yesBtn");
  // Both pick the same entry, so that they end up in one squad and the later count of members
  // comes to 2.
  for (const each of [game, bob]) {
    await each.tap(MAIN);
    await each.tap("FamilyWarBattleItem[1]");
    await each.tap("confirmBtn");
    await each.advance(500);
  }

  await skipToStage(game, DEVIL_DAYS, DevilStep.Battle);
  // It is for the leader to begin.
  const isCalled = (each: Game) => each.evaluate(({ RedPointUtils }) => RedPointUtils.checkFKDAllRp());
  // Read before anybody enters: ann, who founded the guild, has the dot, and bob does not.
  expect([await isCalled(game), await isCalled(bob)]).toEqual([true, false]);
  await game.onServer((player) => give(player, [{ tid: WAR_ORDER, count: 2 }], GoodsReason.Quiet));
  await game.tap(MAIN);
  await game.until("进入大营");
  await enterCamp(game);
  await game.onServer((player) => {
    const guild = guildOf(player);
    const boss = guild && lastBand(player.world, guild).camp?.armies[1].boss;
    // With one point of life left, the single skill used below is enough to fell the boss and
    // bring the count to 1.
    if (boss) boss.left = 1;
  });
  await game.tap("FamilyWarSkillItem[0]");
  await game.until("已斩 1");
  await game.tap("AwardBigBoxView");
  await game.advance(1000);
  // The rewards have to be cleared away first, as ann goes on in this same client.
  await closeRewards(game);

  // Whoever comes late, returns or has lost the link finds the fight as it stands.
  await bob.until("进入大营");
  await enterCamp(bob);
  // The link is lost inside the camp. Once restored, bob finds himself on the guild's page and has
  // to enter anew, so this covers more than a late arrival.
  await bob.dropLink();
  await bob.advance(2000);
  await bob.restoreLink();
  await bob.until("FamilyKillDevilView", 30_000);
  await enterCamp(bob);
  await game.reload();
  await openPage(game);
  await enterCamp(game);
  for (const each of [game, bob]) {
    await each.advance(2000);
    // Both clients must show one demon felled and two members, although one was reconnected and
    // the other reloaded.
    expect(await shownFight(each)).toEqual({ felled: 1, members: 2 });
  }

  // Ends the camp by hand, since the one felled boss does not finish the battle.
  await game.onServer((player) => {
    const guild = guildOf(player);
    if (guild) endCamp(player.world, guild);
  });
  for (const each of [game, bob]) {
    await each.until("closeBtn", 30_000);
    await each.tap("closeBtn");
    await each.until("FamilyKillDevilView", 20_000);
  }
  await game.tap("killBtn");
  await game.tap("claimBtn");
  await game.until("暂无斩魔奖励可领");
  // After a reload the numbers come from the server and not from what the client remembered of the
  // claim.
  await game.reload();
  const claims = (each: Game) => each.evaluate(({ App }) => [App.fkd.warInfo.kill, App.fkd.warInfo.kd]);
  // Ann has claimed and bob has not: her first number has gone to 0 and her second stands at 2,
  // while his are both still 1.
  expect([await claims(game), await claims(bob)]).toEqual([
    [0, 2],
    [1, 1],
  ]);
});
