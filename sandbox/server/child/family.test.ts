/*
 * Plays the life of a family through requests and reads the outcome from stored records, pushes
 * and attributes. The tests follow the children from birth to their places of work, to the gear
 * they wear and to the share that a partner has in them. The first three begin with the same
 * set-up, unlocked and with supplies for five births; the last logs in two players, since it has
 * to see the partner's side.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { BIRTH_COUNT, BirthGoods } from "@sandbox/content/child/supplies";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { attributesOf } from "@sandbox/server/core/player/power";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { childSystem, childWeaponSystem } from "@/child/model/childSystems";
import { BirthKind, ChildPush, ChildRequest, ChildType } from "@/child/model/protocol";
import { CouplePush } from "@/couple/model/protocol";
import { GodwareRequest } from "@/pvp/skyPalace/godware/protocol";
import { godwareFood, godwareRow } from "@/pvp/skyPalace/godware/rules";
import { Seat } from "@/pvp/skyPalace/palace";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { MailPush } from "@/social/mail/protocol";
import { divorce, inCouple, marry } from "../couple/couples";
import { personById } from "../social/people/people";
import { FIRST_RESIDENT } from "../social/people/Resident";
import { families } from "./family";

async function startAnn() {
  const ann = (await startTestServer()).login("ann");
  for (const line of ["unlock", `give ${BirthGoods.normal} ${5 * BIRTH_COUNT}`]) {
    ann.onServer((player) => player.runGmCommand(line));
  }
  // Writes the star straight into the card records, so that a test can own certain children or
  // gear without births and what they cost.
  const own = (system: typeof childSystem, ...sonTypes: number[]) =>
    ann.onServer((player) => {
      const { star } = new CardAccount(player, system).records;
      for (const sonType of sonTypes) star[sonType] = 1;
    });
  return Object.assign(ann, {
    own,
    // A copy, so that what a test holds stays as it was when later requests change the record.
    family: () => ann.onServer((player) => structuredClone(families.of(player))),
    power: () => ann.onServer((player) => attributesOf(player).child_cap),
  });
}

it("brings each child once to a couple, and then cards", async () => {
  const ann = await startAnn();
  // The refusal is for want of a partner: the same request passes once she is married.
  expect(ann.attempt(ChildRequest.birth, BirthKind.Normal)).toContain("CP55");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  const children = () => ann.onServer((player) => new CardAccount(player, childSystem).activeCards().length);
  // The fourth birth passes as well but brings no new child, so the count stays at 3.
  for (const born of [1, 2, 3, 3]) {
    expect(ann.attempt(ChildRequest.birth, BirthKind.Normal)).toBeFalsy();
    expect(children()).toBe(born);
  }
  expect(ann.attempt(ChildRequest.birth, BirthKind.Senior)).toContain("public015");
  // Supplies for five births less the four that passed; the two refused requests took none of
  // them.
  expect(ann.onServer((player) => countOf(player, BirthGoods.normal))).toBe(BIRTH_COUNT);
});

it("puts each child to work in one open place", async () => {
  const ann = await startAnn();
  ann.own(childSystem, 1, 2);
  // She owns only children 1 and 2, so child 3 cannot be sent.
  expect(ann.attempt(ChildRequest.work, 1, 3)).toBeTruthy();
  expect(ann.attempt(ChildRequest.work, 6, 1), "VIP 5 opens it").toBeTruthy();
  expect(ann.attempt(ChildRequest.work, 7, 1)).toBeTruthy();

  ann.send(ChildRequest.work, 1, 1);
  const alone = ann.power();
  ann.send(ChildRequest.work, 2, 2);
  expect(ann.power()).toBeGreaterThan(alone);
  // Child 1 moves: place 1, where it worked before, is empty again.
  expect(ann.send(ChildRequest.work, 3, 1).last(ChildPush.family)?.work).toEqual({ 2: 2, 3: 1 });
  expect(ann.last(CouplePush.info)?.ci).toMatchObject({ 2: { s: 2 }, 3: { s: 1 } });
  // Child 0 clears the place.
  ann.send(ChildRequest.work, 2, 0);
  expect(ann.family().work).toEqual({ 3: 1 });
});

it("lets one child at a time wear a piece of gear, which makes its work worth more", async () => {
  const ann = await startAnn();
  ann.own(childSystem, 1, 2);
  ann.own(childWeaponSystem, 1, 2);
  ann.send(ChildRequest.work, 1, 1);
  const bare = ann.power();
  // She has no third weapon, so the request is refused.
  expect(ann.attempt(ChildRequest.dress, [{ child: 1, w: 3, wing: 0 }])).toBeTruthy();
  ann.send(ChildRequest.dress, [{ child: 1, w: 1, wing: 0 }]);
  expect(ann.power()).toBeGreaterThan(bare);

  // Weapon 1 goes from child 1 to child 2, and child 1 gets weapon 2 in the same request. A wing
  // of 0 leaves no entry in the gear.
  ann.send(ChildRequest.dress, [
    { child: 2, w: 1, wing: 0 },
    { child: 1, w: 2, wing: 0 },
  ]);
  expect(ann.family().gear).toEqual({ 1: { w: 2 }, 2: { w: 1 } });
  const shown = ann.send(ChatRequest.show, { mt: ChildType.Child, st: 1 }).last(ChatPush.line)?.item;
  expect(shown).toMatchObject({ gr: 1, p2: 2, p3: 2 });
});

it("shares what the children give with the partner, as long as the marriage lasts", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const life = () => bob.onServer((player) => attributesOf(player).hp);
  ann.onServer((player) => {
    player.runGmCommand("unlock");
    player.runGmCommand(`give ${itemOf(ChildType.Child, 1)} 1`);
    player.runGmCommand(`give ${BirthGoods.normal} ${BIRTH_COUNT}`);
  });
  // Bob's life before the marriage, to which it has to return exactly after the divorce.
  const alone = life();
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  ann.onServer((player) => cardOperations.star(new CardAccount(player, childSystem), { son: 1, kind: 0, oneKey: 0 }));
  expect(life()).toBeGreaterThan(alone);
  expect(bob.last(ChildPush.partner)?.attrs.hp).toBeGreaterThan(0);

  // Taken when the child already counts, so that the gain from the talent shows by itself.
  const untaught = { life: life(), worth: ann.last(CouplePush.info)?.cicap ?? 0 };
  ann.onServer((player) => new CardAccount(player, childSystem).raise("talent", 1));
  expect(ann.last(CouplePush.info)?.cicap).toBeGreaterThan(untaught.worth);
  expect(life()).toBeGreaterThan(untaught.life);
  const feedGodware = (count: number) => {
    const row = ann.onServer(() => godwareRow(Seat.GuildBoss));
    ann.onServer((player) => player.runGmCommand(`give ${row && godwareFood(row)} ${count}`));
    ann.send(GodwareRequest.feed, Seat.GuildBoss);
    return bob.last(ChildPush.partner)?.attrs.hp ?? 0;
  };
  // Arguments are worked out from left to right: the single food is given and fed before the 500
  // are.
  expect(feedGodware(1), "the child that a godware brings grows with it").toBeLessThan(feedGodware(500));
  ann.send(ChildRequest.birth, BirthKind.Normal);
  expect(bob.last(MailPush.some)).toMatchObject([{ key: "child_born" }]);
  ann.onServer((player) => divorce(player.world, inCouple(player)));
  expect(life()).toBe(alone);
  // The divorce ends the sharing, but Ann keeps the child.
  expect(ann.onServer((player) => new CardAccount(player, childSystem).getStarGrade(1))).toBe(1);
});
