/*
 * Plays rebirth, realm rewards, houses, spirit roots and fairies from the buttons of the client,
 * with the server's books read and written in between. Tasks, grades and daily counts are set
 * directly so that a journey starts close to what it tests, and time is skipped where an interval
 * or a new day matters. Rebirth brings up pop-ups of its own, which have to be tapped away in
 * their order before the page beneath can be used. Gains are compared with a count taken
 * beforehand, as the veteran does not start with nothing.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { rebirth } from "@sandbox/server/core/rebirth";
import { searchesToday } from "@sandbox/server/cultivation/fairies";
import { houses, starSpirits } from "@sandbox/server/cultivation/houses";
import { spiritRoots } from "@sandbox/server/cultivation/roots";
import { realm } from "@sandbox/server/guide/achievements";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { HOUR, MINUTE } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot, held, receive, tapForPower } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { TurnupGoods, TurnupPush, TurnupRequest, TurnupTab } from "@/cultivation/turnup/protocol";
import { spiritRows } from "@/cultivation/turnup/rules/spirits";
import { TaskCondition } from "@/guide/task/protocol";

/**
 * Read from the server, so that a label on the page cannot stand in for the real grade.
 */
const gradeOf = (game: Game) => game.onServer((player) => rebirth.of(player).grade);

journey("a newcomer breaks the seal, finishes his tasks and is reborn", async ({ game }) => {
  // The chapter is set before login, so the client starts with it and needs no reload.
  await game.login("ann", { seed: (player) => updateProfile(player, { chapter: 23 }) });
  await game.gm("level 44");
  await game.tap("fairyBtn");
  await game.until("activateBtn");
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 100));
  // Two tasks are claimed from the same first row: the second has to move up once the first is
  // paid.
  for (const _task of [1, 2]) {
    await game.tap("RebirthTaskItem[0] > ClaimButton");
    await game.advance(1500);
    await closeRewards(game);
  }
  // With the tasks claimed there is still no breakBtn. The seal has to be activated first, and
  // activateBtn must then be gone.
  expect(await game.sees("breakBtn")).toBe(false);
  await game.tap("activateBtn");
  await game.advance(1500);
  expect(await game.sees("activateBtn")).toBe(false);
  await tapForPower(game, "breakEffects");
  await game.tap("PlateFrame");
  await game.until("RebirthTipB");
  expect(await game.texts("RebirthTipB")).toContain("一转一重·启灵");
  await game.advance(1000);
  await game.tap("RebirthTipB");
  await game.advance(1000);
  expect(await gradeOf(game)).toBe(1);
  await game.tap("TurnupFrame > closeBtn");
  // This pop-up stands in the way once the frame is closed. What okBtn confirms has to outlast the
  // reload below, where displayqua is 2.
  await game.tap("GameQuaSetPopUI > okBtn");
  expect(await game.texts("RoleName")).toEqual(["[一转一重·启灵]ann"]);

  await game.reload();
  expect(await game.evaluate(({ App }) => App.gamesetting.displayqua)).toBe(2);
  await game.tap("fairyBtn");
  expect(await game.textOf("nameTxt")).toBe("一转一重·启灵");
});

journey("a realm pays its reward once, and tells what it teaches", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // The grade is written on the server alone, and the reload brings it to the client before the
    // package is opened.
    realm.of(player).grade = 3;
  });
  await game.reload();
  await game.openFrame(UIConst.TURNUP_PACKAGE);
  await game.tap("rewardTab");
  const before = await held(game, Currency.point);
  await game.tap("TurnupRewardItem[0] > buyBtn");
  await closeRewards(game);
  // The gain is measured against the count before the tap: a veteran with 500 would have to hold
  // 560.
  expect(await held(game, Currency.point)).toBe(before + 60);
  await game.tap("skillTab");
  // The labels of an item come as a list, so they are joined before a phrase is looked for. The
  // first item must not speak of learning any more, the second must name the realm that teaches
  // it.
  const [learned, locked] = [await game.texts("TurnupBdSkillItem[0]"), await game.texts("TurnupBdSkillItem[1]")];
  expect(learned.join()).not.toContain("领悟");
  expect(locked.join()).toContain("修至元婴后领悟");
});

