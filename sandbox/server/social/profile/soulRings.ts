/*
 * Lists a person's soul rings for the profile. A player's are the stacks in his ring bags, with
 * the traits they bear. A resident's are picked from the goods table, at most one for each part
 * and for the first soul alone, and get the traits of a new ring.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType, SOUL_RING_BAGS } from "@/core/goods/BagType";
import { subTypeOf } from "@/core/goods/goodsKinds";
import { groupBy } from "@/core/utils/lists";
import { acceptsRing, newRingTraits } from "@/role/soul/rules/RingRules";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { stacksIn } from "../../core/goods/stacks";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";

const FIRST_SOUL = 0;
/** A resident finds another ring for the first soul after so many hours of play. */
const HOURS_A_RING = 4;

function ringsOf(resident: Resident): OtherPlayerInfo["rings"] {
  const chance = resident.chance("soul rings");
  // The table holds kinds of goods, so each is tried as a new ring of its kind.
  const fits = (goods: GoodsTemp) =>
    goods.nbtype === BagType.SoulRings && acceptsRing(FIRST_SOUL, { tid: goods.tid, ...newRingTraits(goods) });
  const byPart = groupBy(TemplateManager.getRows("goodstemp").filter(fits), ({ tid }) => subTypeOf(tid));
  // 9 hours make floor(9 / 4) = 2 parts, under 4 hours none.
  const found = Object.values(byPart).slice(0, Math.floor(resident.progress.hours / HOURS_A_RING));
  return found.flatMap((rings) => {
    const ring = chance.pick(rings);
    return ring ? [{ tid: ring.tid, ...newRingTraits(ring) }] : [];
  });
}

export default defineServerFeature({
  profile(person) {
    if (isResident(person)) return { rings: ringsOf(person) };
    // Sorted by part within each bag, while the bags keep their own order. `toSorted` works on a
    // copy.
    const worn = SOUL_RING_BAGS.flatMap((bag) =>
      stacksIn(person, bag).toSorted((a, b) => subTypeOf(a.tid) - subTypeOf(b.tid)),
    );
    return { rings: worn.map(({ tid, p1, p2, p3 }) => ({ tid, p1, p2, p3 })) };
  },
});
