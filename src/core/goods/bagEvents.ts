/*
 * Groups the bags by the event that announces their changes, and derives the event names and the
 * listeners' argument type from that one table. Bags that share an event are announced together,
 * so a listener gets ids without being told which bag changed. An id may belong to a stack that is
 * gone, and looking it up in the store then finds nothing.
 */
import { BagType, HELD_NEW_GOD_SUIT_BAGS, SOUL_BODY_BAGS, SOUL_RING_BAGS, WORN_NEW_GOD_SUIT_BAGS } from "./BagType";

/** Every bag, under the event that announces its changes. */
export const BAGS_BY_EVENT = {
  EQUIP_BAG_UPDATE: [BagType.WornEquipment],
  GEM_BAG_UPDATE: [BagType.InlaidGems, BagType.Gems],
  COLOR_EQUIP_BAG_UPDATE: [BagType.WornGodSuit],
  COLOR2_EQUIP_BAG_UPDATE: [BagType.WornGold],
  CHILDREN_SKILL_BAG_UPDATE: [BagType.ChildrenSkills],
  POJUN_BAG_UPDATE: [BagType.WornPojun],
  QISHA_BAG_UPDATE: [BagType.WornQisha],
  SOUL_BAG_UPDATE: [...SOUL_RING_BAGS, BagType.SoulRings],
  SOUL_BODY_EQUIP_BAG: SOUL_BODY_BAGS,
  NGODSUIT_BAGINFO: [...WORN_NEW_GOD_SUIT_BAGS, ...HELD_NEW_GOD_SUIT_BAGS],
  RANDOM_CARD_UPDATE: [BagType.RandomCards, BagType.HeldRandomCards],
  GOODS_UPDATE: [BagType.Equipment, BagType.Materials, BagType.Cards, BagType.Props, BagType.GodWill, BagType.Counters],
  RUNE_UPDATE: [BagType.Runes],
  REFINING_BAG_UPDATE: [BagType.RoleFurnace, BagType.EudemonFurnace, BagType.LandGodFurnace],
  SOUL_CORE_BAG: [BagType.SoulBody],
} as const;

/**
 * Taken from the table's keys, so a new row there is all that a new event name needs.
 */
export type BagEvent = keyof typeof BAGS_BY_EVENT;

/** A bag's event carries the instance ids of the stacks that changed. */
export type BagEvents = Record<BagEvent, [changedIds: number[]]>;

const isBagEvent = (name: string): name is BagEvent => name in BAGS_BY_EVENT;

/**
 * `Object.keys` is typed as plain strings; the filter drops nothing and only narrows the type.
 */
export const BAG_EVENTS: readonly BagEvent[] = Object.keys(BAGS_BY_EVENT).filter(isBagEvent);
