import { push, request } from "@/core/net/messages";

export const RED_BAG_SWITCH = 207;
/** Asks for the list of red bags, as the common request for a screen's data. */
export const RED_BAG_UI_DATA = "get_red_packets_act";

export const RedBagKind = { Player: 1, Birth: 2, Noble: 3, Couple: 4, System: 5, Event: 6 } as const;

/** The goods whose words red bags borrow. Nobody ever holds them. */
export const RedBagGoods = {
  heaven: 111902001,
  friend: 111902002,
  wedding: 111902003,
  birth: 111902004,
  noble: 111902005,
  festival: 111902006,
} as const;

export const GrabResult = { None: 0, Got: 1, TooLate: 2 } as const;

export interface RedBagRecord {
  id: number;
  type: number;
  /** Its goods, which have its words. */
  iid: number;
  /** The giver; the second name is that of the other half of a couple. */
  uid: number;
  name: string;
  pname?: string;
  sex?: number;
  head?: number;
  hfrm?: number;
  vip?: number;
  svip?: number;
  relife?: number;
  apid?: number;
  /** What came of the player's own grab. */
  r: number;
  /** The shares left, and all. */
  left: number;
  all: number;
  /** The server second at which it is taken back. */
  end: number;
}

export interface GrabRecord {
  playerId: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  vip: number;
  svip: number;
  relife: number;
  iid: number;
  count: number;
  /** The number, from 1, of the thanks that were sent; 0 for none. */
  thanks: number;
}

/** What a tap on a bag brings: the player's own result, and who got what. */
export interface OpenedRedBag extends Pick<RedBagRecord, "id" | "left" | "all"> {
  r?: number;
  grabs: GrabRecord[];
}

export const RedBagPush = {
  /** The bags grabbed today, where there are any, and the red bags by id. */
  list: push<{ rc: number; redpkg_list?: Record<number, RedBagRecord> }>(569),
  opened: push<OpenedRedBag>(570),
};

export const RedBagRequest = {
  /** Grabs a share. Who has one already, or comes too late, is only told who got what. */
  open: request<[null, id: number]>(564),
  thank: request<[null, id: number, giver: number, thanks: number]>(1070),
};
