/*
 * Plays through the life of a band and the care of its beast. In the first journey three clients
 * share one world: captain, applicant and invited player act in turn, and later steps rely on the
 * seats and ids that earlier ones left. In the second a veteran founds a band alone, feeds the
 * beast, takes rewards and a herb, and waits out a skin. Taps drive the clients, while `onServer`
 * sets up or reads the state that the screens should agree with.
 */
import { DAY, type Player } from "@sandbox/server/runtime";
import { personById, residents } from "@sandbox/server/social/people/people";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import { bandOf, createBand } from "@sandbox/server/warband/bands";
import { bind, release } from "@sandbox/server/warband/factory/bonds";
import { beastFurnace } from "@sandbox/server/warband/furnace";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { BEAST_EXP, BEAST_SPEED_UP, SKIN_POINT } from "@/warband/beast/rules";
import { WorkEnd } from "@/warband/factory/protocol";

async function enter(game: Game, openId: string): Promise<void> {
  await game.login(openId);
  await game.gm("unlock");
  await game.gm("give 100201601 1000");
}

/** Nobody but players is left to invite. */
function employResidents({ world }: Player): void {
  // A resident who has a band already is left alone; the others each found one under their own
  // name.
  for (const person of residents(world)) if (!bandOf(person)) createBand(world, person.name, person);
}

const openBand = (game: Game) => tapGrouped(game, "group_social", "battle_team");

/** Whoever looks for a band first hears how they began. */
async function passStory(game: Game): Promise<void> {
  await game.tap("BTeamOpenPrePop > closeBtn");
  await game.tap("enterBtn");
}

/**
 * Reads the server's record, so a check does not depend on what the client happens to show. It
 * gives undefined for a player without a band.
 */
const bandSeenBy = (game: Game) => game.onServer((player) => bandOf(player));

journey("a captain founds a band, invites one player and accepts another", async ({ game: ann, newGame }) => {
  await enter(ann, "ann");
  await openBand(ann);
  // The story can be left and taken up again.
  await ann.tap("BTeamOpenPrePop > closeBtn");
  await ann.tap("BattleTeamOpenView > goBtn[0]");
  await ann.until("AthenaChatSelItem[0]", 20_000);
  await ann.tap("AthenaChatSelItem[0]");
  await ann.until("BTeamOpenPrePop > rewardGroup", 20_000);
  await ann.tap("BTeamOpenPrePop > rewardGroup");
  await ann.until(async () => !(await ann.sees("BTeamOpenPrePop")));
  await closeRewards(ann);
  expect(await ann.sees("战队缘起")).toBe(false);
  await ann.tap("enterBtn");
  await ann.tap("createBtn");
  await ann.type("BattleTeamCreatePop > nameInput", "破军");
  await ann.tap("BattleTeamCreatePop > okBtn");
  // The first name founds no band, and the popup stays open for the second.
  expect(await bandSeenBy(ann)).toBeUndefined();
  await ann.type("BattleTeamCreatePop > nameInput", "新队");
  await ann.tap("BattleTeamCreatePop > okBtn");
  expect(await ann.sees("BTeamCyclePreView")).toBe(true);
  const annId = await ann.onServer(({ id }) => id);

  const cid = await newGame();
  await enter(cid, "cid");
  await cid.evaluate(({ SwitchHelps }) => SwitchHelps.openBattleTeamEudemon());
  // It leads to where bands are found.
  await cid.until("你还没有加入战队");
  await passStory(cid);
  await cid.tap("BattleTeamJoinView > joinBtn");
  // The player applies while bound to a resident, and the bond ends before the captain looks at
  // the applicants.
  await cid.onServer((player) => bind(player, personById(player.world, FIRST_RESIDENT)));
  await cid.tap("BattleTeamJoinItem[0] > joinBtn");
  await cid.onServer(({ world, id }) => release(world, id, WorkEnd.Served));
  await ann.tap("applyBtn");
  await ann.tap("BattleTeamApplyListItem[0] > acceptBtn");
  await ann.tap("BattleTeamApplyPop > closeBtn");
  const cidId = await cid.onServer(({ id }) => id);

  const bob = await newGame();
  await enter(bob, "bob");
  // By now ann and cid have a band, so with the residents taken too, bob is the one left to
  // invite. It is done before the popup opens, so that the first `inviteBtn` is his.
  await ann.onServer(employResidents);
  await ann.tap("BtmMenberItem[2]");
  await ann.tap("BattleTeamInvitaPop > inviteBtn");
  await ann.tap("BattleTeamInvitaPop > closeBtn");
  await bob.tap("inviteBtn");
  await bob.tap("BattleTeamInvitationPop > acceptBtn");
  const bobId = await bob.onServer(({ id }) => id);
  // The captain stands first and the others follow in the order they joined: seat 0 is ann, 1 is
  // cid and 2 is bob. The later taps on `BtmMenberItem` count on these seats.
  expect(await bandSeenBy(bob)).toMatchObject({ name: "新队", captain: annId, members: [annId, cidId, bobId] });

  await openBand(bob);
  // Seat 3 is the first empty one, since seats 0 to 2 are taken.
  await bob.tap("BtmMenberItem[3]");
  expect(await bob.sees("只有队长才能邀请")).toBe(true);
  expect(await bob.sees("renameBtn")).toBe(false);

  await ann.tap("renameBtn");
  await ann.type("BattleTeamRenamePop > nameInput", "别名");
  await ann.tap("BattleTeamRenamePop > okBtn");
  expect(await ann.sees("BattleTeamRenamePop")).toBe(false);
  // A fresh client has to get the new name from the server.
  await bob.reload();
  await openBand(bob);
  expect(await bob.sees("别名")).toBe(true);

  await bob.tap("BtmMenberItem[2]");
  await bob.tap("leaveBtn");
  await bob.tap("确定");
  expect(await bob.sees("BattleTeamJoinView")).toBe(true);
  expect((await bandSeenBy(ann))?.members).not.toContain(bobId);

  // When the captain removes cid, a band frame with a popup on top is open there, and the popup
  // must not outlive the membership.
  await cid.openFrame(UIConst.BATTLE_TEAM_DRAW);
  await cid.tap("descBtn");
  await ann.tap("BtmMenberItem[1]");
  await ann.tap("removeBtn");
  await ann.tap("确定");
  await cid.until("BattleTeamJoinView");
  expect([await cid.sees("DrawRewardPreviewPop"), await cid.sees(/已请你离开战队/)]).toEqual([false, true]);
});

