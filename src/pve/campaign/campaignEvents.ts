/*
 * Declares the names and arguments of the campaign's events by merging them into the shared
 * `GameEvents` interface. It holds types alone and dispatches nothing, so an event's arguments are
 * changed here and where it is raised or heard.
 */
import type { PayloadOf } from "@/core/net/messages";
import type { RollEntry } from "@/world/map/protocol";
import type { CampaignPush, CampEnd, KillCounts, TowerBosses } from "./protocol";

/**
 * Takes the payload type from the push itself, so the two cannot drift apart:
 * `Carrying<"entryAllowed">` is `[{ mapId: number }]`.
 */
type Carrying<Name extends keyof typeof CampaignPush> = [PayloadOf<(typeof CampaignPush)[Name]>];

/**
 * Events without arguments; their listeners have to read the new state from the models.
 */
type Signal =
  | "ACTIVITY_CAMPAIGN"
  | "CAMP_INFO_UPDATE"
  | "CHALLENGE_INFO"
  | "CROSS_BOSS_COUNT"
  | "CROSS_BOSS_PANEL"
  | "EXP_CAMP_DATA"
  | "GOD_CAMP_UPDATE"
  | "GOLD_CAMP_DATA"
  | "MANY_BOSS_COUNT"
  | "MONSTER_GOD_CHECK"
  | "MONSTER_GOD_INFO"
  | "MONSTER_KILL"
  | "MONSTER_MULTY_RESULT"
  | "MONSTER_REWARD_UPDATW"
  | "MONSTER_ROLL"
  | "PALACE_COUNT_UPDATE"
  | "SINGLE_BOSS_UPDATE"
  | "SUIT_CAMP_UPDATE"
  | "TALE_INFO_UPDATE"
  | "ULTIMATE_DEMON_INFO"
  | "ULTIMATE_SEL"
  | "VIP_BOSS_INFO";

declare module "@/core/events/GEvent" {
  interface GameEvents extends Record<Signal, []> {
    BOSS_LUCKY_ROLL: [entries: RollEntry[]];
    CAMPAIGM_ENTER: Carrying<"entryAllowed">;
    CHALLENGE_BOSS_HEAD: [bosses: TowerBosses];
    EXP_MAP_KILL: [kills: KillCounts];
    EXP_MAP_END: [end: CampEnd];
    FAMILY_AUCTION_DROP: Carrying<"auctionDrops">;
    MONSTER_ROLL_PLAY: [roll: RollEntry | undefined];
    MONSTER_ROLL_MAX: [roll: RollEntry | undefined];
    PALACE_BOSS_INFO: Carrying<"palaceBoss">;
  }
}
