import { TemplateManager } from "@/core/config/TemplateManager";
import { GMath, type XY } from "@/core/utils/GMath";
import type { NodeContent } from "@/world/map/MapData";
import type { WayPoint } from "../records/BattleAvo";
import { BattleData } from "../records/BattleData";
import { MonsterVO } from "../records/MonsterVO";
import { isUnframedNodeType } from "./NodeVO";

/** What a walk needs of a unit's handler. */
export interface Walker extends Readonly<XY> {
  readonly data: { readonly atkdis: number };
  paths: WayPoint[] | undefined;
}

export interface Quarry extends Readonly<XY> {
  readonly data?: { readonly isboss: boolean };
}

/** A boss is this much broader than a monster, and is struck from further away. */
const BOSS_GIRTH = 60;
/** A walk ends this far inside the reach, so that a foe's small step does not call for another. */
export const APPROACH_SHARE = 0.85;
/** How far generated monsters stand from their node's place. */
const SPAWN_SPREAD = { x: 90, y: 60 };
const FOLLOW_DISTANCE = { x: 70, y: 40 };

function reachAgainst(unit: Walker, foe: Quarry): number {
  return unit.data.atkdis + (foe.data?.isboss ? BOSS_GIRTH : 0);
}

export const MapUtils = {
  reachAgainst,

  /** Whether the foe is within the unit's reach. */
  calcAttackDis(unit: Walker, foe: Quarry, reach = reachAgainst(unit, foe)): boolean {
    return GMath.distance(unit.x, unit.y, foe.x, foe.y) <= reach;
  },

  /** Starts the walk to a foe that is out of reach, and answers whether one was needed. */
  gotoAtkTar(unit: Walker, foe: Quarry, reach = reachAgainst(unit, foe)): boolean {
    if (MapUtils.calcAttackDis(unit, foe, reach)) return false;
    const share = (reach * APPROACH_SHARE) / GMath.distance(unit.x, unit.y, foe.x, foe.y);
    unit.paths = [{ x: Math.round(foe.x + (unit.x - foe.x) * share), y: Math.round(foe.y + (unit.y - foe.y) * share) }];
    return true;
  },

  /** Walks up to a boss and stands level with it, so that neither hides the other. */
  gotoBoss(unit: Walker, boss: Quarry): void {
    const side = unit.x <= boss.x ? -1 : 1;
    unit.paths = [{ x: Math.round(boss.x + side * reachAgainst(unit, boss) * APPROACH_SHARE), y: boss.y }];
  },

  /** Whether bosses of this node type are not walked to. */
  filterNodeType: isUnframedNodeType,

  /** One of the monsters of a node that lists none, somewhere round the node's place. The caller gives it an id. */
  createMonsterVo({ name = "", model = "", ntype = 1, attr, pos }: NodeContent): MonsterVO {
    const monster = Object.assign(new MonsterVO(), { name, model, nodeType: ntype });
    monster.x = (pos?.x ?? 0) + GMath.randomInt(-SPAWN_SPREAD.x, SPAWN_SPREAD.x);
    monster.y = (pos?.y ?? 0) + GMath.randomInt(-SPAWN_SPREAD.y, SPAWN_SPREAD.y);
    const template = attr ? TemplateManager.getRow("attrtemp", attr) : undefined;
    if (template) monster.attr = BattleData.of(template);
    return monster;
  },

  getPosX(node: { x: number; mx?: number }): number {
    return node.mx ?? node.x;
  },

  getPosY(node: { y: number; my?: number }): number {
    return node.my ?? node.y;
  },

  /** How far from its owner a companion stands whose place lies in this direction. */
  getPoxByDir(directionX: number, directionY: number): XY {
    return { x: directionX * FOLLOW_DISTANCE.x, y: directionY * FOLLOW_DISTANCE.y };
  },
};
