/*
 * Plays four campaign journeys through the client's own screens and checks what they show, what
 * the server pushed and, for the tower, where the player stands. Each journey logs in by itself
 * and gets to its starting point by GM commands or by writing server state, so none relies on
 * another. A fight is then begun by a tap, and finishFight waits for its result and closes it,
 * which lets the next floor begin where camps are chained. Steps between fights have to keep their
 * order, since the expected floor numbers build on the floors won before.
 */
import { climbed } from "@sandbox/server/pve/camps/towers";
import { expect, type Game, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { CampaignPush, ChallengePush } from "@/pve/campaign/protocol";
import { closeRewards } from "./worldSteps";

/** Waits for the fight's end, and answers what its frame says once it can be closed. */
async function finishFight(game: Game, frame = "FloorWinFrame"): Promise<string[]> {
  // The button comes only when the fight is over, hence the long limit. The texts have to be read
  // before the tap, which takes the frame away.
  await game.until(`${frame} > closeBtn`, 120_000);
  const texts = await game.texts(frame);
  await game.tap(`${frame} > closeBtn`);
  await game.advance(1000);
  return texts;
}

/**
 * Leaving has to be confirmed. It then waits for the campaign frame, so it suits fights that lead
 * back there.
 */
async function leaveMap(game: Game): Promise<void> {
  await game.tap("退出");
  await game.tap("确定");
  await game.until("CampaignFrame", 10_000);
}

journey("a suit camp goes from floor to floor, back to its tab, and on to its reward and a sweep", async ({ game }) => {
  await game.login("veteran");
  // The number is the last floor that counts as cleared: after 0 the first win is floor 1, and
  // after 9 further down it is floor 10.
  await game.gm("suitcamp 0");
  await game.tap("challengeBtn");
  await game.tap("challengesBtn");
  await game.tap("challengeTab1");
  await game.tap("ChallengeSuitCampView > challengeBtn");
  expect(await finishFight(game)).toContain("通关第1层");
  // Nothing is tapped between the two wins. Closing the first result is enough for floor 2 to
  // begin.
  expect(await finishFight(game)).toContain("通关第2层");
  await leaveMap(game);
  expect(await game.textOf("CampaignFrame > titleLab")).toBe("天神试炼");

  await game.gm("suitcamp 9");
  await game.tap("碾压");
  expect(await finishFight(game)).toContain("通关第10层");
  await game.tap("ChallengeSuitCampView > rewardItem");
  await closeRewards(game);
  await game.tap("ChallengeSuitCampView > wipeBtn");
  await game.tap("CampWipePop > wipeBtn");
  await finishFight(game);
  // Earlier fights have pushed this too, so only the last one counts. With no push at all the pair
  // would be two undefined values, and the comparison would fail rather than throw.
  const camps = (await game.pushes(CampaignPush.suitCamp)).at(-1);
  expect([camps?.rw, camps?.sc]).toEqual([{ 30920: 1 }, { 1: 1 }]);
});

journey("a tower is climbed on one map, and a story's camp leads back to the story", async ({ game }) => {
  await game.login("veteran");
  await game.gm("vip 0");
  await game.onServer((player) => {
    // With 95 floors written for tower 7, the next wins are 96 and 97, and the tower's page then
    // reads 98 of 100.
    climbed.of(player).floors[7] = 95;
  });
  // The floors were changed behind the client's back, so it has to load them anew before the tower
  // is opened.
  await game.reload();
  await game.tap("challengeBtn");
  await game.tap("towersBtn");
  await game.tap("TowerRideView > challengeBtn");

  // A source may lead back to the tower in the middle of the fight, which its sweep must not end.
  await game.advance(1000);
  // The fight for floor 96 is still running beneath this frame.
  await game.openFrame(UIConst.CAMPAIGN);
  await game.tap("towersBtn");
  // The second tap would spend a ticket.
  await game.doubleTap("TowerRideView > mopUpBtn");
  // This result is the sweep's. The one for floor 96 must still come after the campaign is closed
  // again.
  await finishFight(game);
  expect((await game.pushes(ChallengePush.info)).at(-1)?.sweeps).toEqual({ 7: 1 });
  // Two taps, one result: together with the count of 1 for tower 7 this shows that the second tap
  // did nothing.
  expect(await game.pushes(CampaignPush.sweepResult)).toHaveLength(1);
  await game.closeFrame(UIConst.CAMPAIGN);

  expect(await finishFight(game)).toContain("通关第96层");
  expect(await finishFight(game)).toContain("通关第97层");
  // Heights shrink upwards, so a y below 0 means that the second floor was fought higher up on the
  // same map.
  const height = await game.evaluate(({ App }) => App.player.playerHandler.y);
  expect(height, "one map height above the first landing").toBeLessThan(0);
  await leaveMap(game);
  expect(await game.texts("TowerRideView")).toContain("第98/100层");
  await game.gm("vip 9");
  await game.tap("碾压");
  await finishFight(game);
  expect(await game.textOf("TowerRideView > leaderTxt")).toContain("已登99层");
  await game.gm("vip 0");

  await game.openFrame(UIConst.ACTIVITY_CAM);
  await game.tap("ActivityCamView > goBtn");
  // A story's fight ends in a frame of its own, so the default name would wait in vain.
  await finishFight(game, "ResultWinFrame");
  await game.until("ActivityCamView", 10_000);
  expect(await game.texts("ActivityCamView")).toContain("第2/5关");
});

journey("a rank opens the sweep at once, and a visit to the vault fills the purse for the day", async ({ game }) => {
  await game.login("veteran");
  await game.gm("vip 0");
  await game.tap("challengeBtn");
  // The same pushed value holds for both looks at the button, which leaves the rank to make the
  // difference.
  await game.onServer((player) => player.push(CampaignPush.infiniteExp, { hl_: 25 }));
  expect(await game.sees("sweepBtn")).toBe(false);
  await game.gm("vip 6");
  expect(await game.sees("sweepBtn")).toBe(true);
  await game.tap("聚宝秘境");
  await game.tap("vaultBtn");
  await game.tap("确定");
  const texts = await finishFight(game, "InfiniteGoldWinFrame");
  const end = (await game.pushes(CampaignPush.campEnd)).at(-1);
  // The kills differ from fight to fight, so the frame is compared with the server's own last
  // count.
  expect(texts).toContain(`击杀：${end?.c}`);
  await game.until("CampaignFrame", 10_000);
  await game.tap("vaultBtn");
  expect(await game.sees("今日已探访过，明日再来")).toBe(true);

  // The warden of another is there at once, and his followers trickle in. Half beaten, he shows what he really is.
  await game.evaluate(({ App }) => App.scene.enter(31007));
  // Answers the model of the chosen foe only while that foe is 心魔. With no foe chosen the empty
  // object stands in, and the answer is undefined.
  const demon = () =>
    game.evaluate(({ App }) => {
      const { name, model } = App.player.playerHandler.selectedFoe?.data ?? {};
      return name === "心魔" ? model : undefined;
    });
  await game.until(async () => (await demon()) !== undefined, 3000);
  const worn = await demon();
  // Undefined is ruled out as well, or a moment without a chosen foe would pass for a change of
  // shape.
  await game.until(async () => ![undefined, worn].includes(await demon()), 30_000);
});

journey("a newcomer reads what opens the pages that are still closed to him", async ({ game }) => {
  await game.login("ann");
  // Chapter 32 lies below the three gates read here, 50, 36 and 67.
  await game.gm("chapter 32");
  await game.tap("challengeBtn");
  await game.tap("fallFairyBtn");
  expect(await game.sees("到达第50关开启")).toBe(true);
  // The closed page gives its notice and leaves the player where he was.
  expect(await game.sees("ResourceCampView")).toBe(true);
  await game.tap("challengesBtn");
  await game.tap("challengeTab1");
  await game.tap("ShikgamiChapterItem[1]");
  expect(await game.textOf("openTxt")).toBe("到达第36关开启");
  await game.closeFrame(UIConst.CAMPAIGN);
  await game.tap("monsterBtn");
  await game.tap("crossBossBtn");
  expect(await game.sees("到达第67关开启")).toBe(true);
});
