/*
 * Plays the couple's trial through a test server: clients send requests, and the pushes that come
 * back are compared with each other and with the goods held. A boss must be entered before it can
 * be hit, as both the id for a blow and the full life are read from the client's last map push.
 * Damage and prizes are measured against what the server reports, and the clock is moved by hand
 * to finish a fight or a week.
 */
import { DAY, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { boss, role, skillOf } from "@tests/battle/fighters";
import { expect, it } from "vitest";
import { allyAmounts } from "@/battle/formulas/allyAmounts";
import { SkillType } from "@/battle/records/SkillType";
import { previewGoods } from "@/core/goods/goodsList";
import { TRIAL_TICKET, TrialOp, TrialPush, TrialRequest } from "@/couple/trial/protocol";
import { fightKey, trialCamps } from "@/couple/trial/rules";
import { MailPush } from "@/social/mail/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";
import { personById } from "../../social/people/people";
import { FIRST_RESIDENT } from "../../social/people/Resident";
import { inCouple, marry } from "../couples";
import { ordealOf } from "./ordeals";

const mapOf = () => trialCamps()[0]?.mapid ?? 0;
const bossOf = (client: TestClient) => client.last(MapPush.nodes)?.[0];
const infoOf = (client: TestClient) => client.last(TrialPush.info);

/**
 * The client must have entered the map, as the blow is aimed at the id in its last push of nodes.
 * Without one it goes to id 0.
 */
function hit(client: TestClient, damage: number): void {
  client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: bossOf(client)?.id ?? 0, v: damage }] }]);
}

/**
 * Both are moved on in the campaign before anybody enters, because a closed camp refuses entry.
 * The wedding runs inside ann's server context, where bob can be looked up as a player of the same
 * world.
 */
async function start() {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.gm("chapter 30");
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  return { server, ann, bob };
}

it("wears a boss down for both, who each claim the stages once or find them in the mail on Monday, when all begins anew", async () => {
  const { server, ann, bob } = await start();
  const mapId = mapOf();
  ann.send(MapRequest.enter, mapId);
  const life = bossOf(ann)?.hp ?? 0;
  // Half of an odd life is a fraction, and the boss is expected to lose the whole part of it: of
  // 1001 it loses 500 and keeps 501. Hence the rounding down below.
  hit(ann, life / 2);
  // Leaving keeps the wounds and has the new state sent to both partners, so bob hears of it
  // before he has entered.
  ann.send(MapRequest.exit);
  const half = Math.floor(life / 2);
  for (const client of [ann, bob]) expect(infoOf(client)?.bosses[mapId]).toMatchObject({ hp: life - half, dmg: half });
  bob.send(MapRequest.enter, mapId);
  expect(bossOf(bob)?.attr?.lefthp).toBe(life - half);

  ann.send(MapRequest.enter, mapId);
  expect(ann.last(MapPush.rolesEntered)).toMatchObject([{ id: bob.id }]);
  // The order matters: bob's blow comes last and exceeds what is left, so the result names him and
  // the life ends at 0.
  hit(ann, 1);
  hit(bob, life);
  for (const client of [ann, bob]) {
    expect(client.last(MapPush.result)).toMatchObject({ lase_player: { name: "bob" }, nhp: 0 });
    expect(infoOf(client)).toMatchObject({ score: 100, bosses: { [mapId]: { floor: 2 } } });
  }
  expect(ann.send(TrialRequest.act, TrialOp.Claim, 1).last(TrialPush.info)?.mcsr).toBe(1);
  expect(ann.attempt(TrialRequest.act, TrialOp.Claim, 1)).toContain("nothing to claim");

  server.advance(7 * DAY);
  const lettersTo = (client: TestClient) =>
    client
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "couple_trial_stage").length;
  // Their score reached two stages, of which ann has claimed one.
  expect([ann, bob].map(lettersTo)).toEqual([1, 2]);
  // The new week clears the fallen floors but not the best, which is 1. So floor 1 can be swept,
  // and that leads to floor 2, which is above the best and is refused before a ticket is taken.
  expect(infoOf(ann)).toMatchObject({ score: 0, mcsr: 0, bosses: { [mapId]: { floor: 1, hp: life } } });
  const duel = ann.send(TrialRequest.act, TrialOp.Sweep, mapId).last(TrialPush.duel);
  expect(duel).toMatchObject({ nh: 0, result: { damage: life } });
  expect(ann.attempt(TrialRequest.act, TrialOp.Sweep, mapId)).toContain("never done before");
});

