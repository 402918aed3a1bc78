/*
 * Supplies the names of the equipment parts, the pictures of their empty slots and the stars of
 * the higher qualities. The order of `EQUIP_TYPE_ARRAY` rules throughout: names, frame numbers and
 * the other equipment families are matched to it by position.
 */
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { qualityColor } from "@/core/goods/qualities";
import { SCREENS_GROUP } from "@/engine/resources/formats";
import { colors, frameMetrics } from "@/widgets/theme/tokens";
import { alpha } from "../art/color";
import { emblem, icon, type Subject } from "../art/icon";
import { picture } from "../art/picture";
import { defineContent } from "../build/defineContent";
import { EQUIPMENT_PARTS } from "../core/goods/equipment";
import { fixedPlate } from "../widgets/theme/plate";

const { EQUIP_TYPE_ARRAY } = GoodsSonTypeArray;
/**
 * Every family is read by position, so it must list its parts in the same order as the first. A
 * differently ordered one would get the wrong names.
 */
const TEN_PART_FAMILIES = [
  EQUIP_TYPE_ARRAY,
  GoodsSonTypeArray.COLOR_EQUIP_TYPE_ARRAY,
  GoodsSonTypeArray.QISHAQUIPGOODS_LIST,
  GoodsSonTypeArray.POJUNEQUIPGOODS_LIST,
  GoodsSonTypeArray.LUOHOU_EQUIP_TYPE_ARRAY,
  GoodsSonTypeArray.JIDU_EQUIP_TYPE_ARRAY,
  GoodsSonTypeArray.HM_EQUIP_TYPE_ARRAY,
];
const SIDE = frameMetrics.slotSize;
const STARRED_QUALITIES = [6, 7, 8, 9, 10, 11, 12, 99];
/**
 * A part that `EQUIPMENT_PARTS` lacks gets an empty name rather than dropping out, which would
 * shift all names after it.
 */
export const PART_NAMES = EQUIP_TYPE_ARRAY.map(
  (part) => EQUIPMENT_PARTS.find(([sonType]) => sonType === part)?.[1] ?? "",
);

const emptyPart = (subject: Subject) =>
  fixedPlate({ width: SIDE, height: SIDE, radius: 10, fill: colors.well, edge: colors.line }, () =>
    icon(subject, SIDE / 2, SIDE / 2, 48, alpha(colors.textMuted, 0.3)),
  );

/**
 * Numbered by place in `EQUIP_TYPE_ARRAY`, not by place in this list, so the two may differ in
 * order. A part missing from that array would come out as `equip_bg_0`.
 */
const emptyParts = EQUIPMENT_PARTS.map(([sonType, , subject]) => [
  `equip_bg_${EQUIP_TYPE_ARRAY.indexOf(sonType) + 1}`,
  emptyPart(subject),
]);
const stars = STARRED_QUALITIES.map((quality) => [
  `equip_star_${quality}`,
  picture(20, 20, () => emblem("round-star", 10, 10, 18, qualityColor(quality))),
]);
const partNames = TEN_PART_FAMILIES.flatMap((family) =>
  family.map((sonType, position) => [sonType, PART_NAMES[position]]),
);

export default defineContent({
  sheets: { equip: { group: SCREENS_GROUP, frames: Object.fromEntries([...emptyParts, ...stars]) } },
  texts: {
    equippart: Object.fromEntries(partNames),
    public028: "{}级",
    public231: "神转{}重",
    revelry5: "{}转",
  },
});
