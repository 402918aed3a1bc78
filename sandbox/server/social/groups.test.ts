/*
 * Checks that leaving a guild, a band or a couple brings by mail what the player had earned there
 * and not claimed. Each case names a letter, a kind of group and a way to earn. The first test
 * runs join, earn, leave and login twice for one player, and counts the letters in his mailbox
 * after each round. The second test has one half of a couple earn and part, and looks into both
 * mailboxes.
 */
import { type Player, weekOf } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import { PVP_TICKET, PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { trialCamps } from "@/couple/trial/rules";
import { eggTiers } from "@/guild/beast/rules";
import { hunterBosses } from "@/guild/hunter/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BEAST_EXP } from "@/warband/beast/rules";
import { BandDeed } from "@/warband/model/news";
import { BandOp, BandRequest } from "@/warband/model/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { divorce, inCouple, isMarried, marry } from "../couple/couples";
import { beasts, eggs } from "../guild/beasts";
import { createGuild, ensurePosition, type Guild } from "../guild/guilds";
import { huntOf } from "../guild/hunter/hunts";
import { part as partFromGuild, settle as settleInGuild } from "../guild/membership";
import { shares } from "../pvp/skyPalace/pool";
import { type Band, createBand, ensureBand } from "../warband/bands";
import { climbs } from "../warband/expedition";
import { part as partFromBand, settle as settleInBand } from "../warband/membership";
import { earnForBand } from "../warband/points";
import { countDeed } from "../warband/records";
import { residents } from "./people/people";
import { addRankScore } from "./ranks/tally";

/**
 * Both run on the server as the player. Leaving looks up the group he is in at that moment, so it
 * must follow a join.
 */
interface Group {
  join(player: Player): void;
  leave(player: Player): void;
}

const guild: Group = {
  join: (player) => settleInGuild(createGuild(player.world, `盟${player.id}`, player), player),
  leave: (player) => partFromGuild(ensurePosition(player), player, 0),
};
const band: Group = {
  join: (player) => settleInBand(createBand(player.world, `队${player.id}`, player), player),
  leave: (player) => partFromBand(ensureBand(player), player),
};
const couple: Group = {
  join(player) {
    // The spouse is the first resident still unmarried, so that cases sharing one server do not
    // marry the same person twice.
    const spouse = residents(player.world).find((person) => !isMarried(person));
    if (spouse) marry(player, spouse, 1);
  },
  leave: (player) => divorce(player.world, inCouple(player)),
};

/**
 * The guild is looked up when the case runs, not when the table is built, so the second round
 * earns in the newly founded guild.
 */
const inGuild = (reach: (player: Player, guild: Guild) => void) => (client: TestClient) =>
  client.onServer((player) => reach(player, ensurePosition(player)));
const inBand = (reach: (player: Player, band: Band) => void) => (client: TestClient) =>
  client.onServer((player) => reach(player, ensureBand(player)));

/**
 * Enters the map, strikes each foe named in the last node list with a blow of 1e12, and leaves
 * again. Entries without an id are skipped, as there is nothing to strike.
 */
function fellAll(client: TestClient, map: number): void {
  const foes = client.send(MapRequest.enter, map).last(MapPush.nodes) ?? [];
  const blows = foes.flatMap((foe) => (foe?.id ? { id: foe.id, v: 1e12 } : []));
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: blows }]).send(MapRequest.exit);
}

/** By the letter that brings what was left, how many of them, in which group, and how the player earns it. */
const cases: Record<string, readonly [letters: number, group: Group, reach: (client: TestClient) => void]> = {
  trial_tower_awards: [
    1,
    guild,
    inGuild(({ world }, { id }) => addRankScore({ world, id }, RankType.TRIAL_TOWER_CORSS_RANK, 2e5)),
  ],
  guild_eggs: [
    1,
    guild,
    inGuild((player, own) => {
      eggs.of(player).joined = 0;
      // The value is entered under the week before the current one, so that what is owed belongs
      // to a week that is already over.
      beasts.of(player.world, own).weeks[weekOf(player.now) - 1] = eggTiers()[0]?.[0] ?? 0;
    }),
  ],
  hunter_chest: [
    1,
    guild,
    inGuild(({ world }, own) => {
      // Every boss gets its kills in this guild's own hunt, so a guild founded later starts
      // without them.
      for (const { id } of hunterBosses()) huntOf(world, own).kills[id] = 3;
    }),
  ],
  jade_pool: [
    1,
    guild,
    inGuild((player) => void Object.assign(shares.of(player), { week: weekOf(player.now), score: 800 })),
  ],
  band_expedition: [1, band, inBand(({ world }, own) => void Object.assign(climbs.of(world, own).passed, { 1: 3 }))],
  band_stages: [1, band, inBand((player) => earnForBand(player, 1e5, RankType.BATTLE_TEAM_PVP))],
  band_deeds: [1, band, inBand(({ world }, own) => countDeed(world, own, BandDeed.Trial, 600))],
  band_beast: [
    1,
    band,
    (client) => {
      // The items must be in the bags before the request that spends them.
      client.gm(`give ${BEAST_EXP} 1000`);
      client.send(BandRequest.operate, BandOp.RaiseBeast);
    },
  ],
  couple_trial_stage: [2, couple, (client) => fellAll(client, trialCamps()[0]?.mapid ?? 0)],
  couple_pvp_box: [
    1,
    couple,
    (client) => {
      client.gm(`give ${PVP_TICKET} 1`);
      client.send(PvpRequest.act, PvpOp.Enter, 0).send(PvpRequest.act, PvpOp.Fight, 0);
      // The foes can be felled only after the fight has been asked for, so the order of these
      // steps matters.
      fellAll(client, StaticData.CP_PVP_MAP);
    },
  ],
};

it("pays whoever leaves a group once for what he has earned, also if he earns it anew in the next", async () => {
  const server = await startTestServer();
  // The key serves as the player's login name as well as the letter's key, which gives each case a
  // player of his own on the shared server.
  const found = Object.entries(cases).map(([key, [, group, reach]]) => {
    server.login(key).gm("unlock");
    const lettersAfterwards = () => {
      const client = server.login(key);
      client.onServer(group.join);
      reach(client);
      client.onServer(group.leave);
      // Logging in again pushes the whole mailbox, not just what is new. The count therefore
      // includes letters left from an earlier round.
      return server
        .login(key)
        .last(MailPush.all)
        ?.filter((mail) => mail.key === key).length;
    };
    // The elements are evaluated from left to right, so the second round starts with the first
    // round's letters still in the mailbox.
    return [key, lettersAfterwards(), lettersAfterwards()];
  });
  // Equal counts mean that the second round added nothing. With one letter due, the rounds must
  // give 1 and 1; a second payment would give 1 and 2.
  expect(found).toEqual(Object.entries(cases).map(([key, [letters]]) => [key, letters, letters]));
});

it("pays both halves of a couple that parts", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("unlock");
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  // Only Ann fights and only she asks to part, yet Bob is owed the same two letters.
  fellAll(ann, trialCamps()[0]?.mapid ?? 0);
  ann.onServer(couple.leave);
  const lettersTo = (name: string) =>
    server
      .login(name)
      .last(MailPush.all)
      ?.filter(({ key }) => key === "couple_trial_stage").length;
  expect(["ann", "bob"].map(lettersTo)).toEqual([2, 2]);
});
