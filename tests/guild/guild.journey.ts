/*
 * Checks how membership changes reach the screens of those concerned. The first journey runs two
 * clients in one world, so an act by ann, such as accepting, promoting or renaming, must show on
 * bob's screen without his asking. The second and third use one player to test timing: an
 * admission that arrives while another window is open, and a notice still on its way when its
 * window closes. Acts go through the interface, and results are read from the screen or straight
 * from the server's guild.
 */
import { allGuilds, guildOf } from "@sandbox/server/guild/guilds";
import { tellMembers } from "@sandbox/server/guild/info";
import { admit } from "@sandbox/server/guild/membership";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { UIConst } from "@/core/ui/UIConst";
import { Position } from "@/guild/model/positions";

/** A guild of residents. */
const TAKEN = "青云阁";
/** Puts the guild at the head of the list. */
const RENOWN = 1_000_000;
/** Longer than its place in the town. */
const NOTICE = "周末仙盟大战，全员参战。".repeat(8);

async function enter(game: Game, openId: string): Promise<void> {
  await game.login(openId);
  await game.gm("unlock");
  await game.gm("give 100201601 500");
}

async function openGuild(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("family");
}

/**
 * Gives 0 for a player without a guild, which the first journey relies on after bob has left.
 */
const positionOf = (game: Game) => game.onServer((player) => guildOf(player)?.members[player.id]?.pd ?? 0);

journey("two players meet in a guild, where each sees what the position allows", async ({ game: ann, newGame }) => {
  await enter(ann, "ann");
  await openGuild(ann);
  await ann.tap("创立仙盟");
  await ann.tap("createBtn");
  expect(await positionOf(ann)).toBe(Position.Leader);
  await ann.onServer((player) => {
    const guild = guildOf(player);
    if (!guild) return;
    // These fields are written past the usual requests, so tellMembers has to follow for the
    // members' clients to learn of them.
    guild.built = RENOWN;
    guild.notice = NOTICE;
    tellMembers(player.world, guild);
  });

  await ann.tap("详情");
  await ann.tap("renameBtn");
  // The taken name must be refused with the pop-up still open, since the second name is typed into
  // the same input. Only after that one is the pop-up expected to be gone.
  await ann.type("FamilyChangeNamePop > nameInput", TAKEN);
  await ann.tap("FamilyChangeNamePop > okBtn");
  await ann.type("FamilyChangeNamePop > nameInput", "新盟");
  await ann.tap("FamilyChangeNamePop > okBtn");
  expect([await ann.sees("FamilyChangeNamePop"), await ann.sees("盟主：ann")]).toEqual([false, true]);
  expect(await ann.onServer((player) => guildOf(player)?.name)).toBe("新盟");

  const bob = await newGame();
  await enter(bob, "bob");
  await openGuild(bob);
  // Index 0 is ann's guild only because her renown was raised above.
  await bob.tap("FamilySelectItem[0] > joinBtn");
  expect(await bob.sees("已申请")).toBe(true);
  await ann.tap("applicantsTab");
  await ann.tap("FamilyApplyItem[0] > head");
  await ann.until("PlayerInfoAlert > bob");
  await ann.tap("PlayerInfoAlert > closeBtn");
  await ann.tap("FamilyApplyItem[0] > acceptBtn");
  expect(await positionOf(bob)).toBe(Position.Member);
  expect(await bob.sees("FamilyMainView")).toBe(true);
  expect(await bob.sees("applicantsTab")).toBe(false);
  await bob.tap("noticeMask");
  expect(await bob.count(NOTICE), "in its place, and in full").toBe(2);
  await bob.tap("yesBtn");

  await ann.tap("成员");
  await ann.tap("FamilyMemberItem[1]");
  await ann.tap("upBtn");
  await ann.tap("yesBtn");
  expect(await positionOf(bob)).toBe(Position.Elder);
  expect(await bob.sees("applicantsTab")).toBe(true);

  // Bob opens the details before ann renames the guild, so both places that show the name must
  // change while he watches.
  await bob.tap("详情");
  await ann.tap("FamilyPlayerInfoPop > closeBtn");
  await ann.tap("详情");
  await ann.tap("renameBtn");
  await ann.type("FamilyChangeNamePop > nameInput", "别名");
  await ann.tap("FamilyChangeNamePop > okBtn");
  expect(await bob.count("别名"), "above and in the list of guilds").toBe(2);

  await bob.reload();
  await openGuild(bob);
  await bob.tap("详情");
  await bob.tap("leaveBtn");
  await bob.tap("yesBtn");
  expect(await positionOf(bob)).toBe(0);
  expect(await bob.sees("FamilyFrame")).toBe(false);
  await openGuild(bob);
  await bob.tap("FamilySelectItem[0] > joinBtn");
  // The pattern leaves the remaining time open, as it depends on the moment of the attempt.
  expect(await bob.sees(/^离开仙盟不久，.+后可再次加入$/)).toBe(true);
});

journey("whoever is taken in while looking at his bag is not led back to where guilds are sought", async ({ game }) => {
  await enter(game, "ann");
  await openGuild(game);
  await game.tap("FamilySelectItem[0] > joinBtn");
  await game.openFrame(UIConst.BAG);
  await game.onServer((player) => {
    // The guild is found by its applicants, so the journey need not know which one stood first in
    // the list.
    const guild = allGuilds(player.world).find(({ applicants }) => applicants.includes(player.id));
    if (guild) admit(guild, player);
  });
  // The admission starts on the server and not with a tap here, so the client's state is polled
  // until the news arrives.
  await expect.poll(() => game.evaluate(({ App }) => App.family.isJoin)).toBe(true);
  await game.closeFrame(UIConst.BAG);
  // Gives a wrongly opened window time to appear before the check that none is open.
  await game.advance(1000);
  expect(await game.evaluate(({ App }) => App.ui.existUI)).toBe(false);
});

journey("a notice counts that was typed just before the screen closed", async ({ game }) => {
  await enter(game, "ann");
  await openGuild(game);
  await game.tap("创立仙盟");
  await game.tap("createBtn");
  await game.evaluate(() => {
    // The original action is taken out before it is replaced, otherwise the wrapper would call
    // itself. It is called with the SDK as its receiver, and each answer is held back for 200 ms.
    const { gameExtraAction } = vyrPlatSdk;
    vyrPlatSdk.gameExtraAction = (action, data, answer) =>
      gameExtraAction.call(vyrPlatSdk, action, data, (result) => void setTimeout(() => answer?.(result), 200));
  });
  await game.type("noticeTxt", "今晚八点集合");
  // With answers delayed, the window closes while the typed notice may still be pending. The
  // server is therefore polled for the text.
  await game.tap("closeBtn");
  await expect.poll(() => game.onServer((player) => guildOf(player)?.notice)).toBe("今晚八点集合");
});
