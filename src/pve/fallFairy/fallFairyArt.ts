/** A picture of the dungeon's screens, and one of its map. */
export const fallFairyArt = (name: string): string => `fallfairy_json.ff_${name}_png`;
export const fallFairyMapArt = (name: string): string => `fallfairymap_json.ff_${name}_png`;
