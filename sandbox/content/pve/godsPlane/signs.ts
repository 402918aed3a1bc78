/*
 * Lists the twelve saints of the zodiac with their looks, strength and skills, for the painting
 * and the figures to draw on. A saint has no id field: its place in `SIGNS`, counted from 1, is
 * its number. That number names its model and picks its standing point, so reordering the list
 * would change who stands where.
 */
import { SaintPassive } from "@/pve/zodiac/protocol";
import type { Tone } from "../../art/color";
import type { Outfit } from "../../world/doll/Outfit";
import type { Weapon } from "../../world/doll/weapon";

/** The light in which a saint strikes. */
export type Element = "gold" | "blue" | "violet" | "red";

/**
 * Looks and fighting values share one row; `saint` reads only the looks.
 */
export interface Sign {
  name: string;
  /**
   * Also drawn flat on the saint's dais in the defence painting.
   */
  icon: string;
  /**
   * Tints the sash, the eyes and the glow of the weapon. It is separate from `element`: the fourth
   * saint is cyan in tone but violet in element.
   */
  tone: Tone;
  element: Element;
  /**
   * Left out for a boy.
   */
  girl?: boolean;
  /**
   * Only the shape is chosen here; the colour is gold for all, with an accent from `tone`.
   */
  headdress: NonNullable<Outfit["headdress"]>["shape"];
  /**
   * Colours both the robe and the cape.
   */
  cloak: number;
  hair: number;
  blade: Weapon["blade"];
  /** Strikes many at once. */
  area?: boolean;
  /** Of its saint at the first grade. */
  power: number;
  /** Athena's favour that wakes it. */
  favour: number;
  /**
   * One of the three `SaintPassive` values unpacked below.
   */
  passive: number;
  /** Its name, effect, seconds between two casts, and share of the strength in per cent. */
  skill: readonly [name: string, effect: string, cd: number, share: number];
}

/**
 * Each of the three goes to four saints.
 */
const { BossDamage, Critical, Haste } = SaintPassive;

/** In the order of the year. */
export const SIGNS: readonly Sign[] = [
  {
    name: "白羊宫",
    icon: "aries",
    tone: "red",
    element: "red",
    headdress: "antlers",
    cloak: 0xd8604c,
    hair: 0xf6ead8,
    blade: "horns",
    power: 100,
    favour: 1,
    passive: Haste,
    skill: ["春雷冲角", "gale", 8, 260],
  },
  {
    name: "金牛宫",
    icon: "taurus",
    tone: "bronze",
    element: "gold",
    headdress: "antlers",
    cloak: 0x8a5a2c,
    hair: 0x5a3a28,
    blade: "greatsword",
    area: true,
    power: 70,
    favour: 1,
    passive: BossDamage,
    skill: ["撼地铁蹄", "golden", 10, 200],
  },
  {
    name: "双子宫",
    icon: "gemini",
    tone: "blue",
    element: "blue",
    girl: true,
    headdress: "halo",
    cloak: 0x3a58b8,
    hair: 0xf2d49a,
    blade: "prism",
    area: true,
    power: 85,
    favour: 2,
    passive: Critical,
    skill: ["双星齐坠", "meteor", 12, 240],
  },
  {
    name: "巨蟹宫",
    icon: "cancer",
    tone: "cyan",
    element: "violet",
    headdress: "moon",
    cloak: 0x3c8a9c,
    hair: 0x2f4a5c,
    blade: "fang",
    power: 125,
    favour: 3,
    passive: BossDamage,
    skill: ["暗潮蚀甲", "venom", 9, 300],
  },
  {
    name: "狮子宫",
    icon: "leo",
    tone: "gold",
    element: "gold",
    headdress: "phoenix",
    cloak: 0xe0a030,
    hair: 0xa8502c,
    blade: "flame",
    power: 140,
    favour: 4,
    passive: Haste,
    skill: ["烈日怒吼", "thunder", 8, 320],
  },
  {
    name: "室女宫",
    icon: "virgo",
    tone: "jade",
    element: "gold",
    girl: true,
    headdress: "lotus",
    cloak: 0x4cae84,
    hair: 0x6a4430,
    blade: "lotus",
    area: true,
    power: 105,
    favour: 5,
    passive: Critical,
    skill: ["金穗天光", "golden", 11, 260],
  },
  {
    name: "天秤宫",
    icon: "libra",
    tone: "silver",
    element: "blue",
    girl: true,
    headdress: "halo",
    cloak: 0x6c8aac,
    hair: 0x2c2a3c,
    blade: "halberd",
    power: 160,
    favour: 6,
    passive: BossDamage,
    skill: ["衡天剑雨", "swords", 10, 360],
  },
  {
    name: "天蝎宫",
    icon: "scorpio",
    tone: "violet",
    element: "violet",
    headdress: "fox",
    cloak: 0x6a2c8c,
    hair: 0x3a2048,
    blade: "sabre",
    power: 180,
    favour: 8,
    passive: Critical,
    skill: ["赤尾流火", "flame", 7, 340],
  },
  {
    name: "人马宫",
    icon: "sagittarius",
    tone: "orange",
    element: "gold",
    headdress: "winged",
    cloak: 0xe8803c,
    hair: 0x4a3428,
    blade: "starfall",
    power: 200,
    favour: 10,
    passive: BossDamage,
    skill: ["逐日长矢", "flame", 9, 420],
  },
  {
    name: "摩羯宫",
    icon: "capricorn",
    tone: "ink",
    element: "violet",
    headdress: "antlers",
    cloak: 0x3c4468,
    hair: 0xc8ccd8,
    blade: "regal",
    area: true,
    power: 150,
    favour: 12,
    passive: Haste,
    skill: ["峭壁剑阵", "swords", 11, 300],
  },
  {
    name: "宝瓶宫",
    icon: "aquarius",
    tone: "cyan",
    element: "blue",
    girl: true,
    headdress: "moon",
    cloak: 0x4a9ce0,
    hair: 0xdff2ff,
    blade: "willow",
    area: true,
    power: 170,
    favour: 15,
    passive: Critical,
    skill: ["寒泉倾泻", "frost", 11, 320],
  },
  {
    name: "双鱼宫",
    icon: "pisces",
    tone: "pink",
    element: "red",
    girl: true,
    headdress: "lotus",
    cloak: 0xe07ab0,
    hair: 0x8a3c5c,
    blade: "plume",
    power: 240,
    favour: 18,
    passive: Haste,
    skill: ["逆流双漩", "gale", 8, 450],
  },
];

/**
 * Takes the number counted from 1, not the index: the last entry has index 11 and becomes
 * `saint_12`, whose point on the field is (812, 541).
 */
export const saintModel = (sign: number): string => `saint_${sign}`;
