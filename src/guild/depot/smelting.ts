import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsRecord } from "@/core/goods/protocol";
import { getRevolveLifeGrade, ORDINARY_STAGES } from "@/core/player/rebirth";
import { sequence } from "@/core/utils/lists";
import type { PullChoice } from "@/widgets/lists/PullListView";
import { depotRoom, isEquipment, USUAL_ROOM } from "./rules";

/** The highest value that a filter lets through. */
export interface LimitChoice extends PullChoice {
  limit: number;
}
export const NO_LIMIT = -1;

const ANYTHING = 999;
const limitOf = (limit: number): number => (limit < 0 ? ANYTHING : limit);

export const smeltingRoom = (): number => depotRoom(App.family.familyInfo.g ?? 0) ?? USUAL_ROOM;

/** The goods of the depot that smelting takes. Boxes are not among them. */
export function smeltable(): GoodsRecord[] {
  return App.fdepot.depotInfo
    .slice(0, smeltingRoom())
    .filter(({ tid }) => TemplateManager.getGoodsTempsById(tid) && masterTypeOf(tid) !== GoodsMasterType.Consumable);
}

const rowOf = ({ tid }: GoodsRecord) => (isEquipment(tid) ? TemplateManager.getGoodsTempsById(tid) : undefined);

/** The rebirths by which the pieces of the depot can be told apart: each ordinary one, and the peaks among them. */
export function rebirthLimits(): number[] {
  const grades = App.fdepot.depotInfo.map((record) => getRevolveLifeGrade(rowOf(record)?.step ?? 0));
  const peaks = [...new Set(grades)].filter((grade) => grade > ORDINARY_STAGES).sort((a, b) => a - b);
  return [...sequence(ORDINARY_STAGES + 1), ...peaks];
}

/** The equipment up to a rebirth and a quality. */
export function filterEquips(grade: number, quality: number): GoodsRecord[] {
  const matches = (record: GoodsRecord): boolean => {
    const row = rowOf(record);
    if (!row) return false;
    return getRevolveLifeGrade(row.step ?? 0) <= limitOf(grade) && row.qua <= limitOf(quality);
  };
  return App.fdepot.depotInfo.filter(matches).slice(0, smeltingRoom());
}
