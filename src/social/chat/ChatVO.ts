declare module "../people/PersonCard" {
  interface PersonCard {
    /** The chat frame in use. */
    cfrm?: number;
  }
}

/** The `op` of a record that tells of an activation. */
export const ACTIVATION = 2;

/** The kind of show in which the sender looks for friends. */
export const SEEKS_FRIENDS = 5;

/** A legend weapon: which of its looks, its name and how far it has grown. */
export interface ShownWeapon {
  index?: number;
  name?: string;
  step?: number;
  star?: number;
  grade?: number;
  cap?: number;
  /** The grades of its souls, by son type. */
  ws?: Record<number, number>;
}

/** What a show or link line is about. Each kind of show reads its own fields. */
export interface ChatItem {
  op?: number;
  /** The kind of show. */
  jt?: number;
  /** The shown piece in the upgrade table, and its grade. */
  mt?: number;
  st?: number;
  gr?: number;
  name?: string;
  tid?: number;
  /** The power of the shown piece; the power and the number of all of its kind. */
  cap?: number;
  p1?: number;
  p2?: number;
  /** What a shown child holds, and its wings. */
  p3?: number;
  p4?: number;
  /** The festive sign beside an activation. */
  emoji?: number;
  /** Words of the line's own, for the kinds that have none. */
  txt?: string;
  /** The piece's stage of life. */
  life_grade?: number;
  /** By how much its quality has been raised. */
  inhe?: number;
  /** The variant of a kind. */
  bt?: number;
  /** How a duel between friends ended, and against whom. */
  result?: number;
  opponame?: string;
  lw?: ShownWeapon;
}

/**
 * One line of the chat, and also the card by which a player is handed to the profile pop-up, which reads only `uid`.
 * A feature whose lines carry more adds its fields, as optional ones.
 */
export class ChatVO {
  /** The channel. */
  op = 0;
  text = "";
  item?: ChatItem;
  /** Typed by a player: then neither tokens nor markup in it are obeyed. */
  typed?: boolean;
  /** When it was said, in server milliseconds; 0 for a line that the client made up. */
  rtime = 0;
  /** Shown to the player. */
  read = false;
  /** The markup last made of it. */
  textFormat = "";

  /** The sender; 0 where no player stands behind the line. */
  uid = 0;
  name = "";
  urt = 0;
  sex = 0;
  head = 0;
  /** The head frame. */
  hfrm = 0;
  /** The bubble. */
  cfrm = 0;
  vip = 0;
  svip = 0;
  grade = 0;
  /** The power. */
  fcap = 0;
  /** The stage of rebirth. */
  relife = 0;
  /** The title worn, and that of a second person. */
  apid = 0;
  apid1 = 0;
  /** The position in the guild. */
  pd = 0;
  /** The privilege cards that the sender has. */
  privileges?: number[];
  mhonorill: { type?: number; count?: number } = {};

  // What the tokens of a line stand for.
  name1?: string;
  gid = 0;
  gid1?: number;
  upid = 0;
  count = 0;
  fname = "";
  fquality = 0;
  bname?: string;
  bqua?: number;
  fmgrade?: number;

  /** Not 0: a red bag of this kind, shown as a card. */
  redBagType = 0;
  redBagId?: number;

  // The sender has entered a shared map: the kind of notice, the boss's level and the map.
  ac?: number;
  bossLv?: number;
  mapid?: number;

  static of(fields: Partial<ChatVO>): ChatVO {
    return Object.assign(new ChatVO(), fields);
  }
}
