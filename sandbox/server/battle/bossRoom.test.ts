/*
 * Plays boss fights on a test server through the requests and pushes of its clients. The first
 * group fights the chapter's boss alone, the second a boss shared by all on one map. Each test
 * starts its own server, reports blows with hit, lets time pass with play and then checks what the
 * clients were told. Time moves only when a test moves it, so blows without a play between them
 * fall in the same moment.
 */
import { SampleBuff } from "@sandbox/content/battle/sampleSkills";
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { describe, expect, it } from "vitest";
import { RoomPush, RoomRequest } from "@/battle/room/protocol";
import { Disguise } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { mainBossId } from "@/guide/task/rules";
import { FINE_QUALITY } from "@/items/bag/rules";
import { BossRequest } from "@/pve/boss/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { MapOutcome, MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import { profileOf } from "../core/player/profile";
import { fightOf } from "./bossRoom/Room";

const bossOf = (client: TestClient) => client.last(MapPush.nodes)?.[0];
const recordOf = (client: TestClient) => client.onServer((player) => ({ ...profileOf(player) }));

function hit(client: TestClient, damage: number, extras = {}): TestClient {
  // The boss's id comes from the server's room, and is 0 when the player has no fight, so a blow
  // can also be sent after the end.
  const id = client.onServer((player) => fightOf(player)?.room.bosses[0]?.id ?? 0);
  return client.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id, v: damage, ...extras }] }]);
}

async function start(...names: string[]) {
  const server = await startTestServer();
  // Goes second by second, so that whatever is due on the way gets its turn. A part of a second
  // counts as a whole one: 2.5 seconds take three steps.
  const play = (ms: number) => {
    for (let played = 0; played < ms; played += SECOND) server.advance(SECOND);
  };
  // Without names ann is logged in alone, and bob is the same client as ann. A test that needs two
  // players must name both.
  const [ann = server.login("ann"), bob = ann] = names.map((name) => server.login(name));
  return { server, play, ann, bob };
}

