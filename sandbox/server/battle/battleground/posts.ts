/*
 * Lets the posts of a battle shoot and describes them as nodes for the map. A shot wounds and
 * fells as a fighter's blow does, but names no victor, so nobody earns points for it.
 */
import { SECOND } from "@sandbox/server/runtime";
import { UnitType } from "@/battle/records/UnitType";
import { nearest } from "@/pvp/battleground/rules";
import { MapPush, type NodeRecord, NodeState } from "@/world/map/protocol";
import type { Post } from "./Battleground";
import { type Battle, fell, foesOf, fullLifeOf, pushToBattle, wound } from "./fighters";

const SHOT = { interval: 2.5 * SECOND, reach: 230, share: 0.035 };

export function nodeOfPost({ id, nodeType, name, model, head, x, y, life, hp }: Post): NodeRecord {
  const s = life > 0 ? NodeState.Alive : NodeState.Gone;
  return { id, nodeType, name, model, head, x, y, s, hp, attr: { hp, lefthp: life } };
}

/** Every post strikes back at the nearest foe. */
export function runPosts(battle: Battle): void {
  const { world, field } = battle;
  for (const post of field.posts) {
    if (post.life <= 0 || world.now < post.nextShotAt) continue;
    // Asked afresh for each post, so whoever an earlier one has just felled isn't shot again.
    const foe = nearest(post, foesOf(battle, post.side), SHOT.reach);
    // The shot isn't spent: the post fires in the first run that finds a foe.
    if (!foe) continue;
    post.nextShotAt = world.now + SHOT.interval;
    // Of 1000 life a shot takes 35, and never less than 1.
    const v = Math.max(1, Math.round(SHOT.share * fullLifeOf(battle, foe.id)));
    const l = wound(battle, foe.id, v);
    pushToBattle(battle, MapPush.bossAttack, { id: post.id, target: foe.id });
    pushToBattle(battle, MapPush.hits, [
      { u: post.id, at: UnitType.Node, l: [{ id: foe.id, at: UnitType.Role, v, l }] },
    ]);
    if (l === 0) fell(battle, foe.id);
  }
}
