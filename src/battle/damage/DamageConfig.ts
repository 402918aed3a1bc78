import { DamageCode } from "../records/DamageCode";
import type { DamageView2 } from "./DamageView2";
import { DamageFont } from "./damageFonts";
import { DamageBigSkill, DamageBruise, DamageCommon, DamageCrit, DamageShikigame } from "./damageMotions";

/** How the numbers of one damage code look. */
export interface DamageStyle {
  motion: new () => DamageView2;
  /** A picture font; the white one unless given. */
  font?: number;
  tint?: number;
  size?: number;
  /** The name of a glyph of the font that stands before the number, and alone where the value is 0. */
  word?: string;
  /** What comes before the digits, such as a minus. */
  sign?: string;
}

const quiet = (tint: number, word?: string): DamageStyle => ({ motion: DamageBruise, tint, word, size: 0.72 });
const lucky = (tint: number, word: string): DamageStyle => ({ motion: DamageCrit, tint, word, size: 1.15 });
const aside = (tint: number, word?: string): DamageStyle => ({ motion: DamageShikigame, tint, word, size: 0.9 });
const flung = (tint: number): DamageStyle => ({ motion: DamageBigSkill, tint, size: 0.8 });

/** In the order of their importance: of a hit's codes, the first that is listed here styles its number. */
const RANKED_STYLES: [number, DamageStyle][] = [
  [DamageCode.Dodge, quiet(0x8ff0ff, "dodge")],
  [DamageCode.Invincible, quiet(0xffe27a, "invincible")],
  [DamageCode.ShikigamiCrit, aside(0xff9ad5, "crit")],
  [DamageCode.GodSlay, lucky(0xff5a48, "godSlay")],
  [DamageCode.Soul, lucky(0xd08cff, "soul")],
  [DamageCode.Lucky, lucky(0x6fe3ff, "lucky")],
  [DamageCode.Excellent, lucky(0x8dff7a, "excellent")],
  [DamageCode.Crit, { motion: DamageCrit, font: DamageFont.Gold, word: "crit" }],
  [DamageCode.Block, quiet(0xb9d4ff, "block")],
  [DamageCode.Henshin, flung(0xffb340)],
  [DamageCode.Turnup, flung(0xffe27a)],
  [DamageCode.Blade, flung(0x9fe8ff)],
  [DamageCode.Ride, flung(0xa8f5b0)],
  [DamageCode.Fire, flung(0xff8a4a)],
  [DamageCode.Artifact, flung(0xffd76a)],
  [DamageCode.Pinion, flung(0xd9b8ff)],
  [DamageCode.Child, flung(0xffb8d9)],
  [DamageCode.Enlivener, flung(0x8ff5dc)],
  [DamageCode.Shadow, aside(0xb98cff)],
  [DamageCode.Ice, aside(0x8fdcff)],
  [DamageCode.Poison, quiet(0x9be85a)],
  [DamageCode.Burn, quiet(0xff9440)],
  [DamageCode.Elect, aside(0xe3b8ff)],
  [DamageCode.Light, aside(0xfff3a0)],
  [DamageCode.Shikigami, aside(0x8ff5dc)],
  [DamageCode.Hurt, { ...quiet(0xff5f52), sign: "-" }],
  [DamageCode.Hit, { motion: DamageCommon, size: 0.72 }],
];

/** Extra numbers beside a hit's own. As flags in its list they must not restyle it, so they have no rank. */
const EXTRA_STYLES: [number, DamageStyle][] = [
  [DamageCode.Cudgel, aside(0xffc861, "cudgel")],
  [DamageCode.WarGod, aside(0xff7a5c, "warGod")],
];

export const DamageConfig = {
  $DAMAGE_CONFIG: new Map([...RANKED_STYLES, ...EXTRA_STYLES]),
  $DAMAGE_ORDER: RANKED_STYLES.map(([code]) => code),
  /** The style of a code that has a rank but no style. */
  DAMAGE_DEFAULT: DamageCode.Hit as number,
  /** Above 1, it multiplies every number that is shown. */
  DAMAGE_MULTIPLE: 1,
};
