/*
 * Defines the six costumes that complete the suits of the gather, and ties each suit to its
 * costume's item. Each entry holds both the card's data and the doll's clothes; the exported list
 * separates them, so that the card can go to the fashion system and the look to the drawing. Place
 * in the list decides everything: suit number, son type and model all count from it, so inserting
 * a costume in the middle would shift those after it.
 */
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { GATHER_JUMP } from "@/role/gather/protocol";
import type { Outfit } from "../world/doll/Outfit";
import { CardKind, type CardRecipe } from "./shared/CardSystemRecipe";
import { itemOf } from "./shared/RowBook";

/** The son type of the first, behind the costumes that bosses leave. */
const FIRST = 5;

/**
 * The tone is limited to the colours that a card's art accepts, and the look is what the doll
 * wears.
 */
interface Dress extends Pick<CardRecipe, "name" | "quality" | "special"> {
  tone: CardRecipe["art"][1];
  look: Outfit;
}

/** What completes each suit of the gather, in their order, in the suit's own colours. */
const DRESSES: readonly Dress[] = [
  {
    name: "青云道袍",
    quality: 3,
    tone: "cyan",
    special: ["云气护身，防御+60", { def: 60 }],
    look: {
      robe: 0xd6f2f6,
      trim: 0x2f8fa8,
      sash: 0x1f5f7c,
      hair: 0x2c3a52,
      eyes: 0x2f9fc0,
      headdress: { shape: "winged", color: 0xe8fbff, accent: 0x3fb8d8 },
    },
  },
  {
    name: "紫霄雷衣",
    quality: 4,
    tone: "violet",
    special: ["紫雷随行，攻击+100", { atk: 100 }],
    look: {
      robe: 0x5a3aa8,
      trim: 0xd8c4ff,
      sash: 0xf0c860,
      hair: 0x3a2a5c,
      eyes: 0x9a6cf0,
      cape: 0x3a2480,
      headdress: { shape: "halo", color: 0xd8c0ff, accent: 0xa06cf8 },
    },
  },
  {
    name: "赤焰战袍",
    quality: 5,
    tone: "orange",
    special: ["烈焰缠身，攻击+200", { atk: 200 }],
    look: {
      robe: 0xd8582a,
      trim: 0xffd28a,
      sash: 0x7c2418,
      hair: 0x4a2418,
      eyes: 0xe87a2c,
      plates: 0x8c3a24,
      headdress: { shape: "antlers", color: 0xffb04a, accent: 0xd83c1c },
    },
  },
  {
    name: "血凰羽衣",
    quality: 6,
    tone: "red",
    special: ["凤血涅槃，生命+6000", { hp: 6000 }],
    look: {
      robe: 0x8c1424,
      trim: 0x2a1420,
      sash: 0xe8404c,
      hair: 0xf2e4ea,
      eyes: 0xd8243c,
      cape: 0x5c0c1c,
      headdress: { shape: "phoenix", color: 0xe8404c, accent: 0x2a1420 },
    },
  },
  {
    name: "金乌神铠",
    quality: 7,
    tone: "gold",
    special: ["日轮照体，攻击+500", { atk: 500 }],
    look: {
      robe: 0xfff2d0,
      trim: 0xe8a02c,
      sash: 0xc8502c,
      hair: 0x5c3a1c,
      eyes: 0xe8a02c,
      plates: 0xffd060,
      cape: 0xe87c2c,
      headdress: { shape: "halo", color: 0xffe08a, accent: 0xff9a3c },
    },
  },
  {
    name: "太虚天衣",
    quality: 9,
    tone: "pink",
    special: ["太虚同尘，生命+20000", { hp: 20_000 }],
    look: {
      robe: 0xfde8f4,
      trim: 0xf2a0cc,
      sash: 0x8f7cf0,
      hair: 0xd8ccf8,
      eyes: 0xe070b8,
      plates: 0xf8d8a0,
      cape: 0xf8b8dc,
      headdress: { shape: "lotus", color: 0xffc0e0, accent: 0xa88cf8 },
    },
  },
];

/**
 * Suits count from 1: suit 1 gives son type 5 and suit 6 gives son type 10. A suit of 0 would land
 * on 4, among the costumes before these.
 */
export const suitFashionOf = (suit: number): number => itemOf(fashionSystem.types.card, FIRST + suit - 1);

/**
 * The model is 7400 plus the son type, so the six run from 7405 to 7410 and must stay in line with
 * suitFashionOf. Tone and look are taken out before the spread, which keeps them out of the card.
 */
export const suitFashions = DRESSES.map(({ tone, look, ...card }, index) => ({
  card: {
    ...card,
    model: String(7401 + FIRST - 1 + index),
    source: "集齐套装",
    foundAt: String(GATHER_JUMP),
    row: { p4: CardKind.Exclusive },
  },
  tone,
  look,
}));
