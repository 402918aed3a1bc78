/*
 * Plays a veteran through a test server to check when soul rings can be worn and when a soul can
 * be unlocked, fused and raised. Requests go the way a client's would, while onServer reads or
 * sets the player's state directly. A refused attempt answers something truthy and a successful
 * one undefined, and the tests lean on both.
 */
import { FUSE_STONE, ringId } from "@sandbox/content/role/soul/supplies";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { SoulRequest } from "@/role/soul/protocol";
import { packsOf } from "@/role/soul/rules/ForceRules";
import { bigSkillRow } from "@/role/soul/rules/RingRules";
import { PackRequest } from "@/shop/packs/protocol";
import { countOf, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { souls } from "./soul";

const FIRST_SOUL = 31;

async function startVeteran() {
  const veteran = (await startTestServer()).login("veteran");
  // Gives one ring and tries to move it into the soul's bag. The new ring is taken to be the last
  // in the goods bag, and the answer is the refusal, if there is one.
  function wear(tid: number, bag = FIRST_SOUL) {
    const id = veteran.onServer((player) => {
      give(player, [{ tid, count: 1 }], GoodsReason.Quiet);
      return stacksIn(player, BagType.SoulRings).at(-1)?.id ?? 0;
    });
    return veteran.attempt(GoodsRequest.move, BagType.SoulRings, bag, id);
  }
  return {
    veteran,
    wear,
    worn: () => veteran.onServer((player) => stacksIn(player, FIRST_SOUL).map(({ tid }) => tid)),
  };
}

it("lets an unlocked soul wear one ring to a part, within its limit unless the ring is divine", async () => {
  const { veteran, wear, worn } = await startVeteran();
  wear(ringId(1, 1));
  // The soul is not unlocked yet, so its bag takes nothing.
  expect(worn()).toEqual([]);

  veteran.send(SoulRequest.unlock, FIRST_SOUL);
  wear(ringId(1, 2));
  wear(ringId(1, 3));
  // The second ring was refused, so the first is still worn.
  expect(worn()).toEqual([ringId(1, 2)]);
  wear(ringId(1, 5));
  // This ring is accepted for the same part and replaces the worn one instead of joining it.
  expect(worn()).toEqual([ringId(1, 5)]);
});

it("refuses what has not been earned, and changes nothing", async () => {
  const { veteran, wear } = await startVeteran();
  veteran.gm("chapter 46");
  veteran.send(SoulRequest.unlock, FIRST_SOUL);
  // One part short of the eight with which the later tests fuse, so that fusing is refused here.
  for (let part = 1; part <= 7; part++) wear(ringId(part, 1));
  // Taken as text, so that later changes to the live record cannot alter the earlier snapshot.
  const snapshot = () => veteran.onServer((player) => JSON.stringify([souls.of(player), countOf(player, FUSE_STONE)]));
  const before = snapshot();

  const refusals = {
    "unlocking twice": veteran.attempt(SoulRequest.unlock, FIRST_SOUL),
    "too few years": veteran.attempt(SoulRequest.unlock, FIRST_SOUL + 1),
    "seven rings": veteran.attempt(SoulRequest.fuse, FIRST_SOUL),
    "no fusions": veteran.attempt(SoulRequest.bigSkill, FIRST_SOUL),
    "a later soul's force": veteran.attempt(SoulRequest.feed, 5, 0),
    "a skill without force": veteran.attempt(SoulRequest.learnSkill, 11),
    "pills without room": veteran.attempt(SoulRequest.takePills, 1, 1),
    "a pack without force": veteran.attempt(PackRequest.buy, null, packsOf(1)[0]?.tid ?? 0),
    "a bare body": veteran.attempt(SoulRequest.raiseBody, 1),
  };
  // The name of the case is passed as the message, so a failure tells which request was let
  // through.
  for (const [what, refusal] of Object.entries(refusals)) expect(refusal, what).toBeTruthy();
  expect(snapshot()).toBe(before);
});

it("keeps a soul that was unlocked, even once younger rings have taken the place of the old ones", async () => {
  const { veteran, wear } = await startVeteran();
  const second = FIRST_SOUL + 1;
  // Writes the open bags directly and so passes over the conditions of unlocking, which these
  // rings would not meet for the second soul.
  veteran.onServer((player) => souls.of(player).rings.openBags.push(FIRST_SOUL, second));
  for (let part = 1; part <= 8; part++) wear(ringId(part, 1), second);
  expect(veteran.attempt(SoulRequest.fuse, second)).toBeUndefined();
});

it("lets a soul in the finest rings, which begin close to the top of their age, still reach the top of its skill", async () => {
  const { veteran, wear } = await startVeteran();
  veteran.gm(`give ${FUSE_STONE} 9999`);
  veteran.send(SoulRequest.unlock, FIRST_SOUL);
  for (let part = 1; part <= 8; part++) wear(ringId(part, 5));
  // Fuses until a fusion is refused and tries the skill after each one. The skill's own refusals
  // are ignored, since it need not be ready after every fusion.
  while (!veteran.attempt(SoulRequest.fuse, FIRST_SOUL)) veteran.attempt(SoulRequest.bigSkill, FIRST_SOUL);
  // Big skills are stored under the soul's index plus one, so index 0 is read at key 1.
  expect(veteran.onServer((player) => souls.of(player).rings.bigSkills[1])).toBe(bigSkillRow(0)?.maxgrade);
});
