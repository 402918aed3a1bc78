/** The channels of the chat. */
export const ChatType = {
  /** Lines that the server words. */
  CHANNEL_1: 1,
  /** The world: all servers. */
  CHANNEL_2: 2,
  CHANNEL_3: 3,
  CHANNEL_4: 4,
  CHANNEL_5: 5,
  CHANNEL_6: 6,
  /** Lines that the server words, which an open system tab does not take in. */
  CHANNEL_7: 7,
  /** The local chat; its lines are copied into the world's. */
  CHANNEL_8: 8,
  CHANNEL_9: 9,
  /** The world, under a fixed name. */
  CHANNEL_10: 10,
  /** The couple. */
  CHANNEL_11: 11,
  CHANNEL_12: 12,
  /** The guild. */
  CHANNEL_13: 13,
  /** Those who share the map of a guild's battle. */
  CHANNEL_14: 14,
  CHANNEL_15: 15,
  /** Private lines, which the friend model keeps. */
  CHANNEL_16: 16,
  /** The war band. */
  CHANNEL_17: 17,
  /** The banner across the top. */
  CHANNEL_NOTICE: 100,
} as const;

/** Who speaks, where it is no ordinary player: the `urt` of a line. */
export const SpeakerKind = {
  Player: 0,
  GameMaster: 1,
  SuperGameMaster: 2,
  Robot: 3,
  Bulletin: 999,
  RedBagNotice: 1111,
} as const;
