/*
 * Plays the world screen: chapter boxes, the call of the boss, a claim held back by play time, and
 * the previews. Commands or a seed bring the player to the wanted chapter, taps do what is tested,
 * and the outcome is read from the screen or the server's profile. Reloads in between show what
 * has been kept. The order of the commands matters, since the screen is opened only once they have
 * run.
 */
import { profileOf, updateProfile } from "@sandbox/server/core/player/profile";
import { chapterBoxes } from "@sandbox/server/pve/world";
import { packState, updatePack } from "@sandbox/server/shop/packStates";
import { packById } from "@sandbox/server/shop/packs";
import { expect, journey } from "@tests/driver";
import { sequence } from "@/core/utils/lists";
import { TRAVELLERS, WorldRequest } from "@/pve/world/protocol";
import { closeRewards } from "./worldSteps";

journey("a chapter box is claimed once, and the next one waits for its chapter", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 7");
  const points = () => game.onServer((player) => profileOf(player).point);
  const before = await points();
  await game.tap("TaskBar > descTxt");
  await game.tap("boxBtn");
  await game.tap("getBtn");
  await closeRewards(game);
  // The claim for the box of chapter 5 is sent once more, past the screen, which no longer offers
  // it. The points may still have risen by 60 only, so the repeat has paid nothing.
  await game.evaluate(({ App }, id) => App.socket.sendArgs(id, 5), WorldRequest.chapterBox);
  expect(await points()).toBe(before + 60);

  await game.reload();
  await game.tap("world");
  await game.tap("boxBtn");
  await game.until("BoxRewardPop");
  // At chapter 7 with box 5 taken, the next box is that of chapter 10. It shows its condition as
  // 7/10 and has no button to claim it.
  expect(await game.textOf("condTxt")).toBe("到达第10关可领取（7/10）");
  expect(await game.sees("getBtn")).toBe(false);
  expect(await game.onServer((player) => chapterBoxes.of(player).claimed)).toEqual([5]);

  await game.tap("BoxRewardPop > closeBtn");
  await game.tap("WorldNodeView > 听雨亭");
  await game.until("TaskWorldchapterRole > BaseHeadView");
  expect(await game.count("TaskWorldchapterRole")).toBe(TRAVELLERS);
});

journey("the world screen calls the boss, and a new world chapter tells its output", async ({ game }) => {
  await game.login("veteran", { popups: true });
  await game.tap("LoginPopFunnyUI > closeBtn");
  await game.gm("chapter 10");
  await game.tap("world");
  await game.until(/再完成\d+个任务/);
  // While tasks are still to be done, the boss can't be called. The button is looked for again
  // after the command that completes them.
  expect(await game.sees("WorldView > challengeBtn")).toBe(false);
  await game.tap("WorldView > rankBtn");
  await game.until("WorldRankPopUI > PlaceRow[0]");
  await game.tap("WorldRankPopUI > closeBtn");
  await game.gm("bosstask");
  await game.tap("WorldView > challengeBtn");
  await game.until("ResultsPreviewPop", 90_000);
  await game.advance(500);
  // The cards among the spoils are shown on top of it, and it outwaits them.
  await game.until("ResultsPreviewPop > 132/小时", 60_000);
  expect(await game.texts("ResultsPreviewPop")).toEqual(expect.arrayContaining(["39000/小时", "117000/小时"]));
  // Nothing taps the popup, so this passes only if it closes by itself.
  await game.until(async () => !(await game.sees("ResultsPreviewPop")));
  expect(await game.onServer((player) => profileOf(player).sections)).toBe(2);
});

journey(
  "a boss that has fallen is not called again while the play time keeps its task from being claimed",
  async ({ game }) => {
    await game.login("ann");
    for (const order of ["chapter 10", "bosstask", "playtime 500", "chapter 11"]) await game.gm(order);
    await game.tap("world");
    await game.tap("WorldView > challengeBtn > 领取");
    await game.until("在线时间过长，休息后才能领取收益");
    // The refused claim must leave the player on the world screen instead of starting another
    // fight.
    expect(await game.sees("WorldView")).toBe(true);
  },
);

journey("what was left among the previews can still be claimed once they are over", async ({ game }) => {
  const lastPreview = 60;
  const helpPack = 33_001;
  await game.login("ann", {
    seed(player) {
      player.runGmCommand(`chapter ${lastPreview + 1}`);
      const taken = Object.fromEntries(sequence(lastPreview, 4).map((chapter) => [chapter, true]));
      updateProfile(player, { openDict: taken });
      updatePack(player, packById(helpPack), { count: 1, unclaimed: true });
    },
  });
  expect(await game.sees("fucPreviewBtn")).toBe(false);
  await game.tap("world");
  await game.tap("WorldView > previewBtn");
  await game.tap("奖励");
  await game.tap("ClaimRow[0] > claimBtn");
  // The tap returns before the server need have answered, so the wait asks the profile itself
  // whether chapter 3 is now marked.
  await game.until(() => game.onServer((player) => profileOf(player).openDict[3] === true));
  await closeRewards(game);
  await game.tap("助力");
  await game.tap("领取[0]");
  await game.until(() => game.onServer((player) => !packState(player, packById(helpPack)).unclaimed));

  await game.reload();
  await game.tap("world");
  await game.until("WorldView > rankBtn");
  // The wait for the rank button comes first: it proves that the view is up. Without it, a preview
  // button that hasn't been drawn yet would look like one that is gone.
  expect(await game.sees("WorldView > previewBtn")).toBe(false);
});
