import type { Player } from "@sandbox/server/runtime";
import { SkillType } from "@/battle/records/SkillType";
import { UnitType } from "@/battle/records/UnitType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import { livesTaken } from "@/pvp/battleground/rules";
import { type Hit, type HitRecord, MapPush, NodeState } from "@/world/map/protocol";
import { awaitsRevival } from "../../world/sharedMaps";
import { addPoints, battleOf, type Post } from "./Battleground";
import { type Battle, fell, foesOf, fullLifeOf, pushToBattle, wound } from "./fighters";
import { nodeOfPost } from "./posts";

/** The shares of a fighter's life that one blow takes: the weakest counts, and the strongest needs some time. */
const BLOW = { least: 0.015, most: 0.06 };

/** Works out the reported hits. Those on the own side, on the fallen and on whoever is safe are dropped. */
export function strikeInBattle(player: Player, records: readonly HitRecord[]): void {
  const { world, id } = player;
  const found = battleOf(player);
  if (!found || awaitsRevival(player)) return;
  const battle = { world, ...found };
  for (const record of records) {
    const skill = boughtSkill(battle, player, record.st);
    strike(battle, id, { ...record, u: id, at: UnitType.Role }, skill);
  }
}

/** One attack of a player or resident, with the share of life that its skill takes, if it is a bought one. */
export function strike(battle: Battle, striker: number, record: HitRecord, skill?: number): void {
  const { field, world, rules } = battle;
  const side = field.fighters[striker]?.side ?? 0;
  const foes = new Set(foesOf(battle, side).map(({ id }) => id));
  const edge = rules.edgeOf?.(field, striker) ?? { lives: 0, might: 1 };
  const posts: Post[] = [];
  const landed = record.l.flatMap((hit): Hit[] => {
    const post = field.posts.find(({ id }) => id === hit.id);
    if (post) {
      if (post.life <= 0 || post.side === side) return [];
      const lives = hit.v > 0 ? Math.min(post.life, livesTaken(skill !== undefined, edge.lives)) : 0;
      post.life -= lives;
      addPoints(field, striker, lives * rules.points.blow);
      if (post.life === 0) posts.push(post);
      return [{ ...hit, l: post.life }];
    }
    if (!foes.has(hit.id)) return [];
    const v = Math.round(edge.might * damageTo(fullLifeOf(battle, hit.id), hit, skill));
    return [{ id: hit.id, at: UnitType.Role, v, c: hit.c, l: wound(battle, hit.id, v, striker) }];
  });
  if (landed.length === 0) return;
  pushToBattle(battle, MapPush.hits, [{ ...record, l: landed }]);
  for (const { id, at, l } of landed) if (at === UnitType.Role && l === 0 && foes.has(id)) fell(battle, id, striker);
  for (const post of posts) {
    addPoints(field, striker, rules.points.post);
    pushToBattle(battle, MapPush.nodes, [{ ...nodeOfPost(post), s: NodeState.Gone }]);
    rules.postFallen?.(world, field, post, side);
  }
}

function damageTo(life: number, { v, wg = 0, cg = 0 }: Hit, skill: number | undefined): number {
  if (v <= 0) return 0;
  const share = skill ?? clamp((v + wg + cg) / life, BLOW.least, BLOW.most);
  return Math.max(1, Math.round(share * life));
}

function boughtSkill({ rules }: Battle, player: Player, skillId = 0): number | undefined {
  const row = TemplateManager.getRow("skilltemp", skillId);
  if (row?.mtype !== SkillType.SkyPalaceWar || !rules.cast?.(player, skillId)) return undefined;
  return (row.damagep1 ?? 0) / PER_MILLE;
}
