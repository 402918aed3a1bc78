/*
 * Works out what a person wears and how far the stones of each part have come. A player's are read
 * from the worn bag and from forging, a resident's are derived from his progress. `equipmentOf`
 * also dresses the resident's figure, so a change to it alters how he looks in lists.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { groupBy } from "@/core/utils/lists";
import { POSITIONS, stoneTrack, subTypeAt } from "@/items/forging/rules";
import { makeRowFor } from "@/items/make/rules";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { stacksIn } from "../../core/goods/stacks";
import { forging } from "../../items/forging";
import { rollTraits } from "../../items/making";
import { equipmentFor } from "../../world/loot";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";

/** A resident wears, part by part, one of the best few pieces that fall to somebody like him. */
const CHOICE = 3;
/** The share of pieces that he has made himself. */
const SELF_MADE = 0.3;

export function equipmentOf(resident: Resident): OtherPlayerInfo["equips"] {
  const pieces = equipmentFor(resident.progress).filter(({ tid }) =>
    GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid)),
  );
  const chance = resident.chance("equipment");
  // Kept apart from the choice of pieces: however many draws the traits take, they do not shift
  // which piece is picked next.
  const smithy = resident.chance("smithy");
  const recipe = makeRowFor(resident.progress.level, resident.progress.rebirth);
  return Object.values(groupBy(pieces, ({ tid }) => sonTypeOf(tid))).flatMap((sorts) => {
    const piece = chance.pick(sorts.sort((a, b) => b.qua - a.qua).slice(0, CHOICE));
    // A draw of 0.12 gives the piece traits, one of 0.45 leaves it plain. Without a recipe nothing
    // is self-made.
    const traits = recipe && smithy.next() < SELF_MADE ? rollTraits(recipe, () => smithy.next()) : undefined;
    return piece ? [{ tid: piece.tid, ...traits }] : [];
  });
}

/** Parts gain a stone level after so many hours, some of them a little earlier. */
const HOURS_A_STONE = 6;

function stonesOf(resident: Resident): number[] {
  const chance = resident.chance("stones");
  return POSITIONS.map((position) => {
    // After 22 hours 22 / 6 is 3.67; a draw of 0.8 adds 0.4 and makes level 4, one of 0.2 stays at
    // 3.
    const level = Math.floor(resident.progress.hours / HOURS_A_STONE + chance.next() / 2);
    return Math.min(level, stoneTrack.rowOf(position)?.maxgrade ?? 0);
  });
}

/**
 * Levels must come in the order of the positions, which count from 1 while the list counts from 0.
 */
const stonesByPart = (levels: readonly number[]) =>
  Object.fromEntries(levels.map((level, index) => [subTypeAt(index + 1), level]));

export default defineServerFeature({
  profile(person) {
    if (isResident(person)) {
      const levels = stonesOf(person);
      // The master level is that of the weakest part: 4, 3 and 5 give 3.
      return { equips: equipmentOf(person), equip_up: stonesByPart(levels), stoneMaster: Math.min(...levels) };
    }
    const { stones, stoneMaster } = forging.of(person);
    return {
      equips: stacksIn(person, BagType.WornEquipment).map(({ tid, p1, p5 }) => ({ tid, p1, p5 })),
      equip_up: stonesByPart(stones),
      stoneMaster,
    };
  },
});
