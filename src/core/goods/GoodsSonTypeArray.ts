import { sequence } from "../utils/lists";

const run = (first: number, length: number): readonly number[] => sequence(length, first);

/** Ten parts as two columns read row by row: first, sixth, second, seventh and so on. */
const tenParts = (first: number): readonly number[] => run(first, 5).flatMap((left) => [left, left + 5]);

/** The son types of each family of goods, in the order in which views show them. */
export const GoodsSonTypeArray = {
  EQUIP_TYPE_ARRAY: tenParts(2001),
  /** God-suit parts. */
  COLOR_EQUIP_TYPE_ARRAY: tenParts(2011),
  /** Gold parts. */
  COlOR2_EQUIP_TYPE_ARRAY: tenParts(2031),
  CELESTIAL_EQUIP_TYPE_ARRAY: tenParts(2041),
  POJUNEQUIPGOODS_LIST: tenParts(2061),
  QISHAQUIPGOODS_LIST: tenParts(2071),
  SOUL_EQUIP_TYPE_1: run(2081, 8),
  /** The first two lines of the new god suit. */
  LUOHOU_EQUIP_TYPE_ARRAY: tenParts(2091),
  JIDU_EQUIP_TYPE_ARRAY: tenParts(2101),
  /** Harmony parts. */
  HM_EQUIP_TYPE_ARRAY: tenParts(2111),
  GODWILLEQUIP_TYPE_ARRAY: run(19001, 8),
  SOULRING_EQUIP_TYPE_ARRAY: run(1, 8),
  RUNE_TYPE_ARRAY: run(7001, 11),
  SIGNSOULGOODS_LIST: tenParts(10001),
  STUNT_KNACK_TYPES: run(11001, 4),
  /** The codes with which the `p7` of an appearance card begins. */
  AVATAR_LIST: run(210001, 23),
  ATTR_TYPE: [1, 2, 2, 2, 2, 1, 2, 1, 1, 1],
} as const;