it("takes a resident along, and a ticket from everybody", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  const enter = () => ann.attempt(MapRequest.enter, mapOf());
  // This refusal comes before the charge, so the day's three tickets are still there: one pays for
  // the fight below, two go in the loop, and the entry after that fails.
  expect(enter()).toContain("not open");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  ann.send(MapRequest.enter, mapOf());
  expect(ann.last(MapPush.rolesEntered)).toMatchObject([{ id: FIRST_RESIDENT }]);
  // Ann strikes no blow, so her own damage stays 0 and what the boss loses is the resident's work.
  // It still counts as the couple's best, mhp - nhp, as the boss had no wounds before.
  for (let second = 0; second < 50; second++) server.advance(SECOND);
  const { damage, nhp = 0, mhp = 0 } = ann.last(MapPush.result) ?? {};
  expect(damage).toBe(0);
  expect(nhp).toBeLessThan(mhp);
  expect(infoOf(ann)?.bosses[mapOf()]).toMatchObject({ hp: nhp, dmg: mhp - nhp });
  for (let ticket = 1; ticket < 3; ticket++) expect(enter()).toBeUndefined();
  expect(enter()).toBeDefined();
});

it("gives the ticket back to whoever is cut off, or the server with them, and from then on what a lost fight brings", async () => {
  const { server, ann } = await start();
  const [camp] = trialCamps();
  const [prize] = camp ? previewGoods(fightKey(camp)) : [];
  // Counts the tickets and the first prize of a lost fight in the world itself, so it needs no
  // client that is logged in.
  const held = () =>
    server.inWorld((world) => [TRIAL_TICKET, prize?.tid ?? 0].map((tid) => countOf(world.player(ann.id), tid)));
  const [tickets = 0, coins = 0] = held();
  ann.send(MapRequest.enter, mapOf());
  await server.crash();
  expect(held()).toEqual([tickets, coins]);
  // Each call pays for a new fight and drops the link while it runs, which brings back either the
  // ticket or the prize.
  const loseLink = () => server.login("ann").send(MapRequest.enter, mapOf()).logout();
  loseLink();
  expect(held()).toEqual([tickets, coins]);
  loseLink();
  server.login("ann").logout();
  // One ticket is gone and one prize gained, as the second lost link was no longer forgiven.
  expect(held()).toEqual([tickets - 1, coins + (prize?.count ?? 0)]);
});

it("has bosses that are hurt more by the element that their bar says they fear", async () => {
  const { ann } = await start();
  ann.send(MapRequest.enter, mapOf());
  const { foible = 0, attr } = bossOf(ann) ?? {};
  const companion = role({ atk: 100_000 });
  const blow = (element: number) => {
    const skill = skillOf({ mtype: SkillType.Shikigami, p1: element }, { p1: 1000 });
    return allyAmounts.shikigamiDamage(companion, boss(attr), companion.damParam, skill, skill.st);
  };
  // Attack, skill and boss are the same in both blows, so the quotient shows the effect of the
  // element alone. One digit of precision lets it lie within 0.05 of 1.4.
  expect(blow(foible) / blow(foible + 1)).toBeCloseTo(1.4, 1);
});

it("has residents' couples ahead of one that has felled a boss with every other ticket of the week", async () => {
  const { server, ann } = await start();
  server.advance(6 * DAY);
  ann.onServer((player) => {
    // Three tickets a day make 21 in a week, and half of them, rounded down, are 10 floors.
    // Setting them directly is enough, as the score is worked out from the ordeals.
    ordealOf(player.world, inCouple(player), mapOf()).fallen = 10;
  });
  const { order, rank } = ann.send(RankRequest.list, RankType.CP_TRIAL_RANK).last(RankPush.list) ?? {};
  // Place 1 would mean that nobody is ahead, and a place equal to the length that nobody is
  // behind.
  expect(order).toBeGreaterThan(1);
  expect(order).toBeLessThan(rank?.length ?? 0);
});
