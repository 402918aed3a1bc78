/*
 * Plays through the end of a band season on a test server with two players, Ann in a band and Bob
 * without one. It checks claiming during the season, the mail and the reset at its end, and then
 * who may claim last season's place. The steps build on each other, so their order matters.
 */
import { BAND_CHAPTER } from "@sandbox/content/warband/chapters";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { MailPush } from "@/social/mail/protocol";
import { BattleStageOp, RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { seasonDays } from "@/warband/model/rules";
import { updateProfile } from "../core/player/profile";
import { bandOf, createBand } from "./bands";
import { admit, part, settle } from "./membership";
import { earnForBand } from "./points";

it("pays a season's stages and places once, to those who were in the band", async () => {
  const server = await startTestServer();
  // Brings the server to the last day of the first season, so that a single further day ends it.
  server.advance((seasonDays() - 1) * DAY);
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.onServer((player) => updateProfile(player, { chapter: BAND_CHAPTER }));
  ann.onServer((player) => {
    // Calls the band functions directly, which skips the price and the name check of a founding
    // request.
    settle(createBand(player.world, "新队", player), player);
    earnForBand(player, 100_000, RankType.BATTLE_TEAM_PVP);
  });
  const claim = [RankRequest.battleStage, BattleStageOp.Claim, RankType.BATTLE_TEAM_PVP, 50] as const;
  // An attempt gives undefined when it succeeds and the refusal's text otherwise. Ann's second
  // claim fails because the stage is already noted, Bob's because his score without a band is 0.
  expect([ann.attempt(...claim), ann.attempt(...claim), bob.attempt(...claim)]).toEqual([
    undefined,
    expect.stringContaining("nothing to claim"),
    expect.stringContaining("nothing to claim"),
  ]);
  ann.send(RankRequest.battleStage, BattleStageOp.Ask, RankType.BATTLE_TEAM_PVP);
  expect(ann.last(RankPush.battleStages)?.[RankType.BATTLE_TEAM_PVP]?.first[50]).toBe("新队");

  server.advance(DAY);
  const stageMails = [ann, bob].map((client) => client.pushes(MailPush.some).flat());
  // Ann's single letter covers the stages she left unclaimed. Bob has reached none, so none may
  // come to him.
  expect(stageMails.map((mails) => mails.filter(({ key }) => key === "band_stages").length)).toEqual([1, 0]);
  expect(ann.last(RankPush.myBattleStages)?.[RankType.BATTLE_TEAM_PVP]).toMatchObject({ score: 0, got: [] });

  // The rewards are those of the season that is over.
  expect(ann.last(RankPush.lastPlaces)?.[RankType.BATTLE_TEAM_PVP]).toMatchObject({ place: 1, season: 1 });

  // Who comes now has no part in last season's places, and who goes keeps his.
  ann.onServer((player) => {
    const band = bandOf(player);
    const newcomer = player.world.player(bob.id);
    if (!band || !newcomer) return;
    // Bob joins before Ann leaves, so the band is never without members.
    admit(band, newcomer);
    part(band, player);
  });
  expect(bob.attempt(RankRequest.claimLast, RankType.BATTLE_TEAM_PVP)).toContain("no place");
  expect(ann.attempt(RankRequest.claimLast, RankType.BATTLE_TEAM_PVP)).toBeUndefined();
});
