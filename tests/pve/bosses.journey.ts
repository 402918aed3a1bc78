/*
 * Takes players through the game's boss fights: alone, in a team, on contested maps and with
 * rewards waiting afterwards. The journeys enter through the screens or jump straight to a map,
 * and then shorten or prolong the fight by changing the room on the server. Results are read from
 * the screens, from the newest matching push or from the balance. Steps depend on their order,
 * because a result frame or pop-up must usually be closed before the journey can go on.
 */
import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import { charge } from "@sandbox/server/core/goods/inventory";
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { woundRole } from "@sandbox/server/world/sharedMaps";
import { expect, journey } from "@tests/driver";
import { GoodsReason } from "@/core/goods/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { FIRST_KILL_REWARDS, FirstKillPush } from "@/pve/firstKill/protocol";
import { MONSTER_TICKET } from "@/pve/monsterCamp/protocol";
import { PALACE_TICKET } from "@/pve/palaceBoss/protocol";
import { held, receive, shownMap } from "../support/steps";
import { closeRewards, weakenBosses } from "./worldSteps";

/**
 * Also the key under which the first-kill records list this map.
 */
const FIELD_MAP = 31013;
const CONTESTED_MAP = 31012;
const CONTESTED_CAMP = 32252;

journey("a VIP boss is beaten from its tab, and then stays away while the page turns to the next", async ({ game }) => {
  await game.login("veteran");
  await game.tap("monsterBtn");
  await game.tap("vipBtn");
  await game.tap("VipBossView > challengeBtn");
  await game.until("ShikigamiResultWinFrame", 600_000);
  await game.until("ShikigamiResultWinFrame > closeBtn", 10_000);
  // The damage figures belong to the result frame, so they are read before it is closed.
  const blows = await game.texts("ShikigamiDisplayView");
  expect(blows.filter((damage) => damage !== "0").length, "the companions' part in it").toBeGreaterThan(0);
  await game.tap("ShikigamiResultWinFrame > closeBtn");
  await game.until("VipBossView", 10_000);
  // The page has moved on to a boss that can still be challenged. Going back to item 0 below shows
  // the beaten one, with no button and a time of revival.
  expect(await game.count("VipBossView > challengeBtn")).toBe(1);
  await game.tap("VipBossItem[0]");
  expect(await game.count("VipBossView > challengeBtn")).toBe(0);
  expect(await game.texts("VipBossView")).toContainEqual(expect.stringContaining("后复活"));
});

journey("a newcomer reads what his first boss has brought before a card among it is presented", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 19");
  await game.tap("monsterBtn");
  await game.tap("ManyBossView > challengeBtn");
  await weakenBosses(game);
  await game.until("ResultWinFrame > closeBtn", 20_000);
  // The card must not appear over the result. It is looked for again only after the result has
  // been closed.
  expect(await game.sees("GoodsAwardAvatarFrame")).toBe(false);
  await game.tap("ResultWinFrame > closeBtn");
  await game.until("GoodsAwardAvatarFrame", 10_000);
});

journey("a monster camp pays for tickets, is shared with a team, and leads back to its screen", async ({ game }) => {
  await game.login("veteran");
  await game.tap("mcamBtn");
  await game.tap("MonsterCamItem[0]");
  await game.tap("MonsterCamView > challengeBtn");
  await game.until("MonsterCamRightView", 20_000);
  // Opened before the first blow, the ranking fills up with the fight.
  await game.tap("MonsterRankView > rankBtn");
  expect(await game.count("MapDamageRankItem")).toBe(0);
  await game.until("MapDamageRankItem[0] > S1.云游剑仙", 20_000);
  await game.tap("MonsterDamageView > closeBtn");
  await game.tap("MonsterCamRightView > bossBtn");
  await game.until("DevilBossItem[0] > nameTxt");
  expect(await game.count("DevilBossItem > ownerTxt"), "these belong to nobody").toBe(0);
  await game.tap("BossListFrame > closeBtn");
  await game.tap("MonsterCamRightView > teamBtn");
  await game.tap("MonsterNoTeamView > findBtn");
  await game.tap("joinBtn[0]");
  await game.tap("MonsterCamMyTeamView > inviteBtn");
  // The list has to be filled before the level changes, or the step below would not show that it
  // stays open.
  await game.until("MPlayerItem[0]");
  // A list to choose from stays open while the members grow.
  await game.gm("level 200");
  await game.advance(1000);
  // This tap works only if the list survived the change of level.
  await game.tap("MPlayerItem[0] > inviteBtn");
  await game.tap("MonsterCamMyTeamView > leaveBtn");
  await game.until("MonsterNoTeamView");
  expect(await game.count("MonsterNoTeamView")).toBe(1);
  await game.tap("MonsterNoTeamView > closeBtn");
  // Waits up to 60 rounds of 5 seconds, five minutes of game time, and stops as soon as a reward
  // push has come.
  for (let waited = 0; waited < 60 && (await game.pushes(CampaignPush.mapRewards)).length === 0; waited++) {
    await game.advance(5000);
  }
  // Takes the newest push. If none came, spoils is undefined and the check below fails instead of
  // throwing on a missing property.
  const [spoils] = (await game.pushes(CampaignPush.mapRewards)).slice(-1);
  expect(spoils?.goods.length).toBeGreaterThan(0);
  await game.tap("MonsterCamRightView > rewardBtn");
  await game.until("MonsterRewardView");
  // No button is tapped after this: leaving the camp has to bring its screen back by itself.
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("MonsterCamFrame", 10_000);
});

