/*
 * Holds four plain tables of looks, keyed by id, with no logic of its own. Checking them with
 * `satisfies` catches a wrong field or shape name, yet keeps the literal keys in the types. The
 * robot looks in hangup.ts name these ids as strings, so an id that changes here must change there
 * too.
 */
import type { Mount } from "./mount";
import type { Outfit } from "./Outfit";
import type { Weapon } from "./weapon";
import type { Wings } from "./wings";

// The looks that the world itself needs, by the ids that a player's record holds. Features bring their own.

export const OUTFITS = {
  101: {
    robe: 0xf7fbff,
    trim: 0x3f8fdc,
    sash: 0x2c5fa8,
    hair: 0x2f3552,
    eyes: 0x3f8fdc,
    hers: { robe: 0xfff6f6, trim: 0xf27ba3, sash: 0xf0608c, hair: 0x47304a, eyes: 0xc2558f },
  },
  102: {
    robe: 0xb8343c,
    trim: 0x3a3448,
    sash: 0xf0b93f,
    hair: 0x2f3552,
    eyes: 0x3f8fdc,
    plates: 0x7c8aa8,
    hers: { hair: 0x47304a, eyes: 0xc2558f },
  },
  103: {
    robe: 0x5b48b8,
    trim: 0xffe3a0,
    sash: 0x4fd0d8,
    hair: 0x2f3552,
    eyes: 0x3f8fdc,
    plates: 0xf6c95a,
    cape: 0x3c2f9c,
    hers: { hair: 0x47304a, eyes: 0xc2558f },
  },
} satisfies Record<string, Outfit>;

/**
 * Each blade has to be a key of BLADES in weapon.ts. 201 leaves out `radiant`, so armament draws
 * it without a halo.
 */
export const WEAPONS = {
  201: { blade: "sword", steel: 0xdcecf7, light: 0x7fdcff },
  202: { blade: "greatsword", steel: 0x8492b4, light: 0xff6a2c, radiant: true },
  203: { blade: "starfall", steel: 0xb79bff, light: 0xa862ee, radiant: true },
  204: { blade: "sabre", steel: 0x8ff0cc, light: 0x3de0a4, radiant: true },
} satisfies Record<string, Weapon>;

/**
 * The shape picks a drawing function from SHAPES in wings.ts, which receives both colours.
 */
export const WINGS = {
  301: { shape: "feathered", color: 0xffffff, accent: 0x9fd4ff },
  302: { shape: "butterfly", color: 0xff9ccb, accent: 0xb48cff },
  303: { shape: "blades", color: 0xffd768, accent: 0xffa53c },
} satisfies Record<string, Wings>;

/**
 * 404 is the one mount here that no passer-by in hangup.ts rides.
 */
export const MOUNTS = {
  401: { shape: "cloud", color: 0xffffff, accent: 0x7fc0f0 },
  402: { shape: "sword", color: 0xbfe8ff, accent: 0x4fc4ff },
  403: { shape: "gourd", color: 0x8f52d8, accent: 0xf3c654 },
  404: { shape: "phoenix", color: 0xf0603c, accent: 0xffc94a },
} satisfies Record<string, Mount>;
