import type { SetRecord } from "@/advance/sets/SetSystem";
import type { CardRecord } from "@/advance/shared/CardSystem";
import { codedOperations, type Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

/** The master types of its rows, which are also the op codes of its one request. */
export const EnlivenerType = {
  grade: 344,
  talent: 345,
  card: 346,
  awake: 347,
  fetter: 348,
  /** A piece of equipment; its `p2` names the set. */
  piece: 349,
  set: 350,
} as const;
const PILL_OP = 351;
const ENLIVENER_REQUEST = 1076;

export const EnlivenerPush = {
  /** The track and the talents. */
  track: push<CardRecord>(1177),
  /** The cards and their fetters. */
  stars: push<CardRecord>(1178),
  awake: push<CardRecord>(1179),
  equip: push<SetRecord>(1180),
};

export const enlivenerOperations: Operations = {
  ...codedOperations(ENLIVENER_REQUEST, { ...EnlivenerType, pill: PILL_OP }),
  grade: [ENLIVENER_REQUEST, EnlivenerType.grade, "son", "oneKey"],
};

export const EnlivenerRequest = { raiseEquip: request<[type: number, sonType: number]>(ENLIVENER_REQUEST) };

export const EQUIP_TAB = "equip";
/** The condition on the grade of the track. */
export const GRADE_CONDITION = 83;

/** The go-to links to the grade page, to the cards and to the equipment. */
export const EnlivenerJump = { grade: 31141, cards: 31142, equip: 31143 } as const;