journey("a house is staffed, pays after its interval, and its vein rises", async ({ game }) => {
  await game.login("veteran");
  // With all of them at home, no star spirit turns up by chance and has to be greeted.
  await game.onServer((player) => {
    for (const { sonType, maxgrade } of spiritRows()) starSpirits.of(player)[sonType] = maxgrade;
  });
  await game.gm("rebirth 4 2");
  await receive(game, TurnupGoods.veinStone, 10);
  await game.openFrame(UIConst.TURNUP);
  await game.tap("houseTab");
  await game.until("house1");
  await game.tap("house1 > hotGroup");
  await game.advance(600);
  // The output of the empty house is kept as text, to prove below that staffing changes it.
  const output = await game.textOf("outputLab");
  await game.tap("stationBtn");
  await game.advance(600);
  await game.tap("autoBtn");
  await game.tap("yesBtn");
  await game.advance(1000);
  expect(await game.onServer((player) => houses.of(player)[1]?.fighters)).not.toEqual([]);
  expect(await game.textOf("outputLab")).not.toBe(output);
  await game.tap("TurnupVeinPop > closeBtn");
  await game.advance(1000);

  // Returns what one collection adds, not what is held afterwards, so it does not depend on
  // earlier stock. The reward box is closed inside, which leaves the page free for the next tap.
  const collect = async () => {
    const before = await held(game, TurnupGoods.essence);
    await game.tap("house1 > getBtn");
    await closeRewards(game);
    return (await held(game, TurnupGoods.essence)) - before;
  };
  expect(await collect()).toBeGreaterThan(40);
  // Collecting starts the interval anew, so the button must be gone right after it.
  expect(await game.sees("house1 > getBtn")).toBe(false);
  await game.skip(15 * MINUTE);
  // The same fifteen minutes are tried in two chapters. In chapter 35 they suffice and the button
  // shows, in chapter 36 it disappears again, so the wait depends on the chapter and is worked out
  // anew when the profile changes.
  for (const chapter of [35, 36]) {
    await game.onServer((player) => updateProfile(player, { chapter }));
    await game.advance(1000);
    expect(await game.sees("house1 > getBtn")).toBe(chapter === 35);
  }
  // Two hours and a minute on top of the fifteen minutes cover the longer wait of chapter 36.
  await game.skip(2 * HOUR + MINUTE);
  await game.until("house1 > getBtn");
  // A star spirit that comes along is greeted after the yield.
  await game.tap("house1 > getBtn");
  // The push comes while the yield is still to be shown. The reward box has to win, and the pop-up
  // of the spirit waits until the box is closed.
  await game.onServer((player) => player.push(TurnupPush.houses, { dntl: true, drop: 1 }));
  await game.until("RewardBoxFrame");
  expect(await game.sees("StarSpiritSkillPop")).toBe(false);
  await closeRewards(game);
  await game.tap("StarSpiritSkillPop");

  await game.tap("house1 > hotGroup");
  await game.advance(600);
  await game.tap("upgradeBtn");
  await game.advance(1000);
  // The new grade is read after a reload, which proves that the server raised the vein and not
  // just the label.
  await game.reload();
  await game.openFrame(UIConst.TURNUP);
  await game.tap("houseTab");
  await game.tap("house1 > hotGroup");
  await game.advance(600);
  expect(await game.textOf("gradeLab")).toContain("灵脉2级");
});

journey("a spirit root wakes, grows and keeps its strength", async ({ game }) => {
  await game.login("veteran");
  await receive(game, TurnupGoods.breakPill, 5);
  await game.openFrame(UIConst.TURNUP);
  await game.tap("rootTab");
  await game.tap("LingGenItem[0] > openBtn");
  await game.advance(600);
  // The pills are there, but without a rebirth they are not enough: no dot shows, and the tap must
  // not open the question whether to break through.
  expect(await hasDot(game, "breakBtn")).toBe(false);
  await game.tap("breakBtn");
  expect(await game.sees("BaseAlert")).toBe(false);

  await game.gm("rebirth 1 1");
  // The gm rebirth shows the same two pop-ups as a played one. They cover the root page and go
  // first.
  await game.tap("PlateFrame");
  await game.advance(1000);
  await game.tap("RebirthTipB");
  await game.advance(1000);
  expect(await hasDot(game, "breakBtn")).toBe(true);
  await game.tap("breakBtn");
  await game.advance(600);
  await tapForPower(game, "BaseAlert > yesBtn");
  await tapForPower(game, "xiulianBtn");
  await game.reload();
  // The confirmed break and one tap on xiulianBtn leave the first root at grade 2, step 1, star 1,
  // and the reload must not change that.
  expect(await game.onServer((player) => spiritRoots.of(player)[1])).toEqual({ grade: 2, step: 1, star: 1 });
});

journey("a fairy is unlocked, and searched for until the day's count is used up", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.TURNUP, TurnupTab.Fairies);
  await game.tap("fairy1 > mainGroup");
  // The second tap follows before the unlocking is over. The two seconds after it leave time for a
  // second request, of which there must be none.
  await game.tap("fairy1 > mainGroup");
  await game.advance(2000);
  expect(await game.requests(TurnupRequest.unlockFairy)).toHaveLength(1);
  // Once the fairy is unlocked, the same group starts a search instead.
  await game.tap("fairy1 > mainGroup");
  await game.until("AnswerEventPop");
  await game.advance(600);
  await game.tap("灵芝");
  // Waits for the server to have counted the search, so the label is not read before the answer is
  // in.
  await game.until(() => game.onServer((player) => searchesToday.of(player).used === 1));
  expect(await game.textOf("fairy1 > bondBar")).toBe("情谊 1/10");

  await game.onServer((player) => {
    // Five searches use up the day, so the page shows timeLab and a tap on the fairy must lead to
    // no event.
    searchesToday.of(player).used = 5;
  });
  await game.reload();
  await game.openFrame(UIConst.TURNUP, TurnupTab.Fairies);
  expect(await game.textOf("timeLab")).toContain("寻访次数将在");
  await game.tap("fairy1 > mainGroup");
  await game.advance(1000);
  expect(await game.sees("OnceLotteryEventPop")).toBe(false);
  // Fourteen hours later the count of searches must be back without a reload.
  await game.skip(14 * HOUR);
  await game.until("countLab");
});