journey("the palace sells tokens, lists its bosses, and leads back to its own page", async ({ game }) => {
  await game.login("veteran");
  await game.gm("clock 3.2");
  await game.tap("monsterBtn");
  await game.tap("palaceBtn");
  await game.tap("PalaceBossView > addBtn");
  expect(await game.textOf("BuyNumberFrame > buyTxt")).toContain("5枚宝殿令");
  // Read before buying, so the check is on the five tokens gained, whatever the player held.
  const tokens = await held(game, PALACE_TICKET);
  await game.tap("BuyNumberFrame > buyBtn");
  expect(await held(game, PALACE_TICKET)).toBe(tokens + 5);
  await game.tap("PalaceBossView > challengeBtn");
  await game.until("DevilBossItem[2] > goBtn", 20_000);
  // Unlike the bosses of the monster camp, these show an owner.
  expect(await game.sees("DevilBossItem[2] > ownerTxt")).toBe(true);
  await game.tap("DevilBossItem[2] > goBtn");
  // Gives the player time to reach the boss and engage it, so the list can mark it as being
  // fought.
  await game.advance(5000);
  await game.tap("PalaceBossListView > bossBtn");
  await game.until("交战中");
  await game.tap("BossListFrame > closeBtn");
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.until("PalaceBossView", 10_000);

  await journey.step("a call in the chat leads back in, with no screen before the fight", async () => {
    await game.openFrame("ChatFrame");
    // Matches just the fixed part of the announcement, since the names around it may vary.
    const { x, y } = await game.locate(/杀入了宝殿/);
    // The tap lands 80 to the right of the text that was found, at the same height, so it depends
    // on how the chat lays out this message.
    await game.tap({ x: x + 80, y });
    await game.until("PalaceBossListView", 20_000);
    // The player arrives with no screen open over the fight.
    expect(await game.evaluate(({ App }) => App.ui.existUI)).toBe(false);
  });
});

journey("a damage reward waits for a player who has been away, and is claimed once", async ({ game }) => {
  await game.login("veteran");
  await game.tap("monsterBtn");
  await game.tap("crossBossBtn");
  await game.tap("CrossBossView > challengeBtn");
  await game.until("CrBossRightView", 20_000);
  // Ten seconds of fighting earn the damage reward. The reload then takes the player away before
  // it is claimed.
  await game.advance(10_000);
  await game.reload();
  await game.tap("monsterBtn");
  await game.tap("crossBossBtn");
  await game.tap("CrossBossView > awardBtn");
  await game.until("CrBossDamagePop");
  await game.tap("ClaimRow[0] > claimBtn");
  await game.until("RewardBoxFrame");
  const [counts] = (await game.pushes(CampaignPush.crossBossCounts)).slice(-1);
  expect(counts?.cbdrr).toBe(1);
});

journey("whoever fells a field boss before anybody else takes all three rewards for it", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }, mapId) => App.scene.enter(mapId), FIELD_MAP);
  // A resident may well do more damage, and take the reward of the best.
  await game.onServer((player) => {
    const fight = fightOf(player);
    if (fight) fight.room.helpers = {};
  });
  await weakenBosses(game);
  await game.until("BossWinFrame > closeBtn", 60_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.openFrame("FirstKillFrame");
  // The top row is tapped for each reward, so a claimed row has to give up its place to the next.
  // The reward display is closed each time before going on.
  for (const _ of FIRST_KILL_REWARDS) {
    await game.tap("ClaimRow[0] > claimBtn");
    await closeRewards(game);
  }
  const [records] = (await game.pushes(FirstKillPush.rewards)).slice(-1);
  // All three rewards for this map must stand at 2 once they have been claimed.
  expect(records?.[FIELD_MAP]).toMatchObject({ 1: 2, 2: 2, 3: 2 });
});

