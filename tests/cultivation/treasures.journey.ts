/*
 * Plays titles, the territory, devouring and the aura through the client's own buttons, and checks
 * the outcome on the screen and in the server's record of the player. A journey logs in as
 * "veteran", gets its starting state from the page, a gm command or a direct write on the server,
 * and then taps its way on. After a direct write the client is usually reloaded, since the page is
 * to show what the server holds. Time is advanced by hand between taps, so a check that something
 * is absent comes after the moment in which it could have appeared.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { TitleGoods } from "@sandbox/content/cultivation/titles";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { aura } from "@sandbox/server/cultivation/aura";
import { devoured } from "@sandbox/server/cultivation/devour";
import { territory } from "@sandbox/server/cultivation/territory";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, receive, tapForPower } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { bigRewards, hatchItem } from "@/cultivation/aura/rules";
import { DevourTask } from "@/cultivation/devour/protocol";
import { TERRITORY_TRACK } from "@/cultivation/territory/protocol";
import { TaskCondition } from "@/guide/task/protocol";
import { openTip } from "../items/tipSteps";

journey("a title is activated, worn, and seen above the hero by himself and by others", async ({ game, newGame }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  await game.tap("appellBtn");
  await game.until("PersonalTitleItem[0]");
  await tapForPower(game, "PersonalTitleItem[0] > actBtn");
  await game.until("AppellActivityFrame > closeTxt");
  await game.tap("AppellActivityFrame > closeTxt");
  await game.advance(1000);
  await game.tap("PersonalTitleItem[0] > wearBtn");
  await game.until("佩戴中");

  // The reload drops what the client remembers, so the title above the hero has to come from the
  // server.
  await game.reload();
  await game.until("RoleName > BaseAppellView");
  // The activation frame gets two seconds to turn up again. Checked at once, its absence would
  // prove nothing.
  await game.advance(2000);
  expect(await game.sees("AppellActivityFrame")).toBe(false);
  // The other client finds the hero by his uid, so it is read here and handed over as an argument.
  const uid = await game.evaluate(({ App }) => App.playerVo.uid);
  const other = await newGame();
  await other.login("ben");
  await other.evaluate(({ App }, id) => App.chat.showPlayerInfoByUid(id), uid);
  await other.until("外观");
  await other.tap("外观");
  await other.until("FashionInfoView > BaseAppellView");
});

journey(
  "a title is shown in the chat, where a tap tells what it gives, and the land need not wait for it",
  async ({ game }) => {
    // The territory has its first step before login, so the second half can show it in the chat
    // without doing the tasks that lead there.
    await game.login("veteran", { seed: (player) => Object.assign(territory.of(player), { step: 1 }) });
    await game.tap("roleBtn");
    await game.tap("appellBtn");
    await tapForPower(game, "PersonalTitleItem[0] > actBtn");
    await game.until("AppellActivityFrame > closeTxt");
    await game.tap("AppellActivityFrame > closeTxt");
    await game.advance(1000);
    await game.tap("PersonalTitleItem[0] > showBtn");
    await game.tap("BaseAlert > yesBtn");
    await game.openFrame(UIConst.CHAT);
    // The name, in the middle of the line, is the link.
    await game.tap(/我换上了【初入仙途】/);
    await game.until("TitleShowPop");
    expect(await game.texts("TitleShowPop")).toContain("初入仙途");

    await game.tap("TitleShowPop");
    // Between any two lines a moment has to pass.
    await game.advance(10_000);
    await game.openFrame("TerritoryFrame");
    await game.tap("TerritoryView > showBtn");
    await game.tap("BaseAlert > yesBtn");
    await game.openFrame(UIConst.CHAT);
    await game.until(/我的【领域】/);
  },
);

journey("a hidden title comes to light on the open page once its item is there", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  await game.tap("appellBtn");
  await game.tap("PersonalizeBtnItem[2]");
  // The text of a title that is not hidden proves that the list is drawn. Without this wait the
  // next check could pass on an empty page.
  await game.until(/开拓领域所得/);
  expect(await game.sees(/孵化紫灵卵时偶得/)).toBe(false);
  await receive(game, TitleGoods.cloudWalker);
  // Nothing is tapped between the gift and this wait, so the open page has to redraw by itself.
  await game.until(/孵化紫灵卵时偶得/);
});

journey("what is devoured, and a step of the territory, make the hero stronger", async ({ game }) => {
  await game.login("veteran");
  await game.gm("rebirth 4 2");
  await game.openFrame(UIConst.TURNUP);
  await game.tap("devourTab");
  await game.until("swallowBtn");
  await tapForPower(game, "swallowBtn");
  // With the first food used up, the next one is chosen.
  await tapForPower(game, "swallowBtn");
  // Two taps fed ten of two different foods. The second ten stands under key 2, which shows that
  // the choice moved on from the first food.
  expect(await game.onServer((player) => devoured.of(player))).toEqual({ 1: 10, 2: 10 });

  // Its stone promises no step before the tasks are done.
  await openTip(game, itemOf(TERRITORY_TRACK));
  await game.until("GoodsCardTipsFrame > 界石");
  expect(await game.sees("GoodsCardTipsFrame > 激活")).toBe(false);
  await game.tap("GoodsCardTipsFrame > closeBtn");
  await game.onServer((player) => {
    // The counts go straight into the task book, 300 kills and 3 meals, so no fight has to be
    // played before the rewards can be claimed.
    countTask(player, TaskCondition.KillMonsters, 300);
    countTask(player, DevourTask.Eat, 3);
  });
  await game.tap("TurnupFrame > closeBtn");
  await game.tap("roleBtn");
  await game.tap("territoryBtn");
  // The tap goes to row 0 three times, so a claimed row has to make room for the next one. The
  // pause and closeRewards clear the screen before the following tap.
  for (const _task of [1, 2, 3]) {
    await game.tap("ClaimRow[0] > ClaimButton");
    await game.advance(1500);
    await closeRewards(game);
  }
  await tapForPower(game, "riseSeal");
  await game.until("GoodsAwardAvatarFrame");

  // After the reload the label is built from the server's state, and the line after it compares
  // that state itself.
  await game.reload();
  await game.openFrame("TerritoryFrame");
  expect(await game.textOf("TerritoryView > stepLab")).toBe("一重领域");
  expect(await game.onServer((player) => territory.of(player).step)).toBe(1);

  // Step 2 is written directly, to have an earlier step to go back to. preGradeBtn turns the page
  // from 2 to 1 and illBtn chooses that look, so stepLab names the first step and shown becomes 1.
  await game.onServer((player) => Object.assign(territory.of(player), { step: 2 }));
  await game.reload();
  await game.openFrame("TerritoryFrame");
  await game.tap("preGradeBtn");
  await game.tap("TerritoryView > illBtn");
  expect(await game.textOf("TerritoryView > stepLab")).toBe("一重领域");
  expect(await game.onServer((player) => territory.of(player).shown)).toBe(1);
  await openTip(game, itemOf(TERRITORY_TRACK));
  await game.until("GoodsCardTipsFrame > 身在己域，造成的伤害提升3%");
  await game.tap("GoodsCardTipsFrame > closeBtn");
  await game.openFrame(UIConst.TURNUP);
  await game.tap("devourTab");
  expect(await game.textOf("DevourView > countLab")).toBe("已吞噬：10/30枚");
});

journey("the aura pays its experience and daily reward once, and an egg hatches a mount", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => updateProfile(player, { charge: 100 }));
  await game.openFrame(UIConst.ROLE_AURA);
  await game.tap("buyBtn");
  await game.advance(1000);
  await closeRewards(game);
  await game.tap("getBtn");
  await game.tap("RoleAuraDailyPopUI > getBtn");
  await game.advance(1000);
  await closeRewards(game);
  // A claimed reward takes its button away but leaves the pop-up open, which is why the pop-up is
  // closed by its own button next.
  expect(await game.sees("RoleAuraDailyPopUI > getBtn")).toBe(false);
  await game.tap("RoleAuraDailyPopUI > closeBtn");

  await game.onServer((player) => {
    // 5000 experience waits under key 1, the first egg. The tap on drawGroup below pays out the
    // whole of it, so the server must hold 0 afterwards.
    aura.of(player).exp[1] = 5000;
  });
  await game.reload();
  await game.openFrame(UIConst.ROLE_AURA);
  // It opens on what has something for the player, which is the first egg.
  await game.tap("RoleAuraTopItem[0]");
  // The daily reward was claimed before the reload, and its button must not come back with the
  // fresh page.
  expect(await game.sees("getBtn")).toBe(false);
  await game.tap("drawGroup");
  await game.advance(1000);
  await closeRewards(game);
  expect(await game.onServer((player) => aura.of(player).exp[1])).toBe(0);

  await game.tap("RoleAuraTopItem[1]");
  await game.tap("buyBtn");
  await game.advance(1000);
  await closeRewards(game);
  await receive(game, hatchItem(2), 20);
  // The expected mount is read from the rules, so the journey follows the table when its first big
  // reward changes.
  const mount = bigRewards(2)[0]?.tid ?? 0;
  // Counted before the hatch, because the veteran may own some already. The check below asks for
  // more than this and not for a fixed number.
  const before = await held(game, mount);
  await game.onServer((player) => {
    // The score is set right before the single hatch, from which the journey expects the big
    // reward of egg 2.
    aura.of(player).score[2] = 15;
  });
  // With charging reported as closed, the page must not show payLab.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await game.tap("drawGroup");
  expect(await game.sees("payLab")).toBe(false);
  await game.tap("hatchBtn > drawBtn");
  await game.until("LotterySkgmEffView");
  expect(await held(game, mount)).toBeGreaterThan(before);
  // The mount is presented once the cards have told what else there was.
  await game.advance(1000);
  // Both checks are needed: absent a second after the cards, present later. Together they prove
  // the order, where the wait alone would also accept a box that came too early.
  expect(await game.sees("RewardBoxFrame")).toBe(false);
  await game.until("RewardBoxFrame");
  // The card view has to remain beneath the box, since its nextBtn is used next.
  expect(await game.sees("LotterySkgmEffView > backBtn")).toBe(true);

  await closeRewards(game);
  await game.tap("LotterySkgmEffView > nextBtn");
  // The reload follows the tap at once, before the cards are awaited. The hatch page and its cards
  // then have to come back without a further tap.
  await game.reload();
  await game.until("RoleAuraHatchView");
  await game.until("LotterySkgmEffView");
});
