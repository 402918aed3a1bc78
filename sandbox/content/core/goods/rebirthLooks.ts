/*
 * Turns one ordered table of colours and shapes into the sword and armour animations of the
 * reborn. An entry pairs a weapon with an outfit, and its place in the table is its only key:
 * `lookOf` leads from a rebirth stage to that place, and `modelsOf` from the place to the two
 * model ids. The default export walks the same table, draws the two halves of each entry under
 * those ids and joins the sheets. Inserting or moving an entry therefore shifts the stages and the
 * model ids of the entries behind it.
 */
import { ORDINARY_STAGES } from "@/core/player/rebirth";
import { defineContent } from "../../build/defineContent";
import type { Outfit } from "../../world/doll/Outfit";
import { clothes, weapon } from "../../world/doll/recipes";
import type { Weapon } from "../../world/doll/weapon";
import { joinSheets } from "../../world/figureSheets";

/**
 * The two halves share an index but become separate models, so a sword of one look can be drawn
 * with the armour of another.
 */
interface Look {
  weapon: Weapon;
  outfit: Outfit;
}

/**
 * Looks that differ by sex spread these as the outfit's own colours and pass `HERS` as `hers`. The
 * looks without `hers` set their hair and eyes themselves, so an outfit that takes neither way
 * would lack both.
 */
const HIS = { hair: 0x2f3552, eyes: 0x3f8fdc };
const HERS = { hair: 0x47304a, eyes: 0xc2558f };

