/*
 * Plays the fairy road and the wandering duels that start from it. Most checks read the newest
 * push of a kind, because that is the state the client was last told. Where a journey needs a rare
 * situation, such as a waiting demon or weak foes, it writes the wandering record on the server
 * before it opens the frame. Fights run for as long as they need, under generous time limits.
 */
import { countOf } from "@sandbox/server/core/goods/inventory";
import { today, wandering } from "@sandbox/server/fairy/wandering/info";
import { residents } from "@sandbox/server/social/people/people";
import { addRankScore } from "@sandbox/server/social/ranks/tally";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { UIConst } from "@/core/ui/UIConst";
import { RoadPush, RoadTab } from "@/fairy/road/protocol";
import { WANDERING_TICKET, WanderingPush } from "@/fairy/wandering/protocol";
import { RankType } from "@/social/ranks/RankType";

/**
 * Gives undefined for an empty list, which is why callers go on with an optional chain: before the
 * first push there is nothing to read.
 */
const last = <T>(list: readonly T[]): T | undefined => list.at(-1);

journey("a player joins the road, wins a wandering fight and is back on the road", async ({ game }) => {
  await game.login("wanderer");
  await game.gm("unlock");
  await game.gm("level 120");
  await game.evaluate(({ App }) => App.ui.closeAll());
  await game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openFairyRoad(tab), RoadTab.TimeDoor);
  // Opening the road at this tab does not ask the player to join; the tap on the other tab does.
  expect(await game.sees("FairyRoadJoinPop")).toBe(false);
  await game.tap("tabBtn_1");
  await game.tap("FairyRoadJoinPop > confirmBtn");
  await game.until(async () => last(await game.pushes(RoadPush.road))?.type === 1);

  await game.tap("FairyRoadMainItem[0]");
  await game.until("YunyouPvpItem");
  await game.tap("YunyouPvpItem[0] > challengeBtn");
  // Waits for either result, so that a defeat fails at the next line instead of using up the 200
  // seconds.
  await game.until(async () => (await game.sees("PvPWinFrame")) || (await game.sees("PvPLoseFrame")), 200_000);
  expect(await game.sees("PvPWinFrame")).toBe(true);
  await game.tap("PvPWinFrame > closeBtn");
  await game.until("YunyouFrame", 20_000);
  expect(last(await game.pushes(WanderingPush.info))).toMatchObject({ count: 7, dscore: 10 });
  await game.closeFrame("YunyouFrame");
  // The duel was reached from the road, so closing its frame must lead back there.
  await game.until("FairyRoadFrame", 20_000);
  await game.reload();
  // The score of 10 must come back from the server after a reload.
  expect(last(await game.pushes(WanderingPush.info))).toMatchObject({ new_all_count: 1, dscore: 10 });
});

journey("a player raises step, body equipment and a body skill, which a reload keeps", async ({ game }) => {
  await game.login("veteran");
  await game.gm("rebirth 20 3");
  // Enough score to put the player first, which the rank text below relies on.
  await game.onServer((player) => addRankScore(player, RankType.YUNYOU_RANK, 5000));
  await game.openFrame("FairyRoadFrame");
  expect(await game.textOf("mode_1 > rankTxt")).toBe("我的排名：第1名");
  const road = async () => last(await game.pushes(RoadPush.road));
  // The number of taps that step 1 takes is not fixed here, so the newest push is read again
  // before each tap.
  while ((await road())?.step === 0) await game.tap("PrestigeView > upgradeBtn");
  await game.tap("equipBtn");
  await game.tap("upstepBtn");
  await game.until(async () => last(await game.pushes(RoadPush.bodyEquip))?.grades[1] === 1);
  await game.closeFrame("FairyRoadBodyFrame");
  await game.tap("talentBtn");
  await game.tap("FairyRoadBodySkill > upgradeBtn");
  // Skills are keyed by id, and no push may have arrived yet, hence the optional access.
  await game.until(async () => last(await game.pushes(RoadPush.bodySkills))?.[11] === 1);
  await game.reload();
  expect(await road()).toMatchObject({ type: 1, step: 1 });
  expect(last(await game.pushes(RoadPush.bodyEquip))?.grades).toMatchObject({ 1: 1 });
  // An exact match: no skill other than 11 may have been raised.
  expect(last(await game.pushes(RoadPush.bodySkills))).toEqual({ 11: 1 });

  await game.openFrame("FairyRoadGiftFrame");
  await game.tap("FairyRoadGiftItem[1] > buyBtn");
  // The second gift has an unmet condition, so the tap gets a refusal instead of a purchase.
  expect(await game.sees("条件尚未达成，暂不能购买")).toBe(true);
});

