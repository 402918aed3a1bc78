import { ensure, type Player, SECOND, sessionMemory, when } from "@sandbox/server/runtime";
import { forgive } from "../battle/forgive";
import { ensureAway, mapLeft, mapOf } from "../world/maps";

interface GrantedFights {
  mode: string;
  /** Where they take place. */
  sceneType: number;
  /** Whether the player has been granted one that is still to be decided. */
  isOpen(player: Player): boolean;
  /** No result tells what this brings, so the goods have to. */
  lose(player: Player): void;
  /** Gives back what it has cost. */
  callOff(player: Player): void;
}

/** Long enough to get to a fight. Whoever is still elsewhere may choose anew. */
const WAY = 2 * SECOND;

const lastGrant = sessionMemory(() => ({ at: 0 }));

export const isOnTheWay = (player: Player): boolean => player.now < lastGrant.of(player).at + WAY;

/**
 * Before a fight against somebody is granted: whoever has tapped two opponents in a row must not face one and win against
 * the other.
 * @param isGranted Whether an earlier one is still to be decided.
 */
export function ensureOneFight(player: Player, sceneType: number, isGranted: boolean): void {
  ensureAway(player, sceneType);
  ensure(!isGranted || !isOnTheWay(player), "on the way to a fight");
  lastGrant.of(player).at = player.now;
}

/**
 * Whoever leaves a fight has lost it. What a lost link has cut short is called off, though, and so is what it has kept from
 * beginning: the player may have no other fight left that day.
 */
export function grantedFights({ mode, sceneType, isOpen, lose, callOff }: GrantedFights) {
  return {
    /** Refuses another one while the player fights, or is on the way there. */
    ensureFree: (player: Player): void => ensureOneFight(player, sceneType, isOpen(player)),
    /** Refuses a result that no fight can have. */
    ensureUnderWay: (player: Player): void =>
      ensure(isOpen(player) && mapOf(player)?.type === sceneType, "no fight is under way"),
    onLogin(player: Player): void {
      if (isOpen(player)) callOff(player);
    },
    listeners: [
      when(mapLeft, (player, map, hasLostLink) => {
        if (map?.type !== sceneType || !isOpen(player)) return;
        if (hasLostLink && forgive(player, mode)) callOff(player);
        else lose(player);
      }),
    ],
  };
}
