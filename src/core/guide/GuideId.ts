// Pure: the content build names the guides of its trigger lists from here.

/** The guides, by the ids under which their nodes are registered. */
export const GuideId = {
  /** `gpm` is a `WearGuideEntry`, if it does not begin at the role's button. */
  RoleWear: 1,
  Smelting: 2,
  Forging: 3,
  MakeEquip: 4,
  EquipSuit: 5,
  Refin: 6,
  WingStar: 7,
  Pet: 8,
  Fire: 9,
  /** `gpm` is a `TrumpGuideEntry`. */
  Trump: 10,
  Ride: 11,
  OfflineAward: 12,
  ConTask: 13,
  /** `gpm` completes the key of its story, "task_…". */
  MainBoss: 14,
  /** `gpm` as for `MainBoss`. */
  TurnupSkill: 15,
  /** Its entry is a `BossEncounter`. */
  Cattle: 16,
  /** Its entry is a `BossEncounter`. */
  Chaper: 17,
  ArtifactStar: 18,
  Fashion: 19,
  Blade: 22,
  BladeStar: 45,
  HenShin: 49,
  Talisman: 58,
  TaskButton: 30701,
  AutoTask: 30702,
  SealedBook: 31205,
  Inherited: 31147,
  SkgmActive: 31301,
  /** `gpm` is the number of feedings, one unless given. */
  SkgmUpgrade: 31302,
  SkgmStep: 31303,
  SkgmUpBattle: 31304,
  SkgmRoyalSoul: 31305,
  Rebirth: 31201,
  /** `gpm` is a guide to go on with, if any. */
  RebirthPreview: 31202,
  Chat: 31701,
  /** The camps and towers of the campaign frame. */
  ExpCamp: 32301,
  RideTower: 32302,
  BladeTower: 32303,
  TalismanTower: 32304,
  CompanionCamp: 32305,
  /** Starts within the companion camps. */
  CampReward: 32306,
  FieldBoss: 32201,
  PersonalBoss: 32202,
  Shura: 32271,
  /** These three claim from a pass. `gpm` is a guide to go on with, if any. */
  Callcard: 32801,
  ChaperLing: 32802,
  RealmPass: 32803,
  DemonCamp: 33001,
  /** Starts on the page of the monkeys. */
  DemonCard: 33002,
  LotterySkgm: 33101,
  SpiritSpouse: 31401,
  CoupleWall: 31402,
  FairyRoad: 31650,
  Prestige: 31651,
  FairyPvp: 32401,
  Explore: 32402,
  WarGod: 32601,
} as const;

/** Where the guide of the treasure hub leads. */
export const TrumpGuideEntry = { Ride: 1, Blade: 2, Talisman: 3, BladeStar: 4 } as const;

/** Where else the guide to the equipment begins. */
export const WearGuideEntry = { TaskBar: 1 } as const;