journey("a wanderer claims the first target, and fights a demon and the leader once each", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  await game.onServer((player) => Object.assign(wandering.of(player), { demon: 1, total: 5 }));
  await game.reload();
  const info = async () => last(await game.pushes(WanderingPush.info));
  // Serves a won and a lost duel alike: it waits for either frame, closes the one on show and
  // waits for the way back to the wandering frame.
  const closeResult = async () => {
    const results = ["ShikigamiResultWinFrame", "ResultLoseFrame"];
    await game.until(async () => (await Promise.all(results.map((frame) => game.sees(frame)))).includes(true), 200_000);
    await game.tap(`${(await game.sees("ResultLoseFrame")) ? "ResultLoseFrame" : results[0]} > closeBtn`);
    await game.until("YunyouFrame", 30_000);
  };
  await game.openFrame("YunyouFrame");
  const tickets = () => game.onServer((player) => countOf(player, WANDERING_TICKET));
  // Counted beforehand, so the check holds however many tickets the veteran starts with.
  const held = await tickets();
  await game.tap("targetBtn");
  await game.tap("领取");
  await closeRewards(game);
  expect(await tickets()).toBe(held + 1);
  await game.closeFrame("ModelTargetFrame");
  await game.tap("demonBtn");
  await closeResult();
  // The demon can be fought once, so the server must report it gone.
  expect(await info()).toMatchObject({ demon: false, dscore: 40 });
  // From the road, where the way leads back to after the duel.
  await game.closeFrame(UIConst.YUNYOU);
  await game.openFrame(UIConst.FAIRY_ROAD);
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openFairyPvp());
  await game.until("YunyouFrame");
  const BOSS_DAMAGE = 1e12;
  // Plants a huge damage figure under key 1, as if left over from another fight.
  await game.evaluate(({ App }, damage) => void Object.assign(App.result.skgm_damageDir, { 1: damage }), BOSS_DAMAGE);
  await game.tap("leaderBtn");
  await game.advance(3000);
  // A missing entry counts as 0, so a cleared record passes as well as one started anew.
  const dealt = await game.evaluate(({ App }) => App.result.skgm_damageDir[1] ?? 0);
  expect(dealt, "what a companion did to the chapter's boss is no part of the duel").toBeLessThan(BOSS_DAMAGE);
  // The duel ends while the link is down.
  await game.dropLink();
  // Ninety seconds pass offline, and the result has to reach the server after the link returns.
  await game.advance(90_000);
  await game.restoreLink();
  await game.until(() => game.isOnline(), 60_000);
  await game.until("YunyouFrame", 30_000);
  expect(await info()).toMatchObject({ leaderMet: true });
  // With the leader met, the button for a second fight must be gone.
  expect(await game.sees("leaderBtn")).toBe(false);
  await game.tap("YunyouFrame > closeBtn");
  await game.until("FairyRoadFrame");
});

journey("a far weaker wanderer is beaten without a fight", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // Weakest first, so the two taken below are the easiest foes in the player's world.
    const foes = residents(player.world).sort((a, b) => a.progress.power - b.progress.power);
    const met = foes.slice(0, 2).map(({ id }) => ({ id, score: 10, beaten: false }));
    Object.assign(wandering.of(player), { total: 4, met });
  });
  await game.openFrame("YunyouFrame");
  await game.tap("YunyouPvpItem[0] > 扫荡");
  await game.until("PvPWinFrame > closeBtn");
  await game.tap("PvPWinFrame > closeBtn");
  expect(await game.sees("已战胜")).toBe(true);
  // The sweep settles the duel on the spot, so the frame never gives way to a battle.
  expect(await game.sees("YunyouFrame")).toBe(true);
});

journey("whoever wants no more questions about the demon is still asked before he pays", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  await game.onServer((player) => {
    Object.assign(wandering.of(player), { demon: 1 });
    // One change already counts for today, and the confirmed one below makes it 2.
    Object.assign(today.of(player), { refreshed: 1 });
  });
  await game.reload();
  await game.openFrame("YunyouFrame");
  await game.tap("changeBtn");
  // Ticks the box that stops further questions, then agrees.
  await game.tap("promptBox");
  await game.tap("yesBtn");
  await game.until(async () => (await game.onServer((player) => today.of(player).refreshed)) === 2);
  // Brings the demon back on the client only. A refresh time of minus infinity makes the time
  // since then infinite, so the next tap need not wait.
  await game.evaluate(({ App: { yunyou } }) => {
    yunyou.fairyPvpInfo.demon = true;
    yunyou.refreshTime = Number.NEGATIVE_INFINITY;
  });
  await game.tap("changeBtn");
  // The ticked box covered the demon's question; the one about paying 10仙玉 must still appear.
  expect(await game.sees("是否花费10仙玉更换一批对手？")).toBe(true);
});
