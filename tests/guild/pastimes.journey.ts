/*
 * Covers the guild's hunt, sword pool and mascot. The journeys play one member through the
 * interface, while server-side helpers stand in for the rest of the guild or set up states that
 * would take long to reach. Time is skipped where a box must ripen or a day must turn. Results are
 * read from the server's own records, often after a reload, so that they don't rest on what the
 * client remembers.
 */
import { starRaised } from "@sandbox/server/advance/shared/cardOperations";
import { nineSwordRecords } from "@sandbox/server/collection/nineSwords";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { guildOf, membersOf } from "@sandbox/server/guild/guilds";
import { hunters } from "@sandbox/server/guild/hunter/hunters";
import { help, huntOf, tellHunt } from "@sandbox/server/guild/hunter/hunts";
import { mascots } from "@sandbox/server/guild/mascot/mascots";
import { pools } from "@sandbox/server/guild/swordPool";
import { DAY, HOUR, type Player } from "@sandbox/server/runtime";
import { isResident } from "@sandbox/server/social/people/people";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { receive } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { Currency } from "@/core/goods/currencies";
import { MASCOT_FOOD, MASCOT_PEARL } from "@/guild/mascot/rules";
import { getSwordPoolUpExp } from "@/guild/swordPool/rules";
import { foundGuild } from "./guildSteps";

async function enterTown(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("family");
}

const boxesOf = (game: Game) => game.onServer((player) => hunters.of(player).boxes);

/** Another member helps the player, and asks for the same. */
function helpAndAsk(player: Player): number {
  const { world } = player;
  const guild = guildOf(player);
  // A resident admitted by foundGuild plays the other member. Without a guild or such a resident
  // the result is 0, and nothing is changed.
  const helper = guild && membersOf(world, guild).find(isResident);
  if (!guild || !helper) return 0;
  const hunt = huntOf(world, guild);
  // Taken before the helper's own request is added, so it is the player's if he has asked, and
  // undefined if the list is empty.
  const [request] = hunt.requests;
  if (request) help(guild, request, helper);
  // The helper's id serves as the box id too, which lets helpersOf find this request by the number
  // returned here.
  hunt.requests.push({ boxid: helper.id, privilegeid: request?.privilegeid ?? 0, owner: helper.id, helpers: [] });
  // The request was pushed straight into the list, so the members have to be told before it can
  // show on the player's screen.
  tellHunt(world, guild);
  return helper.id;
}

/**
 * Undefined means that there is no guild or no such request, which differs from 0 for a request
 * nobody has helped with.
 */
function helpersOf(player: Player, boxId: number): number | undefined {
  const guild = guildOf(player);
  return guild && huntOf(player.world, guild).requests.find(({ boxid }) => boxid === boxId)?.helpers.length;
}

function poolOf(player: Player) {
  const guild = guildOf(player);
  // Callers write to the pool they get, so a missing guild stops the test here instead of letting
  // those writes go nowhere.
  if (!guild) throw new Error("No guild");
  return pools.of(player.world, guild);
}

