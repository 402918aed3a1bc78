import type { Player } from "@sandbox/server/runtime";
import { SkillType } from "@/battle/records/SkillType";
import { UnitType } from "@/battle/records/UnitType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import { type Hit, type HitRecord, MapPush, NodeState } from "@/world/map/protocol";
import { awaitsRevival } from "../../world/sharedMaps";
import { addPoints, battleOf, type Post } from "./Battleground";
import { type Battle, fell, foesOf, fullLifeOf, pushToBattle, wound } from "./fighters";
import { claimPost } from "./owners";
import { nodeOfPost } from "./posts";

/** The shares of a fighter's life that one blow takes: the weakest counts, and the strongest needs some time. */
const BLOW = { least: 0.015, most: 0.06 };

/** Works out the reported hits. Those on the own side, on the fallen and on whoever is safe are dropped. */
export function strikeInBattle(player: Player, records: readonly HitRecord[]): void {
  const { world, id } = player;
  const found = battleOf(player);
  if (!found) return;
  const battle = { world, ...found };
  // A blow is reported a moment after it was struck: the player may have fallen since, or the foe.
  const hasFallen = awaitsRevival(player);
  const side = battle.field.fighters[id]?.side ?? 0;
  for (const record of records) {
    const canStrike = strikableBy(battle, side);
    const lands = !hasFallen && record.l.some((hit) => canStrike(hit.id));
    const skill = boughtSkill(battle, player, record.st ?? 0, lands);
    if (lands) strike(battle, id, { ...record, u: id, at: UnitType.Role }, skill);
  }
}

/** One attack of a player or resident, with the share of life that its skill takes, if it is a bought one. */
export function strike(battle: Battle, striker: number, record: HitRecord, skill?: number): void {
  const { field, world, rules } = battle;
  const side = field.fighters[striker]?.side ?? 0;
  const canStrike = strikableBy(battle, side);
  const edge = rules.edgeOf?.(field, striker) ?? { lives: 0, might: 1 };
  const { blow, residentBlow = blow } = rules.points;
  const posts: Post[] = [];
  const fallen: number[] = [];
  const landed = record.l.flatMap((hit): Hit[] => {
    if (!canStrike(hit.id)) return [];
    const post = field.posts.find(({ id }) => id === hit.id);
    if (post) {
      claimPost(battle, post, striker);
      const counts = hit.v > 0 && (skill !== undefined || besieges(battle, striker));
      const taken = (skill === undefined ? 1 : (rules.skillLives ?? 1)) + edge.lives;
      const lives = counts ? Math.min(post.life, taken) : 0;
      post.life -= lives;
      addPoints(field, striker, lives * (striker in field.drones ? residentBlow : blow));
      if (post.life === 0) posts.push(post);
      return [{ ...hit, l: post.life }];
    }
    const v = Math.round(edge.might * damageTo(fullLifeOf(battle, hit.id), hit, skill));
    const l = wound(battle, hit.id, v, striker);
    if (l === 0) fallen.push(hit.id);
    return [{ id: hit.id, at: UnitType.Role, v, c: hit.c, l }];
  });
  if (landed.length === 0) return;
  pushToBattle(battle, MapPush.hits, [{ ...record, l: landed }]);
  for (const id of fallen) fell(battle, id, striker);
  for (const post of posts) {
    addPoints(field, striker, rules.points.post);
    pushToBattle(battle, MapPush.nodes, [{ ...nodeOfPost(post), s: NodeState.Gone }]);
    rules.postFallen?.(world, field, post, field.fighters[post.owner ?? striker]?.side ?? side);
  }
}

/** Whether a blow at a post counts: the companions of a strong player strike many times as often as anybody else. */
function besieges({ world, field, rules }: Battle, striker: number): boolean {
  const fighter = field.fighters[striker];
  const { siegePace } = rules;
  if (!fighter || !siegePace) return true;
  const { siegesAt = 0 } = fighter;
  if (world.now < siegesAt) return false;
  // Blows are reported several at a time: whoever goes on striking doesn't lose what he waits longer than he must.
  fighter.siegesAt = (world.now - siegesAt < siegePace ? siegesAt : world.now) + siegePace;
  return true;
}

/** Tells the fighters and posts that a side can strike now from all others. */
function strikableBy(battle: Battle, side: number): (id: number) => boolean {
  const { posts } = battle.field;
  const foes = new Set(foesOf(battle, side).map(({ id }) => id));
  return (target) => {
    const post = posts.find(({ id }) => id === target);
    return post ? post.life > 0 && post.side !== side : foes.has(target);
  };
}

function damageTo(life: number, { v, wg = 0, cg = 0 }: Hit, skill: number | undefined): number {
  if (v <= 0) return 0;
  const share = skill ?? clamp((v + wg + cg) / life, BLOW.least, BLOW.most);
  return Math.max(1, Math.round(share * life));
}

function boughtSkill({ rules }: Battle, player: Player, skillId: number, lands: boolean): number | undefined {
  const row = TemplateManager.getRow("skilltemp", skillId);
  if (row?.mtype !== SkillType.SkyPalaceWar || !rules.cast?.(player, skillId, lands)) return undefined;
  return (row.damagep1 ?? 0) / PER_MILLE;
}
