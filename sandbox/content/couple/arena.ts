import { arena } from "../world/maps/arenas";
import { broadTree } from "../world/maps/paint/plants";
import { starSea } from "../world/maps/paint/starSea";
import { paintTerrace } from "../world/maps/paint/terrace";

/** Where couples fight: the other maps borrow its ground. */
export const COUPLE_ARENA = 31_441;

/** A map of the couple's terrace for a mode. */
export const coupleArena = (mapId: number, type: number, name: string) => arena(mapId, type, name, COUPLE_ARENA);

export const coupleGround = paintTerrace({
  theme: starSea,
  stone: { light: 0xffe6ee, base: 0xd69ab6, dark: 0x7c4a7c },
  rock: 0x6a4490,
  tiles: 0x8c2c58,
  tree: broadTree({ light: 0xfff0f4, base: 0xff9cc0, dark: 0xd0487c }, 0x5c3448),
});