journey("a fallen player need not wait: the first time it is free, and then it costs jade", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }, mapId) => App.scene.enter(mapId), FIELD_MAP);
  await game.until("NpcHpView", 20_000);
  const jade = () => game.evaluate(({ App }) => App.playerVo.point);
  const before = await jade();
  // Leaves the player one blow from falling and lets the boss do the rest.
  const fall = async () => {
    await game.onServer((player) => {
      // A hundred times its full life keeps the boss alive through all three falls.
      for (const boss of fightOf(player)?.room.bosses ?? []) boss.life = boss.attr.hp * 100;
      // Wounding by 0 serves to read the life that is left, and the outer call takes all but one
      // point of it. With 500 left, 499 are taken.
      woundRole(player, woundRole(player, 0) - 1);
    });
    await game.until("RevivalView", 90_000);
  };
  await fall();
  await game.tap("revivalBtn");
  // The first revival is free, so the balance is the same as before the fall.
  expect([await game.sees("RevivalView"), await jade()]).toEqual([false, before]);
  await fall();
  await game.tap("revivalBtn");
  await game.until("是否花费10仙玉立即复活？");
  await game.tap("确定");
  // The second costs the 10 jade named in the question, and is paid only after confirming.
  expect([await game.sees("RevivalView"), await jade()]).toEqual([false, before - 10]);

  // The boss's hours may end meanwhile.
  await fall();
  // Leaves the map while the player is still down. The revival view must go with it, not linger
  // over the next screen.
  await game.gm("leavemap");
  await game.until("确定");
  expect(await game.sees("RevivalView")).toBe(false);
});

