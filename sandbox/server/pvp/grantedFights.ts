import { type Player, type ServerFeature, when } from "@sandbox/server/runtime";
import { forgive } from "../battle/freeReturn";
import { mapLeft } from "../world/maps";

interface GrantedFights {
  mode: string;
  /** Where they take place. */
  sceneType: number;
  /** Whether the player has been granted one that is still to be decided. */
  isOpen(player: Player): boolean;
  lose(player: Player): void;
  /** Gives back what it has cost. */
  callOff(player: Player): void;
}

/**
 * Whoever leaves a fight has lost it. What a lost link has cut short is called off, though, and so is what it has kept from
 * beginning: the player may have no other fight left that day.
 */
export function grantedFights({ mode, sceneType, isOpen, lose, callOff }: GrantedFights) {
  return {
    onLogin(player) {
      if (isOpen(player)) callOff(player);
    },
    listeners: [
      when(mapLeft, (player, map, hasLostLink) => {
        if (map?.type !== sceneType || !isOpen(player)) return;
        if (hasLostLink && forgive(player, mode)) callOff(player);
        else lose(player);
      }),
    ],
  } satisfies ServerFeature;
}
