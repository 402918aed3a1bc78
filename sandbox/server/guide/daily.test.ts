/*
 * Exercises the daily and welfare rewards through a running test server. A test logs a player in,
 * moves the clock by minutes or days, sends requests as a client would and mostly compares what he
 * holds before and after, so that the amount he started with does not matter. send is used where a
 * request should succeed; attempt gives the refusal as text, or undefined when there was none.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { describe, expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsPush } from "@/core/goods/protocol";
import { PlayerRequest } from "@/core/player/protocol";
import { realmProgress } from "@/guide/achievement/rules";
import { DailyRequest } from "@/guide/daily/protocol";
import { boxGoods } from "@/guide/daily/rules";
import { ALL_DEEDS, GloryDeedPush, GloryDeedRequest } from "@/guide/glory/protocol";
import { RetrievePush, RetrieveRequest, RetrieveType } from "@/guide/retrieve/protocol";
import { TaskRequest, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { DailyAwardOp, TimedActivityPush, TimedActivityRequest } from "@/guide/timed/protocol";
import { RewardHallPush, RewardHallRequest, SIGN_TODAY, WEEKLY_CARD } from "@/guide/welfare/protocol";
import { PackRequest } from "@/shop/packs/protocol";
import { MailOp, MailRequest } from "@/social/mail/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { DAY, MINUTE } from "../runtime";
import { charged } from "../shop/payments";
import { monstersSlain } from "../world/hangup";
import { ACCOUNT_CODE } from "./secretCodes";
import { signIns } from "./signIn";

/**
 * Each call starts a server and logs in, so a test calls it once and works with the helpers it
 * returns. points reads the inventory on the server and not from what the client was told.
 */
async function veteran() {
  const server = await startTestServer();
  const player = server.login("veteran");
  return {
    player,
    points: () => player.onServer((held) => countOf(held, Currency.point)),
    nextMinute: () => server.advance(MINUTE),
    nextDay: () => server.advance(DAY),
  };
}

