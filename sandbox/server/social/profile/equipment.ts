import { defineServerFeature } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { groupBy } from "@/core/utils/lists";
import { stacksIn } from "../../core/goods/stacks";
import { forging } from "../../items/forging";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";

/** A resident wears, part by part, one of the best few pieces of the level. */
const CHOICE = 3;

function equipmentOf(resident: Resident): { tid: number }[] {
  const { level } = resident.progress;
  const fits = ({ tid, nbtype, needgrade = 0 }: GoodsTemp) =>
    nbtype === BagType.Equipment && needgrade <= level && GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid));
  const byPart = groupBy(TemplateManager.getRows("goodstemp").filter(fits), ({ tid }) => sonTypeOf(tid));
  const chance = resident.chance("equipment");
  return Object.values(byPart).flatMap((pieces) => {
    const best = pieces.sort((a, b) => (b.needgrade ?? 0) - (a.needgrade ?? 0) || b.qua - a.qua).slice(0, CHOICE);
    const piece = chance.pick(best);
    return piece ? [{ tid: piece.tid }] : [];
  });
}

export default defineServerFeature({
  profile(person) {
    if (isResident(person)) return { equips: equipmentOf(person), equip_up: {} };
    const { stones } = forging.of(person);
    return {
      equips: stacksIn(person, BagType.WornEquipment).map(({ tid, p1, p5 }) => ({ tid, p1, p5 })),
      equip_up: Object.fromEntries(stones.map((level, index) => [index + 1, level])),
    };
  },
});
