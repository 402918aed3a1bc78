import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { describe, expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { PlayerRequest } from "@/core/player/protocol";
import { DailyRequest } from "@/guide/daily/protocol";
import { RetrievePush, RetrieveRequest, RetrieveType } from "@/guide/retrieve/protocol";
import { TimedActivityRequest } from "@/guide/timed/protocol";
import { RewardHallPush, RewardHallRequest, SIGN_TODAY } from "@/guide/welfare/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { DAY } from "../runtime";
import { signIns } from "./signIn";

async function veteran() {
  const server = await startTestServer();
  const player = server.login("veteran");
  return {
    player,
    points: () => player.onServer((held) => countOf(held, Currency.point)),
    nextDay: () => server.advance(DAY),
  };
}

describe("daily rewards", () => {
  it("pays the boxes up to the one that is claimed, once, and only when reached", async () => {
    const { player, points } = await veteran();
    player.onServer((held) => updateProfile(held, { acvalue: 70 }));
    const before = points();
    player.send(DailyRequest.claimBox, 60);
    expect(points() - before).toBe(20);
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
    expect(points() - before).toBe(70);
    expect(player.attempt(RetrieveRequest.retrieve, RetrieveType.ActivityBoxes)).toContain("nothing");
  });

  it("pays a stage once, and what a full cycle left unclaimed when the next begins", async () => {
    const { player, points, nextDay } = await veteran();
    player.onServer((held) => Object.assign(signIns.of(held), { count: 19, total: 19 }));
    expect(player.attempt(RewardHallRequest.sign, 4)).toContain("no such stage");
    player.send(RewardHallRequest.sign, 1);
    expect(player.attempt(RewardHallRequest.sign, 1)).toContain("no such stage");
    player.send(RewardHallRequest.sign, SIGN_TODAY);
    expect(player.attempt(RewardHallRequest.sign, SIGN_TODAY)).toContain("signed already");

    const before = points();
    nextDay();
    expect(points() - before).toBe(500);
    const info = player.send(RewardHallRequest.sign, SIGN_TODAY).last(RewardHallPush.sign);
    expect(info).toEqual({ sc: 1, sd: 1, sr: 2, sac: 21, ss: 0 });
  });

  it("advances the realm only as far as the cultivation reaches", async () => {
    const { player } = await veteran();
    player.onServer((held) => updateProfile(held, { fcul: 300 }));
    player.send(PlayerRequest.advanceRealm, 1);
    expect(player.attempt(PlayerRequest.advanceRealm, 1)).toContain("too little");
  });

  it("redeems a gift code once, in any letter case", async () => {
    const { player, points } = await veteran();
    const before = points();
    player.send(TimedActivityRequest.takeGift, null, null, null, "xiantu666");
    expect(player.attempt(TimedActivityRequest.takeGift, null, null, null, "XIANTU666")).toContain("code_used");
    expect(player.attempt(TimedActivityRequest.takeGift, null, null, null, "")).toContain("code_unknown");
    expect(points() - before).toBe(66);
  });
});
