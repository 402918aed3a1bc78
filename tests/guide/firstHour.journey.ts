/*
 * Lets a Newcomer play from the opening to chapter 20, going by what the screen shows, and then
 * checks where that has led. The journey stops him at chosen sights with playUntil, reloads twice
 * on the way, and reads his holdings from the server at the goal. His record of arrows must
 * contain the taught targets in order, and his diary of chapters must show a pace without long
 * halts. With SURVEY_CHAPTER set he plays on, and the diary is printed.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { profileOf } from "@sandbox/server/core/player/profile";
import { forging } from "@sandbox/server/items/forging";
import { MINUTE, type Player } from "@sandbox/server/runtime";
import { shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, journey } from "@tests/driver";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { BagType } from "@/core/goods/BagType";
import { SmeltGoods } from "@/items/bag/rules";
import { Newcomer } from "./Newcomer";

const GOAL = 20;
/** For tuning: plays on to this chapter, and prints the course of the game. */
const SURVEYED = Number(process.env.SURVEY_CHAPTER ?? 0);
/** A player whom a guide has led into a camp climbs on there until he loses. */
const CLIMB_MS = 20 * MINUTE;

/** What the guides lead to, in the order of the tasks. */
const TAUGHT = [
  "RoleEquipView.*wearBtn",
  "TaskBar.*goBtn",
  "SmeltingView.*smeltBtn",
  "TaskBar.*autoTaskBtn",
  "BaseAlert.*yesBtn",
  "ForgingView.*btn_2",
  "TaskBar.*goBtn",
  "RoleFrame.*closeBtn",
  "ShikigamiView.*activeBtn",
  "RideAdvancedView.*onekeyBtn",
  "MakeEquipView.*makeBtn",
  "PinionFrame.*upStarBtn",
  "RefiningFrame.*boxBtn",
  "PetAdvancedView.*onekeyBtn",
  "ShikigamiView.*onekeyBtn",
  "TailsmanAdvancedView.*onekeyBtn",
  "OffLineRewardPop.*autoBtn",
  "BladeAdvancedView.*onekeyBtn",
  "BladeFrame.*upStarBtn",
  "FireFrame.*upgradeBtn",
  "SkgmLineUpView.*onekeyBtn",
  "CattleEventPop",
  "TurnUpToolsBar",
];

/**
 * Runs on the server and boils the account down to plain values to compare. weakestPart is the
 * minimum over all forged parts, so a value of 2 means that no part was left behind: strengths of
 * 3, 2 and 1 would give 1.
 */
function holdings(player: Player) {
  return {
    isPastOpening: profileOf(player).newbie === 1,
    worn: stacksIn(player, BagType.WornEquipment).length,
    hasSmelted: countOf(player, SmeltGoods.coin) > 0,
    weakestPart: Math.min(...forging.of(player).strength),
    wingStars: new CardAccount(player, wingSystem).totalStars(),
    hasMount: new CardAccount(player, rideSystem).getGrade() > 0,
    companions: Object.keys(shikigami.of(player).upstarInfo).length,
  };
}

journey("the arrow and the task bar lead a new player from the opening to chapter 20", async ({ game, sandbox }) => {
  // The plain journey gets 900,000 ms, which is 15 minutes; the 0 for a survey lifts the limit.
  journey.setTimeout(SURVEYED ? 0 : 900_000);
  await game.login("ann", { hangup: true, stories: true, popups: true, guides: true, handover: { newbie: 0 } });
  const start = sandbox.time;
  const ann = new Newcomer(game, () => sandbox.time - start);

  await ann.playUntil("the opening's call for help", ({ popup }) => popup === "NewbieCallFrame");
  // The two reloads fall in the middle of a guide and in the middle of a story. That he reaches
  // the goal afterwards shows that he is still led on from both.
  await ann.playUntil("the middle of a guide", ({ arrow }) => arrow?.at.includes("ForgingView") === true);
  await game.reload();
  await ann.playUntil("the story before a boss", (sight) => sight.chapter === 10 && sight.isGuided && sight.isTold);
  await game.reload();
  await ann.playUntil("the goal", ({ chapter }) => chapter === GOAL);

  const held = await game.onServer(holdings);
  expect(held).toMatchObject({ isPastOpening: true, worn: 10, hasSmelted: true, hasMount: true, companions: 2 });
  // Kept apart from the match above, which compares exact values, because these two are only lower
  // bounds.
  expect([held.weakestPart >= 2, held.wingStars >= 2]).toEqual([true, true]);
  const { mount, wing } = await game.evaluate(({ fight }) => {
    const { m: mount, wing } = fight.player().data;
    return { mount, wing };
  });
  expect(mount).toBe("402");
  // How many wings he has gained by then is left to chance.
  expect(wing).toMatch(/^30[23]$/);
  // The pieces are joined by [^]*, which matches anything, line breaks included. The targets must
  // therefore come in this order, but other arrows may lie between them.
  expect(ann.pointedAt.join("\n")).toMatch(new RegExp(TAUGHT.join("[^]*")));

  // The last entry is the chapter he is still in, so its minutes and fights are not final.
  const passed = ann.diary.chapters.slice(0, -1);
  // More than one boss fight in a chapter means that an earlier one was lost. The first loss has
  // to come by chapter 12; with no loss at all lostTo[0] is undefined, and that check fails too.
  const lostTo = passed.filter(({ bossFights }) => bossFights > 1).map(({ chapter }) => chapter);
  expect(lostTo[0]).toBeLessThanOrEqual(12);
  expect(lostTo.length).toBeLessThan(4);
  // Compared with an empty list rather than counted, so that a failure prints the chapters that
  // took over 4 minutes or more than 2 boss fights.
  expect(passed.filter(({ minutes, bossFights }) => minutes > 4 || bossFights > 2)).toEqual([]);
  expect(ann.diary.chapters.at(-1)?.reached).toBeGreaterThan(20);

  if (!SURVEYED) return;
  await ann.playUntil("the end of the survey", ({ chapter }) => chapter >= SURVEYED, CLIMB_MS);
  console.table(ann.diary.chapters);
});
