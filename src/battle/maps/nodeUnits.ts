import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { MapFigure, NodeContent, PathPoint } from "@/world/map/MapData";
import { BattleData } from "../records/BattleData";
import { BattleManager } from "../records/BattleManager";
import { MonsterVO } from "../records/MonsterVO";
import { SKELETAL_MODEL } from "../room/rules";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { MonsterBoneHandler } from "../units/MonsterBoneHandler";
import { MonsterNodeHandler } from "../units/MonsterNodeHandler";
import { MapUtils } from "./MapUtils";
import type { NodeVO } from "./NodeVO";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The lines that a boss node says, by its id. */
    MAP_CHAT_POP?: Readonly<Record<string, readonly string[]>>;
  }
}

export const FIRST_MONSTER_ID = 10_000_001;

/** Copies of the points, moved to the right. The map's own are never changed. */
export function shifted(points: readonly PathPoint[], shift: number): PathPoint[] {
  return points.map((point) => ({ ...point, x: point.x + shift }));
}

/** The record of a monster or a bystander that the map lists. It stands on its first point. */
export function figureRecord({ attr: _attr, paths, ...figure }: MapFigure, shift: number, name = ""): MonsterVO {
  const record = Object.assign(new MonsterVO(), { name, atkdis: StaticData.NPC_ATTACK_DIS }, figure);
  record.paths = paths && shifted(paths, shift);
  record.x = record.paths?.[0]?.x ?? 0;
  record.y = record.paths?.[0]?.y ?? 0;
  return record;
}

/** The monsters of a node, `shift` pixels to the right of where the map has them. */
export function nodeMonsters(node: NodeContent, shift: number): MonsterVO[] {
  const listed = (figure: MapFigure) => setAttr(figureRecord(figure, shift, node.name), figure.attr && node.attr);
  const generated = () => {
    const monster = MapUtils.createMonsterVo(node);
    monster.x += shift;
    return setAttr(monster, node.attr);
  };
  const monsters = node.monsters?.map(listed) ?? Array.from({ length: node.sincount ?? 1 }, generated);
  return monsters.map((monster, index) =>
    Object.assign(monster, { id: FIRST_MONSTER_ID + index, nodeType: node.ntype ?? 1 }),
  );
}

/** Without a template, a monster is as strong as the player's chapter makes it. */
function setAttr(monster: MonsterVO, templateId: number | undefined): MonsterVO {
  const template = templateId ? TemplateManager.getRow("attrtemp", templateId) : undefined;
  monster.attr = BattleData.of(template ?? BattleManager.instance.npcAttr);
  return monster;
}

export function getChatPopData(nodeId: number): readonly string[] | undefined {
  return StaticData.MAP_CHAT_POP?.[nodeId];
}

export function createNodeUnit(node: NodeVO): BaseAvatarHandler {
  return node.restype === SKELETAL_MODEL ? new MonsterBoneHandler(node) : new MonsterNodeHandler(node);
}