describe("the chapter's boss", () => {
  it("loses the reported damage, pays once and opens the next chapter", async () => {
    const { ann } = await start();
    ann.send(BossRequest.mainBoss, mainBossId(1));
    // All three parts of the blow count: 500 - (100 + 20 + 5) = 375, while v still shows the 100
    // alone.
    expect(hit(ann, 100, { wg: 20, cg: 5 }).last(MapPush.hits)).toMatchObject([{ u: ann.id, l: [{ v: 100, l: 375 }] }]);

    hit(ann, 9999);
    expect(bossOf(ann)?.s).toBe(NodeState.Gone);
    // The damage credited stops at the boss's life: 125 from the first blow and 375 of the 9999.
    expect(ann.pushes(MapPush.result)).toMatchObject([{ stype: 1, r: MapOutcome.Win, damage: 500, chapter: 1 }]);
    expect(hit(ann, 9999).pushes(MapPush.result)).toEqual([]);
    expect(recordOf(ann)).toMatchObject({ chapter: 2, use_sections: 2, gold: 1500 });
    // The win has moved the player on to chapter 2, so both the boss just beaten and the one after
    // next are refused.
    expect(ann.attempt(BossRequest.mainBoss, mainBossId(1))).toContain("not this chapter");
    expect(ann.attempt(BossRequest.mainBoss, mainBossId(3))).toContain("not this chapter");
  });

  it("leaves the reborn a fine piece of their rebirth, and lists each goods once", async () => {
    const { ann } = await start();
    for (const order of ["chapter 47", "level 94", "rebirth 4 2"]) ann.gm(order);
    ann.send(BossRequest.mainBoss, mainBossId(47));
    const [result] = hit(ann, 99_999_999).pushes(MapPush.result);
    // As many different ids as awards means that no goods are listed twice.
    expect(new Set(result?.awards?.map(({ tid }) => tid)).size).toBe(result?.awards?.length);
    const pieces = result?.awards?.filter(({ tid }) => masterTypeOf(tid) === GoodsMasterType.Equipment) ?? [];
    const [piece] = pieces.map(({ tid }) => TemplateManager.getGoodsTempsById(tid));
    // Exactly one piece of equipment, and its step is the 4 of the rebirth ordered above.
    expect([pieces.length, piece?.step]).toEqual([1, 4]);
    expect(piece?.qua).toBeGreaterThanOrEqual(FINE_QUALITY);
  });

  // At level 100 the player outlasts the first boss and the clock decides. At level 1 he loses to
  // the boss of chapter 30 before the time is up.
  it.each([
    { chapter: 1, level: 100, timeout: true },
    { chapter: 30, level: 1, timeout: false },
  ])("is lost for nothing (out of time: $timeout)", async ({ chapter, level, timeout }) => {
    const { ann, play } = await start();
    ann.gm(`chapter ${chapter}`);
    ann.gm(`level ${level}`);
    ann.send(BossRequest.mainBoss, mainBossId(chapter));
    // The clock runs from the first blow, so without this one the fight would never be lost.
    hit(ann, 1);
    play(MINUTE + SECOND);
    expect(ann.pushes(MapPush.result)).toMatchObject([{ r: MapOutcome.Loss, timeout, awards: [] }]);
    expect(recordOf(ann).chapter).toBe(chapter);
  });

  it("heals a quarter of its wounds until the player comes back", async () => {
    const { ann, play } = await start();
    const lifeAtStart = () => bossOf(ann.send(BossRequest.mainBoss, mainBossId(1)))?.attr?.lefthp;
    const lives = [200, 200, 0].map((damage) => {
      const life = lifeAtStart();
      hit(ann, damage);
      play(MINUTE + SECOND);
      return life;
    });
    // The first fight leaves 300, and a quarter of the 200 lost comes back: 350. The second leaves
    // 150, and a quarter of 350 is 87.5, which makes 237.5, rounded to 238.
    expect(lives).toEqual([500, 350, 238]);
  });

  it("keeps them too when the player's link is lost in the middle of the fight", async () => {
    const { server } = await start();
    const lives = [200, 0, 0].map((damage) => {
      const client = server.login("ann").send(BossRequest.mainBoss, mainBossId(1));
      const life = bossOf(client)?.attr?.lefthp;
      hit(client, damage).logout();
      return life;
    });
    // Logging out heals as a lost fight does: 500 - 200 + 50 = 350. The second fight takes nothing
    // and so heals nothing, or the third would begin with 388.
    expect(lives).toEqual([500, 350, 350]);
  });

  it("sheds its disguise once, at half of its life, and the fight stands still until the next blow", async () => {
    const { ann, play } = await start();
    for (const order of ["chapter 15", "level 100"]) ann.gm(order);
    const boss = bossOf(ann.send(BossRequest.mainBoss, mainBossId(15)));
    expect(boss?.model).toBe(Disguise.worn);
    // The blows add up to 0.4, 0.6 and 0.8 of its life: the second passes the half, and the third
    // must not reveal it again.
    const reveals = [0.4, 0.2, 0.2].map(
      (share) => hit(ann, share * (boss?.hp ?? 0)).pushes(CampaignPush.novicePlot).length,
    );
    expect(reveals).toEqual([0, 1, 0]);

    // The third blow came in the same moment as the reveal and hasn't set the fight going again.
    // Two minutes would otherwise have brought attacks and a loss.
    play(2 * MINUTE);
    expect([...ann.pushes(MapPush.bossAttack), ...ann.pushes(MapPush.result)]).toEqual([]);
    hit(ann, 1);
    play(10 * SECOND);
    expect(ann.pushes(MapPush.bossAttack)).not.toEqual([]);
    expect(ann.pushes(MapPush.result)).toEqual([]);
  });

  it("stands still while the player's link is broken, and goes on with his next blow", async () => {
    const { ann, play } = await start();
    ann.gm("level 100");
    ann.send(BossRequest.mainBoss, mainBossId(1));
    hit(ann, 1);
    play(20 * SECOND);
    ann.loseLink();
    play(50 * SECOND);
    ann.restoreLink();
    // What he has struck meanwhile arrives at once.
    hit(ann, 9999);
    // The late 9999 would have finished a boss of 500 life, so the lack of a result shows that it
    // didn't count, nor did it restart the fight.
    play(2 * SECOND);
    expect([...ann.pushes(MapPush.bossAttack), ...ann.pushes(MapPush.result)]).toEqual([]);
    hit(ann, 1);
    // Only 20 + 30 = 50 seconds have counted by now. With the time of the broken link the minute
    // would be long over; the next 15 seconds end it.
    play(30 * SECOND);
    expect(ann.pushes(MapPush.result)).toEqual([]);
    play(15 * SECOND);
    expect(ann.last(MapPush.result)).toMatchObject({ timeout: true });
  });

  it("waits for the first blow, announces every fourth attack as a skill, and stops when the player gives up", async () => {
    const { ann, play } = await start();
    ann.send(BossRequest.mainBoss, mainBossId(1));
    // Before the first blow there are no attacks and no deadline, however long the player waits.
    play(4 * MINUTE);
    expect([...ann.pushes(MapPush.bossAttack), ...ann.pushes(RoomPush.deadline)]).toEqual([]);

    hit(ann, 1);
    play(8 * SECOND);
    const attacks = ann.pushes(MapPush.bossAttack);
    expect(attacks.map(({ skill }) => Boolean(skill))).toEqual([false, false, false, true]);
    // The third attack already names the skill that the fourth will use.
    expect(attacks[2]?.nextSkill).toBe(attacks[3]?.skill);
    expect(ann.pushes(MapPush.buffs)).toMatchObject([[{ id: ann.id }]]);

    // Giving up ends the fight without any result, not even a loss.
    ann.send(MapRequest.exit);
    play(MINUTE);
    expect([...ann.pushes(MapPush.bossAttack), ...ann.pushes(MapPush.result)]).toEqual([]);
  });
});

