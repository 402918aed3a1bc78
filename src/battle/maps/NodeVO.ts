import { type NodeRecord, NodeState } from "@/world/map/protocol";
import { BattleData } from "../records/BattleData";
import { MonsterVO } from "../records/MonsterVO";
import { UnitType } from "../records/UnitType";

const LESSER_NODE_TYPES = new Set([6, 20, 75, 2202]);
const UNFRAMED_NODE_TYPES = new Set([89, 8810, 8811, 8812, 8820, 8821, 8822]);
const LAST_IN_ORDER = 999;

/** A boss or monster that the server owns. */
export class NodeVO extends MonsterVO {
  override type: number = UnitType.Node;
  override isboss = true;
  /** The display order. */
  index = LAST_IN_ORDER;
  state: number = NodeState.Alive;
  /** 1 for the map's special boss. */
  sp = 0;
  hp?: number;
  mx?: number;
  my?: number;
  p1?: number;
  p2?: number;
  chatPops?: readonly string[];

  static fromRecord({ attr, ...record }: NodeRecord): NodeVO {
    const node: NodeVO = Object.assign(new NodeVO(), record);
    node.icon = record.head ?? node.icon;
    node.state = record.s ?? node.state;
    node.index = record.p4 ?? node.index;
    node.isboss = !LESSER_NODE_TYPES.has(node.nodeType);
    if (attr) node.attr = BattleData.of(attr);
    node.attr.addBuffList(record.bfl);
    if (record.bfr) node.attr.buffWhilelist = record.bfr;
    return node;
  }

  /** Whether the camera leaves it out when it frames the player's fight. */
  get filterCamera(): boolean {
    return isUnframedNodeType(this.nodeType);
  }
}

export function isUnframedNodeType(nodeType: number): boolean {
  return UNFRAMED_NODE_TYPES.has(nodeType);
}
