/**
 * Another player as lists, chat lines and ranks show them. A feature adds fields of its own, as optional ones, and
 * fills them with `personCard` on the server.
 */
export interface PersonCard {
  uid: number;
  name: string;
  sex: number;
  head: number;
  /** The head frame. */
  hfrm: number;
  vip: number;
  svip: number;
  grade: number;
  /** The stage of rebirth. */
  relife: number;
  /** The title worn. */
  apid: number;
  /** The power. */
  cap: number;
  /** 1 while online. */
  on: number;
  /** The server second at which an absent person was last seen. */
  offlinetime: number;
  /** The guild's name; absent without one. */
  familyn?: string;
  /** The figure: body, weapon, wings, mount, mask. */
  b?: string;
  w?: string;
  wing?: string;
  mask?: string;
  m?: string;
}

/** As much of a card as shows who somebody is: the name beside the head in its frame. */
export type Portrait = Pick<PersonCard, "uid" | "name" | "sex" | "head" | "hfrm" | "svip">;