describe("a shared boss", () => {
  it("has one life for all, rewards those who hurt it, and stands again", async () => {
    const { server, play, ann, bob } = await start("ann", "bob");
    const life = bossOf(ann.send(MapRequest.enter, ArenaMap.Shared))?.hp ?? 0;
    // Leaves 10 life, which bob must find on entering, as the boss is the same one for both.
    hit(ann, life - 10);
    expect(bossOf(bob.send(MapRequest.enter, ArenaMap.Shared))?.attr?.lefthp).toBe(10);
    // Enters but never strikes, and so gets no result below.
    const idler = server.login("cat").send(MapRequest.enter, ArenaMap.Shared);

    hit(bob, 50);
    expect(ann.last(MapPush.hits)).toMatchObject([{ u: bob.id, l: [{ l: 0 }] }]);
    // Ann did the most damage and bob struck last; both are told the same names, each with their
    // own damage.
    const honours = { no1_player: { name: "ann" }, lase_player: { name: "bob" } };
    expect(ann.last(MapPush.result)).toMatchObject({ ...honours, damage: life - 10 });
    // Of bob's 50 only the 10 that were left count.
    expect(bob.last(MapPush.result)).toMatchObject({ ...honours, damage: 10 });
    expect(bob.last(MapPush.damageRank)?.[bob.id], "with the last blow").toEqual({ s: 10 });
    expect(idler.pushes(MapPush.result)).toEqual([]);

    play(11 * SECOND);
    expect(bossOf(idler)).toMatchObject({ s: NodeState.Alive, attr: { lefthp: life } });
  });

  it("holds its attack while it is stunned, and the others see why", async () => {
    const { play, ann, bob } = await start("ann", "bob");
    for (const client of [ann, bob]) client.send(MapRequest.enter, ArenaMap.Shared);
    for (let second = 0; second < 5; second++) {
      hit(ann, 1, { b: [SampleBuff.shocked, 1] });
      // The one who stuns it gets no push about the buff; bob, who looks on, does.
      expect(ann.pushes(MapPush.buffs)).toEqual([]);
      play(SECOND);
    }
    expect(bob.last(MapPush.buffs)).toMatchObject([{ buff: SampleBuff.shocked, caster: ann.id }]);
    expect(bob.pushes(MapPush.bossAttack)).toEqual([]);
    // The stun was renewed every second until now. The first second without a new one brings the
    // attack.
    play(SECOND);
    expect(bob.pushes(MapPush.bossAttack)).toHaveLength(1);
  });

  it("lets its poison kill the player who reports it, and nobody else", async () => {
    const { ann, bob } = await start("ann", "bob");
    for (const client of [ann, bob]) client.send(MapRequest.enter, ArenaMap.Shared);
    // Bob's comes first, so it is dropped while ann still stands and not because she has died.
    const ticks = [bob, ann].map(({ id }) => ({ id, v: 1e9 }));
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: ticks }]);
    expect(bob.last(MapPush.hits)).toMatchObject([{ l: [{ id: ann.id, l: 0 }] }]);
    expect([ann, bob].map((client) => client.pushes(MapPush.revival).length)).toEqual([1, 0]);
  });

  it("takes no hits from the dead, who may pay to revive at once", async () => {
    const { ann, play } = await start();
    ann.send(MapRequest.enter, ArenaMap.Shared);
    expect(ann.attempt(RoomRequest.revive)).toContain("not dead");
    // Nobody strikes here: unlike the chapter's boss, the shared one attacks unprovoked. The loop
    // ends when ann falls, or after 120 seconds at the latest.
    for (let second = 0; second < 120 && !ann.last(MapPush.revival); second++) play(SECOND);
    const ownHits = () =>
      hit(ann, 1)
        .pushes(MapPush.hits)
        .filter(([record]) => record?.u === ann.id);
    expect(ownHits()).toEqual([]);

    // Dead but without points, she is refused. Of the 15 given next, the revival takes 10.
    expect(ann.attempt(RoomRequest.revive)).toBeDefined();
    ann.gm(`give ${Currency.point} 15`);
    ann.send(RoomRequest.revive);
    expect(recordOf(ann)).toMatchObject({ point: 5, scene_revive: 1 });
    expect(ownHits()).toHaveLength(1);
  });

  it("sells no revival once the fight is over", async () => {
    const { ann, bob } = await start("ann", "bob");
    for (const client of [ann, bob]) client.send(MapRequest.enter, ArenaMap.Shared);
    ann.gm(`give ${Currency.point} 15`);
    // Ann takes part in the fight, then falls by her own reported damage, so that she is dead when
    // bob ends it.
    hit(ann, 1);
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: ann.id, v: 1e9 }] }]);
    hit(bob, 1e12);
    expect(ann.attempt(RoomRequest.revive)).toContain("fight is over");
    // The refusal must come before the charge: all 15 points are still there.
    expect(recordOf(ann).point).toBe(15);
  });
});
