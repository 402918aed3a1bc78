import type { PayloadOf } from "@/core/net/messages";
import type { MapPush, MapResult } from "@/world/map/protocol";
import type { NodeVO } from "./NodeVO";

/** The pushes that are announced as they come, each with its event. */
export const RELAYED_PUSHES = {
  MAP_REMOVE_ROLE: "rolesLeft",
  MAP_ADD_ROLE: "rolesEntered",
  MAP_ROLE_UPDATE: "roleState",
  MAP_ROLE_MOVE: "rolesMoved",
  MAP_ENTER_OVER: "entered",
  MAP_ATTACK: "hits",
  MAP_ROLE_HP: "roleHp",
  MAP_REVIVAL: "revival",
  MAP_DEBUG_INFO: "debugInfo",
  MAP_DEBUG_SYNC: "debugSync",
  BUFF_SYNC: "buffs",
  MAP_BUFFS_ON_SALE: "buffsOnSale",
  MAP_BUFF_BOUGHT: "buffBought",
  MAP_UPDATE_ROLE: "roleFigure",
  MAP_FIGHT_SYNC_SELF: "ownFight",
  MAP_BOSS_ATTACK: "bossAttack",
  MAP_BOSS_BELONG: "bossBelong",
  DEVIL_LUCKY_ROLL: "luckyRoll",
  MAP_DEMON_SHOW: "bossDeathShow",
  FAMILY_WAR_DAMAGE: "guildWarDamage",
  FAMILY_KD_DAMAGE: "killDevilDamage",
  MAP_CHAT_EMOTICON: "emoticon",
} as const satisfies Record<string, keyof typeof MapPush>;

type RelayedEvents = {
  -readonly [Name in keyof typeof RELAYED_PUSHES]: [PayloadOf<(typeof MapPush)[(typeof RELAYED_PUSHES)[Name]]>];
};

declare module "@/core/events/GEvent" {
  interface GameEvents extends RelayedEvents {
    MAP_BOSS_NODES: [nodes: NodeVO[]];
    /** Comes before the nodes, with the special boss among them if there is one. */
    MAP_SP_BOSS: [boss: NodeVO | undefined];
    MAP_RESULT: [result: MapResult];
    /** The server has taken the player off the map. He reads why, and goes home. */
    MAP_CLOSED: [];
    FENGSHEN_BATTLE_RESULT: [result: MapResult];
    CROSS_ARENA_RESULT: [result: MapResult];
    CROSS_ARENA_ENTER_MAP: [];
    MAP_DAMAGE_RANK: [];
    DEVIL_BOSS_LIST: [];
    DEVIL_LEAVE_TIME: [];
    RSP_PANEL_INFO: [panel: number];
    UNREAL_MONSTER_OPEN: [];
    UNREAL_MONSTER_CLOSE: [];
    UNREAL_CAMP_TIME_CHANGE: [];
  }
}
