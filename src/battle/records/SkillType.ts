/** Where an attack comes from: the `mtype` of a skill row, the `st` of a skill, the `attackType` of its caster. */
export const SkillType = {
  Plain: 1,
  Inlaid: 2,
  Big: 3,
  Shikigami: 4,
  Blade: 5,
  Fire: 6,
  Talisman: 7,
  Ride: 8,
  Artifact: 9,
  Pinion: 10,
  Couple: 11,
  Guild: 12,
  MagicBody: 13,
  LargeDemon: 14,
  PhantomGod: 15,
  ShikigamiPlain: 16,
  ShikigamiSecret: 17,
  Boss: 18,
  Child: 19,
  NewBlade: 20,
  SkyPalaceWar: 21,
  Enlivener: 22,
  /** A skill that strikes as a plain attack does. */
  PlainSkill: 23,
  ShikigamiTreasure: 24,
  MapSkill: 25,
  /** Joins the inlaid skills in the random rotation. */
  Rotation: 26,
  PhantomCard: 27,
  LegendWeapon: 28,
  Athena: 29,
  /** Never cast: it only tells of attributes that its owner gives. */
  Passive: 30,
  /** Bought on the maps of guilds' battles. */
  GuildWar: 31,
} as const;