journey("the band feeds its beast and takes what that brings", async ({ game }) => {
  await game.login("veteran");
  await openBand(game);
  // Unlike the newcomers above, the veteran has no story to pass first.
  await game.tap("createBtn");
  await game.type("BattleTeamCreatePop > nameInput", "新队");
  await game.tap("BattleTeamCreatePop > okBtn");
  await game.gm(`give ${BEAST_EXP} 50`);
  await game.tap("灵岛");
  await game.tap("BTeamManagerEnterItem[0]");
  expect(await game.sees("敬请期待")).toBe(true);
  await game.tap("护队神兽");
  await game.tap("ball");
  expect(await game.sees(/0\.3%/)).toBe(true);
  await game.tap("targetBtn");
  await game.tap("等级奖励");
  await game.tap("领取");
  await closeRewards(game);

  await game.tap("closeBtn");
  await game.gm(`give ${SKIN_POINT} 200`);
  await game.tap("skinBtn");
  await game.doubleTap("EudemonFourGlodPop > starBtn");
  await game.until("EudemonSkinStarPop");
  await game.tap("EudemonSkinStarPop > closeBtn");
  await game.tap("EudemonFourGlodPop > illBtn");
  await game.tap("EudemonFourGlodPop > closeBtn");
  await game.tap("RefiningItem[0] > lockBtn");
  await game.tap("addBtn");
  await game.gm(`give ${BEAST_SPEED_UP} 9000`);
  await game.tap("speedGroup");
  await game.tap("RefiningSpeedPop > oneBtn");
  expect(await game.sees("BaseAlert")).toBe(true);
  // Ten minutes, in milliseconds, finish the herb while the question is still open and unanswered.
  await game.skip(600_000);
  await game.until("可领取");
  // The question was about the herb that is ready now, and not about the next.
  expect(await game.sees("BaseAlert")).toBe(false);
  // Counted just before the herb is taken, so that only its gain of 2 matters and not what feeding
  // left over.
  const food = await held(game, BEAST_EXP);
  await game.tap("RefiningItem[0] > boxBtn");
  await closeRewards(game);
  const slots = await game.onServer((player) => beastFurnace.of(player).slots.length);
  // Joining the band brought two herbs.
  expect([await held(game, BEAST_EXP), slots]).toEqual([food + 2, 1]);

  // After a reload the client has to fetch its data again, so the check shows that the server kept
  // what the taps above achieved.
  await game.reload();
  const got = await game.evaluate(({ App }) => App.bt.btEudemonDataInfo);
  expect(got).toMatchObject({ grade: 1, got: [1], ext: { 1: { s: 1 } } });

  // The skin goes while the player looks at the prices that it lowers.
  await game.openFrame(UIConst.BATTLE_TEAM_DRAW);
  const tenBtn = "BattleTeamDrawView > DrawButton[1]";
  // The slash is part of the pattern: a text ending in "5/99" passes and one ending in "5/199"
  // does not.
  expect((await game.texts(tenBtn))[0]).toMatch(/\/99$/);
  // Seven days outlast the skin, and the price must go back from 99 to 100 in the frame that is
  // still open.
  await game.skip(7 * DAY);
  await game.advance(2000);
  expect((await game.texts(tenBtn))[0]).toMatch(/\/100$/);
});