journey("a member hunts, has a box sped up by others and opens it, and worships the sword pool", async ({ game }) => {
  await game.login("ann");
  await game.gm("unlock");
  await foundGuild(game);
  await game.gm(`give ${Currency.sect_dd_count} 2`);
  await game.gm(`give ${Currency.point} 500`);
  await enterTown(game);
  await game.tap("FamilyHunterBtn");
  // A slot for nobles leads to them.
  await game.tap("FamilyHunterItem[3]");
  await game.tap("VipFrame > closeBtn");
  await game.tap("bossArea");
  // A short step catches the figure in the middle of its movement; the longer one after the check
  // lets it finish.
  await game.advance(50);
  const width = await game.evaluate(({ find }) => find("FamilyHunterView > figureGroup").scaleX);
  expect(width, "the boss winces, though the answer has come").toBeLessThan(1);
  await game.advance(1500);
  await game.tap("FamilyHunterItem[0] > actBtn");
  await game.advance(1000);
  await game.tap("FamilyHunterItem[0] > actBtn");
  // By now the player's own request is out, so the helper can answer it and put up one in return.
  const asked = await game.onServer(helpAndAsk);
  await game.advance(500);
  await game.tap("FamilyHunterView > speedBtn");
  await game.tap("FamilyHunterSpeedItem > speedBtn");
  await game.tap("FamilyHunterSpeedPop > closeBtn");
  // Help went both ways: the player counts as the one helper of the other's request, and his own
  // box has been helped once.
  expect(await game.onServer((player) => helpersOf(player, asked))).toBe(1);
  expect((await boxesOf(game))[0]?.count).toBe(1);
  await game.reload();
  // Eight hours later the box can be opened without further help.
  await game.skip(8 * HOUR);
  // Where paying is closed, only the slots that he has are shown.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.gm("vip 2");
  await enterTown(game);
  await game.tap("FamilyHunterBtn");
  await game.advance(1000);
  // Earlier a fourth slot, index 3, could be tapped; with paying closed it must be gone, which
  // leaves three.
  expect(await game.count("FamilyHunterItem")).toBe(3);
  await game.tap("FamilyHunterItem[0] > actBtn");
  await closeRewards(game);
  expect(await boxesOf(game)).toEqual([]);
  await game.tap("closeBtn");

  await game.tap("FamilyBossBtn");
  // High enough that the others' worship has not filled it already.
  const level = 9;
  const name = await game.onServer((player) => {
    // Starting from no experience leaves the pool room for the worship below.
    Object.assign(poolOf(player), { level, exp: 0 });
    Object.assign(nineSwordRecords.of(player), { star_1: 1 });
    // Setting the star alone announces nothing. The event carries the news that puts the player's
    // name in the view.
    starRaised.emit(player, NINE_SWORDS, 1, 1);
    return player.name;
  });
  expect(await game.texts("SwordPoolView")).toContain(name);
  await game.tap("SwordPoolView > worshipBtn");
  await game.advance(1000);
  expect(await game.sees("mbImg")).toBe(true);
  await game.onServer((player) => {
    // Fills the pool to the amount asked for level 10, so that one tap after the day has turned
    // takes it from 9 to 10.
    poolOf(player).exp = getSwordPoolUpExp(level + 1);
  });
  await game.skip(DAY);
  await game.tap("SwordPoolView > upBtn");
  expect(await game.onServer((player) => poolOf(player).level)).toBe(level + 1);
  await game.reload();
  await enterTown(game);
  await game.tap("FamilyBossBtn");
  expect(await game.textOf("SwordPoolView > levelTxt")).toBe("剑池10级");
});

journey("members feed the guild's mascot into its next stage, and send it to fight", async ({ game }) => {
  await game.skip(4 * DAY);
  await game.login("ann");
  await game.gm("unlock");
  await foundGuild(game);
  await receive(game, MASCOT_FOOD, 100);
  await receive(game, MASCOT_PEARL, 1);
  await game.tap("group_festivals");
  await game.tap("funny_33");
  await game.tap(`activity_${ActivityType.Mascot}`);
  await game.press("feedBtn", 3000);
  // Fewer than 95 of the 100 left means that a single long press fed more than five times.
  expect(await game.onServer((player) => countOf(player, MASCOT_FOOD))).toBeLessThan(95);
  // Presses on until the button for the next stage appears, so the food received above must be
  // enough to get there.
  while (!(await game.sees("stepBtn"))) await game.press("feedBtn", 3000);
  await game.tap("stepBtn");
  await game.advance(1000);
  expect(await game.textOf("FamilyMascotMainView > gradeTxt")).toBe("5级");

  await game.tap("battleBtn");
  await game.tap("fightBtn");
  const isDecided = async () =>
    (await game.sees("FamilyMascotBattleWinFrame")) || game.sees("FamilyMascotBattleLoseFrame");
  await game.until(isDecided);
  // Waits for the result window to go away again. Otherwise the next wait for a decision would be
  // met at once by the old result.
  await game.until(async () => !(await isDecided()));
  // Whoever closes the window during a battle sees at once how it ends.
  await game.tap("fightBtn");
  await game.advance(500);
  await game.tap("FamilyMascotBattlePop > closeBtn");
  await game.until(isDecided, 3000);
  await game.reload();
  const mascot = await game.onServer((player) => {
    const guild = guildOf(player);
    return guild && { ...mascots.of(player.world, guild) };
  });
  expect(mascot).toMatchObject({ step: 1 });
  expect(await game.evaluate(({ App }) => App.fm.getBattleVo?.p2)).toBe(1);
});
