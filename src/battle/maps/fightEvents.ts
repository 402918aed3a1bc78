import type { RobotVO } from "../records/RobotVO";

/** Whom the player has picked as a target. */
export interface FoeChoice {
  id: number;
  familyid?: number;
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The hero deals a blow. */
    PLAYER_STRIKES: [];
    /** Calls the chapter's boss onto the chapter map. It turns back if nobody awaits it any more when it arrives. */
    CALL_MAIN_BOSS: [mapId: number, isAwaited?: () => boolean];
    /** Begins a duel against this robot at the next node. */
    PVP_ROBOT_INFO: [robot: RobotVO | undefined];
    /** A result frame has closed. */
    RESULT_CLOSE: [];
    NOVICE_PLOT: [];
    MAP_SELECTED_FOE: [choice: FoeChoice];
    /** The bars make room for a special fight on the chapter map, or come back after it. */
    BATTLE_UI_CHANGE: [on: boolean];
    /** The result of a lost fight on the chapter map has closed. */
    CHAPTER_FIGHT_LOST: [];
  }
}
