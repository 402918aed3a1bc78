import { defineServerFeature } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { groupBy } from "@/core/utils/lists";
import { subTypeAt } from "@/items/forging/rules";
import { stacksIn } from "../../core/goods/stacks";
import { forging } from "../../items/forging";
import { equipmentFor } from "../../world/loot";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";

/** A resident wears, part by part, one of the best few pieces that fall to somebody like him. */
const CHOICE = 3;

function equipmentOf(resident: Resident): { tid: number }[] {
  const pieces = equipmentFor(resident.progress).filter(({ tid }) =>
    GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid)),
  );
  const chance = resident.chance("equipment");
  return Object.values(groupBy(pieces, ({ tid }) => sonTypeOf(tid))).flatMap((sorts) => {
    const piece = chance.pick(sorts.sort((a, b) => b.qua - a.qua).slice(0, CHOICE));
    return piece ? [{ tid: piece.tid }] : [];
  });
}

export default defineServerFeature({
  profile(person) {
    if (isResident(person)) return { equips: equipmentOf(person), equip_up: {} };
    const { stones, stoneMaster } = forging.of(person);
    return {
      equips: stacksIn(person, BagType.WornEquipment).map(({ tid, p1, p5 }) => ({ tid, p1, p5 })),
      equip_up: Object.fromEntries(stones.map((level, index) => [subTypeAt(index + 1), level])),
      stoneMaster,
    };
  },
});