/** How the swords and the armours of the reborn dress the figure, from the weakest. */
export const REBIRTH_LOOKS: readonly Look[] = [
  {
    weapon: { blade: "willow", steel: 0xa5ecc8, light: 0x35c98f, radiant: true },
    outfit: { ...HIS, robe: 0xeefaf2, trim: 0x2f9f7a, sash: 0x3fbd8e, plates: 0x9fe3c2, hers: HERS },
  },
  {
    weapon: { blade: "icicle", steel: 0xc9f2ff, light: 0x4fb8ff, radiant: true },
    outfit: {
      robe: 0xcfe6fb,
      trim: 0x3c78c8,
      sash: 0x2b5cae,
      plates: 0x8fd8ff,
      cape: 0x4f8ce0,
      hair: 0x34456e,
      eyes: 0x3f8fdc,
    },
  },
  {
    weapon: { blade: "thunder", steel: 0xa884f0, light: 0xffd84f, radiant: true },
    outfit: {
      ...HIS,
      robe: 0x3d2b6b,
      trim: 0xffd24f,
      sash: 0xa86cf0,
      plates: 0x8058c8,
      hers: HERS,
      headdress: { shape: "winged", color: 0xffd24f, accent: 0xa86cf0 },
    },
  },
  {
    weapon: { blade: "flame", steel: 0xffb04a, light: 0xff5a2c, radiant: true },
    outfit: {
      robe: 0x5a2028,
      trim: 0xffa53c,
      sash: 0xffd25c,
      plates: 0xf0643a,
      cape: 0xc23a24,
      hair: 0x8c2f2a,
      eyes: 0xf0843c,
    },
  },
  {
    weapon: { blade: "fang", steel: 0x5fd0bc, light: 0x1fae9c, radiant: true },
    outfit: {
      ...HIS,
      robe: 0x12525e,
      trim: 0x8fe8d0,
      sash: 0xe8bc4a,
      plates: 0x35b0a0,
      cape: 0x0e4054,
      hers: HERS,
      headdress: { shape: "antlers", color: 0xf0d48a, accent: 0x35b0a0 },
    },
  },
  {
    weapon: { blade: "horns", steel: 0xe4eaff, light: 0x8f9cf0, radiant: true },
    outfit: {
      robe: 0xe6eaf8,
      trim: 0x5868ac,
      sash: 0x8f7ce0,
      plates: 0xb4c0e8,
      cape: 0x4a5696,
      hair: 0xb8c0e0,
      eyes: 0x7f6cf0,
      headdress: { shape: "moon", color: 0xf4f6ff, accent: 0x8f7ce0 },
    },
  },
  {
    weapon: { blade: "plume", steel: 0xff9a5c, light: 0xff4f6a, radiant: true },
    outfit: {
      robe: 0xfff0dc,
      trim: 0xf0543c,
      sash: 0xff8a3c,
      plates: 0xffa860,
      cape: 0xe84a4a,
      hair: 0x6a2434,
      eyes: 0xe8643c,
      headdress: { shape: "lotus", color: 0xff7a4a, accent: 0xffd25c },
    },
  },
  {
    weapon: { blade: "regal", steel: 0xffe07a, light: 0xffc23c, radiant: true },
    outfit: {
      ...HIS,
      robe: 0xfffaf0,
      trim: 0xd89a24,
      sash: 0xb8741c,
      plates: 0xffd75e,
      cape: 0xf2dc9c,
      hers: HERS,
      headdress: { shape: "winged", color: 0xffd75e, accent: 0xff6a4a },
    },
  },
  {
    weapon: { blade: "prism", steel: 0xd4f0ff, light: 0xff8fe0, radiant: true },
    outfit: {
      robe: 0xf6f0ff,
      trim: 0x7fd8f8,
      sash: 0xff94dc,
      plates: 0xc4f2ff,
      cape: 0xb8a4ff,
      hair: 0xe8dcff,
      eyes: 0xb070f0,
      headdress: { shape: "halo", color: 0xffe08a, accent: 0x8fe6ff },
    },
  },
  {
    weapon: { blade: "starfall", steel: 0xc99aff, light: 0xffc85a, radiant: true },
    outfit: {
      ...HIS,
      robe: 0x4b2a86,
      trim: 0xffcf5c,
      sash: 0xe6a83a,
      plates: 0x9a62e8,
      cape: 0x6a34b8,
      hers: HERS,
      headdress: { shape: "phoenix", color: 0xffcf5c, accent: 0xc27bff },
    },
  },
  {
    weapon: { blade: "lotus", steel: 0x86e0ff, light: 0x4f7dff, radiant: true },
    outfit: {
      robe: 0x14244f,
      trim: 0x8fd2ff,
      sash: 0x4f7dff,
      plates: 0x3c5fc0,
      cape: 0x0f1a3c,
      hair: 0xd8e6ff,
      eyes: 0x4fa8ff,
      headdress: { shape: "halo", color: 0x9fdcff, accent: 0x4f7dff },
    },
  },
  {
    weapon: { blade: "regal", steel: 0xfff6dc, light: 0xff5a5a, radiant: true },
    outfit: {
      robe: 0xfffdf6,
      trim: 0xe23c3c,
      sash: 0xffc23c,
      plates: 0xffe9a8,
      cape: 0xd83a3a,
      hair: 0xfff2d8,
      eyes: 0xe8703c,
      headdress: { shape: "phoenix", color: 0xffd75e, accent: 0xff5a5a },
    },
  },
];

/** Three peak stages share a look. */
export const lookOf = (stageIndex: number): number =>
  stageIndex < ORDINARY_STAGES ? stageIndex : Math.floor(ORDINARY_STAGES + (stageIndex - ORDINARY_STAGES) / 3);

/** The models of a look, by its place in the list. */
export const modelsOf = (index: number) => ({ clothes: String(111 + index), weapon: String(211 + index) });

/**
 * The table has to reach as far as the highest index that `lookOf` returns. The peak stages at
 * `ORDINARY_STAGES`, one above it and two above it share the look at index `ORDINARY_STAGES`; the
 * stage three above it takes the next one.
 */
export default defineContent({
  animations: joinSheets(
    ...REBIRTH_LOOKS.flatMap((look, index) => {
      // Clothes count from 111 and weapons from 211, so the first look gets 111 and 211 and the
      // twelfth 122 and 222. The two ranges stay apart as long as the table holds no more than a
      // hundred looks.
      const models = modelsOf(index);
      // `flatMap` flattens these pairs into one list, as `joinSheets` takes the sheets as separate
      // arguments.
      return [clothes(models.clothes, look.outfit), weapon(models.weapon, look.weapon)];
    }),
  ),
});