journey("a field boss that the player has felled is announced once it is back", async ({ game }) => {
  await game.login("veteran");
  await game.tap("monsterBtn");
  await game.tap("ManyBossView > challengeBtn");
  await weakenBosses(game);
  await game.until("BossWinFrame > closeBtn", 60_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.until("ManyBossView", 10_000);
  await game.tap("BossFrame > closeBtn");
  // Another offer comes first.
  await game.tap("CanUseBoxTip > closeBtn");
  // Passes the time the boss needs to come back; the tip is what announces it.
  await game.skip(5 * MINUTE);
  await game.until("BossReviveTip");
  // It is deaf at first.
  await game.advance(1500);
  await game.tap("BossReviveTip > confirmBtn");
  await game.until("ManyBossView");
});

journey("a boss that an activity has sent is listed with the others, and counts for the activity", async ({ game }) => {
  // The days pass before the login, so the player comes in when the activity is already running.
  await game.skip(13 * DAY);
  await game.login("veteran");
  await game.tap("monsterBtn");
  // Item 3 is the boss that the activity sent, and choosing it brings up the activity's banner.
  await game.tap("ManyBossItem[3]");
  await game.until("ManyBossView > BannerBaseView");
  await game.tap("ManyBossView > challengeBtn");
  await weakenBosses(game);
  await game.until("BossWinFrame > closeBtn", 60_000);
  await game.tap("BossWinFrame > closeBtn");
  await game.until("ManyBossView", 10_000);
  // The boss is chosen again after the fight, because its banner is the way to the activity's
  // reward.
  await game.tap("ManyBossItem[3]");
  await game.tap("ManyBossView > BannerBaseView");
  await game.tap("claimBtn[0]");
  await game.until("RewardBoxFrame");
});

journey("a boss of one's own is fought from its tab, and may be swept after that", async ({ game }) => {
  await game.login("veteran");
  await game.tap("monsterBtn");
  await game.tap("singleBtn");
  await game.tap("SingleBossView > challengeBtn");
  await game.until("ShikigamiResultWinFrame", 600_000);
  await game.until("ShikigamiResultWinFrame > closeBtn", 10_000);
  await game.tap("ShikigamiResultWinFrame > closeBtn");
  await game.until("SingleBossView > sweepBtn", 10_000);
  await game.tap("SingleBossView > sweepBtn");
  await closeRewards(game);
  // The fight and the sweep have used up both attempts, which leaves 0 of 2.
  expect(await game.textOf("SingleBossView > countTxt")).toContain("0/2");
  expect(await game.texts("SingleBossView")).toContainEqual(expect.stringContaining("后复活"));
});

journey(
  "whoever beats the owner of a contested boss takes it, and the beaten one revives",
  async ({ game, newGame }) => {
    const ann = await newGame();
    await ann.login("ann", {
      // Opens the features and raises ann to level 90 so that she can enter the map. She must
      // still be weaker than the veteran for the duel to end as expected.
      seed(player) {
        player.runGmCommand("unlock");
        player.runGmCommand("level 90");
      },
    });
    await game.login("veteran");
    // The order matters: ann enters first and becomes the owner, and the veteran has to see her
    // name before he attacks.
    for (const player of [ann, game]) {
      await player.evaluate(({ App }, mapId) => App.scene.enter(mapId), CONTESTED_MAP);
      // Nobody interferes, and the boss outlasts the quarrel.
      await player.onServer((fighter) => {
        const room = fightOf(fighter)?.room;
        if (!room) return;
        room.helpers = {};
        // The boss also holds its attacks for an hour, so ann's fall can come only from the other
        // player.
        for (const boss of room.bosses)
          Object.assign(boss, { life: boss.attr.hp * 100, nextAttackAt: fighter.now + HOUR });
      });
      await player.until("UltimateBlongView > ann", 30_000);
    }
    await game.tap("UltimateBlongView > atkBtn");
    await ann.until("RevivalView", 120_000);
    await ann.tap("UltimateBlongView > arrowGroup2");
    // The list behind the arrow names the player who is attacking her.
    expect(await ann.texts("MuitFoeItem")).toContain("云游剑仙");
    await game.until("UltimateBlongView > 云游剑仙", 10_000);
    // Nobody taps the revival button here: the view has to close by itself when her waiting time
    // is over.
    await ann.until(async () => !(await ann.sees("RevivalView")), 120_000);
    expect(await ann.evaluate(({ App }) => App.player.playerHandler.isDie)).toBe(false);

    await game.evaluate(({ App }) => App.scene.enterChapter());
    // With the attacker gone from the map, the list of foes must be empty.
    expect(await ann.count("MuitFoeItem")).toBe(0);
  },
);

journey("whoever turns on the owner of a boss keeps both in view, until the boss falls", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App }, mapId) => App.scene.enter(mapId), CONTESTED_CAMP);
  await game.until("UltimateBlongView > 云游剑仙", 30_000);
  // Somebody takes one of the others.
  await game.advance(5000);
  await game.tap("MonsterCamRightView > bossBtn");
  // The name is noted from the list now, to recognise the boss's life bar during the fight.
  const boss = await game.textOf("DevilBossItem[2] > nameTxt");
  await game.tap("DevilBossItem[2] > goBtn");
  await game.until("UltimateBlongView > atkBtn", 30_000);
  const owner = await game.textOf("UltimateBlongView > nameTxt");
  await game.tap("UltimateBlongView > atkBtn");
  await game.advance(2000);
  // Attacking the owner must replace neither the owner's bar nor that of the boss.
  expect(await game.textOf("UltimateBlongView > nameTxt")).toBe(owner);
  expect(await game.texts("NpcHpView")).toContain(boss);
  await weakenBosses(game);
  await game.until(async () => !(await game.sees("NpcHpView")), 10_000);
  // Once the boss has fallen, the place of the owner is shown as vacant.
  expect(await game.textOf("UltimateBlongView > nameTxt")).toBe("虚位以待");
});

journey("a hunting camp sends home whoever is away when the tickets run out, and nobody before", async ({ game }) => {
  await game.login("veteran");
  // Enough tickets for the whole idle time, so the player cannot be sent home merely for lack of
  // them.
  await receive(game, MONSTER_TICKET, 100);
  await game.evaluate(({ App }, mapId) => App.scene.enter(mapId), CONTESTED_CAMP);
  await game.idle(4 * MINUTE);
  expect(await shownMap(game)).toBe(CONTESTED_CAMP);
  // Counted only now, because the stay may have used some. Charging exactly this number leaves
  // none.
  const count = await held(game, MONSTER_TICKET);
  await game.onServer((player) => charge(player, [{ tid: MONSTER_TICKET, count }], GoodsReason.Use));
  await game.until(/^镇魔令已用完/);
  // The notice comes first, and the map changes some time after it.
  await game.until(async () => (await shownMap(game)) !== CONTESTED_CAMP, 10_000);
});
