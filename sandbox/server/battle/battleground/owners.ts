/*
 * Keeps track of who owns each post and tells everybody on the battle's map when that changes. A
 * strike may claim a post, and a fall or a resident's leaving gives it up; both go through give.
 */
import type { World } from "@sandbox/server/runtime";
import { type BossBelong, MapPush } from "@/world/map/protocol";
import { cardOf, personById } from "../../social/people/people";
import { playersOn } from "../../world/maps";
import type { Field, Post } from "./Battleground";
import type { Battle } from "./fighters";

/** The first to strike a contested post owns it for as long as he stays and stands. */
export function claimPost({ world, field, rules }: Battle, post: Post, striker: number): void {
  // An owner who is still there keeps his post, whoever else strikes it.
  if (rules.contested && !isThere(world, field, post.owner)) give(world, field, post, striker);
}

/** Whoever fells an owner takes his posts over. */
export function dispossess({ world, field }: Battle, loser: number, victor?: number): void {
  // A post that is gone keeps its last owner. Without a victor the others are left with none.
  for (const post of field.posts) if (post.life > 0 && post.owner === loser) give(world, field, post, victor);
}

export function ownerOfPost(world: World, { fighters }: Field, { id, owner }: Post): BossBelong {
  if (owner === undefined) return { id };
  const { uid, name } = cardOf(personById(world, owner));
  return { id, uid, name, familyid: fighters[owner]?.side };
}

/**
 * Tells only whether the owner has left; his fall is settled by dispossess.
 */
const isThere = (world: World, { mapId, drones }: Field, id: number | undefined): boolean =>
  id !== undefined && (id in drones || playersOn(world, mapId).some((player) => player.id === id));

function give(world: World, field: Field, post: Post, owner: number | undefined): void {
  post.owner = owner;
  for (const player of playersOn(world, field.mapId)) player.push(MapPush.bossBelong, ownerOfPost(world, field, post));
}