describe("daily rewards", () => {
  it("pays the boxes up to the one that is claimed, once, and only when reached", async () => {
    const { player, points } = await veteran();
    // Sets the activity directly, which spares the test the tasks that would earn it.
    player.onServer((held) => updateProfile(held, { acvalue: 70 }));
    const before = points();
    player.send(DailyRequest.claimBox, 60);
    // One claim for 60 pays that box together with the lower ones, 20 points in all.
    expect(points() - before).toBe(20);
    // 20 and 60 are paid by now and 80 lies above the 70 reached. 65 is within reach, but no box
    // stands there.
    for (const target of [20, 60, 65, 80])
      expect(player.attempt(DailyRequest.claimBox, target)).toContain("no such box");
  });

  it("offers half of yesterday's rewards, however long the player was away", async () => {
    const { player, points, nextDay } = await veteran();
    nextDay();
    nextDay();
    const before = points();
    const answer = player.send(RetrieveRequest.retrieve, RetrieveType.ActivityBoxes).last(RetrievePush.info);
    expect(answer).toEqual({ [RetrieveType.ActivityBoxes]: {} });
    // Two days have passed, yet the 70 points are for a single day, and the second request finds
    // nothing left.
    expect(points() - before).toBe(70);
    expect(player.attempt(RetrieveRequest.retrieve, RetrieveType.ActivityBoxes)).toContain("nothing");
  });

  it("mails what a day's tasks have earned, and offers half of the rest", async () => {
    const { player, nextDay } = await veteran();
    // Both hunts and the stock of essence fill the first two boxes.
    player.onServer((held) => monstersSlain.emit(held, 500));
    // The change of day sends the two filled boxes by mail, so their goods arrive only when the
    // mail is taken.
    nextDay();
    // Nothing else pays pieces of the map, two to a box.
    const map = boxGoods(20).at(-1)?.tid ?? 0;
    const maps = () => player.onServer((held) => countOf(held, map));
    const before = maps();
    player.send(MailRequest.take, MailOp.TakeAll);
    // Two boxes at two pieces each.
    expect(maps() - before).toBe(4);
    player.send(RetrieveRequest.retrieve, RetrieveType.ActivityBoxes);
    // The three further pieces are half of six, which is what three unfilled boxes hold at two
    // each.
    expect(maps() - before).toBe(7);
    const tasks = player.send(RetrieveRequest.retrieve, RetrieveType.DayTasks).last(GoodsPush.gained)?.goods;
    expect(tasks).toContainEqual({ tid: Currency.gold, count: 4000 });
  });

  it("counts everybody who has done a deed", async () => {
    const { player, nextDay } = await veteran();
    // Asks the server anew at each call, so the counts before and after the deed can be compared.
    const counts = () => {
      const deeds = player.send(GloryDeedRequest.info, ALL_DEEDS, null).last(GloryDeedPush.info) ?? {};
      return Object.values(deeds).map(({ count }) => count);
    };
    nextDay();
    const [before = 0] = counts();
    // The count is above zero although this player has not done the deed, so others are included
    // in it.
    expect(before).toBeGreaterThan(0);
    const [deed] = taskRows(TaskType.GloryDeed);
    player.send(TaskRequest.complete, deed?.tid ?? 0);
    expect(counts()[0]).toBe(before + 1);
  });

  it("pays a stage once, and what a full cycle left unclaimed when the next begins", async () => {
    const { player, points, nextDay } = await veteran();
    // Starts at nineteen signed days, so that today's signing is the twentieth and completes the
    // cycle.
    player.onServer((held) => Object.assign(signIns.of(held), { count: 19, total: 19 }));
    expect(player.attempt(RewardHallRequest.sign, 4)).toContain("no such stage");
    player.send(RewardHallRequest.sign, 1);
    expect(player.attempt(RewardHallRequest.sign, 1)).toContain("no such stage");
    player.send(RewardHallRequest.sign, SIGN_TODAY);
    expect(player.attempt(RewardHallRequest.sign, SIGN_TODAY)).toContain("signed already");

    const before = points();
    nextDay();
    // The 500 points come with the change of day, without a request, for the stages left
    // unclaimed.
    expect(points() - before).toBe(500);
    const info = player.send(RewardHallRequest.sign, SIGN_TODAY).last(RewardHallPush.sign);
    // sac reads 21: the nineteen set above, the twentieth and today's. It runs on while the new
    // cycle starts again from its first day.
    expect(info).toEqual({ sc: 1, sd: 1, sr: 2, sac: 21, ss: 0 });
  });

  it("advances the realm only as far as the cultivation reaches", async () => {
    const { player } = await veteran();
    // 300 is enough for one step but not for two. As advancing spends nothing, the second refusal
    // means that the next realm asks for a higher total.
    player.onServer((held) => updateProfile(held, { fcul: 300 }));
    player.send(PlayerRequest.advanceRealm, 1);
    expect(player.attempt(PlayerRequest.advanceRealm, 1)).toContain("too little");
  });

  it("counts no progress below the floor of a realm", async () => {
    await veteran();
    // The realm's floor is 300 here: 400 points show as 100 of 900, while 100 points, 200 short of
    // the floor, show as 0 and not as a negative number.
    expect([100, 400].map((points) => realmProgress(2, points))).toEqual([
      [0, 900],
      [100, 900],
    ]);
  });

  it("pays each login day once, and the minutes online once a day", async () => {
    const { player, nextDay, nextMinute } = await veteran();
    const pays = (day: number) => player.attempt(RewardHallRequest.loginReward, null, day) === undefined;
    const paysOnline = () => player.attempt(RewardHallRequest.onlineAward, null, 0) === undefined;
    // On the first day, day 1 pays once, day 2 has not come yet, and 8 is refused as well.
    expect([1, 1, 2, 8].map(pays)).toEqual([true, false, false, false]);
    // The second round shows that the award for time online can be earned again on the next day.
    for (const _day of [1, 2]) {
      expect(paysOnline()).toBe(false);
      // Counting from 0 to 5 makes six steps of a minute each.
      for (let minute = 0; minute <= 5; minute++) nextMinute();
      expect([paysOnline(), paysOnline()]).toEqual([true, false]);
      nextDay();
    }
    // Two days have passed in the loop, so this is the third login day. Day 1 was paid at the
    // start, 3 and 2 can be taken in either order, and 4 is still to come.
    expect([1, 3, 2, 4].map(pays)).toEqual([false, true, true, false]);
  });

  it("pays a weekly card once a day for seven days, and sells the next only then", async () => {
    const { player, points, nextDay } = await veteran();
    const claim = () => player.attempt(RewardHallRequest.weeklyCard, null, null) === undefined;
    const buy = () => player.attempt(PackRequest.buy, null, WEEKLY_CARD.tid) === undefined;
    const before = points();
    // Without a card there is nothing to claim; buying one then succeeds.
    expect([claim(), buy()]).toEqual([false, true]);
    for (let day = 1; day <= 7; day++) {
      // While the card runs, another cannot be bought, and of two claims on the same day the first
      // alone pays.
      expect([buy(), claim(), claim()]).toEqual([false, true, false]);
      nextDay();
    }
    // Seven claims of 60 make 420, less the price of 280, which leaves 140.
    expect(points() - before).toBe(7 * 60 - 280);
    expect([claim(), buy(), claim()]).toEqual([false, true, true]);
  });

  it("pays the tiers of a day's payments once, and counts the days that reached each", async () => {
    const { player, nextDay } = await veteran();
    // Emits the payment event directly, so no shop or payment is needed to reach a tier.
    const pay = (yuan: number) => player.onServer((held) => charged.emit(held, yuan));
    const claim = () => player.attempt(TimedActivityRequest.dailyAward, DailyAwardOp.Claim) === undefined;
    const count = (yuan: number) =>
      player.send(TimedActivityRequest.dailyAward, DailyAwardOp.DayCount, yuan).last(TimedActivityPush.dailyRecharge);
    pay(6);
    // 6 and 24 add up to 30, so the first day reaches both tiers, and a single claim settles what
    // is due.
    pay(24);
    expect([claim(), claim()]).toEqual([true, false]);
    nextDay();
    // Yesterday's payments do not carry over, so nothing can be claimed before today's first one.
    expect(claim()).toBe(false);
    pay(6);
    // The second day reaches only the tier of 6, so that one counts two days and the tier of 30
    // still one.
    expect([claim(), count(6), count(30)]).toEqual([true, { days_6: 2 }, { days_30: 1 }]);
  });

  it("redeems a gift code once, in any letter case", async () => {
    const { player, points } = await veteran();
    const before = points();
    player.send(TimedActivityRequest.takeGift, null, null, null, "xiantu666");
    expect(player.attempt(TimedActivityRequest.takeGift, null, null, null, "XIANTU666")).toContain("code_used");
    expect(player.attempt(TimedActivityRequest.takeGift, null, null, null, "")).toContain("code_unknown");
    // The refused attempts paid nothing, so the 66 points come from the first code alone.
    expect(points() - before).toBe(66);

    // Clients have the tables, and must not find there what only followers are told.
    expect(JSON.stringify(TemplateManager.getRows("funnytemp"))).not.toContain(ACCOUNT_CODE);
    player.send(TimedActivityRequest.takeGift, null, null, null, ACCOUNT_CODE);
    // The second code adds 100 to the 66 from before.
    expect(points() - before).toBe(166);
  });
});
