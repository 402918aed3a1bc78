import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { pictureFaults } from "./pictureFaults";
import { SIDE } from "./silhouettes/carve";
import { silhouettes } from "./silhouettes/silhouettes";

interface IconSet {
  icons: Record<string, { body: string; width?: number; height?: number }>;
  aliases?: Record<string, { parent: string }>;
  width: number;
}

export interface IconShape {
  body: string;
  /** The side of the square that the body is drawn in. */
  size: number;
  /** Emoji bring their own colours; the other icons are silhouettes. */
  colored: boolean;
}

const EMOJI_PREFIX = "emoji:";
/** They belong to another world than this Chinese heaven: `silhouettes/` and `emblems.ts` draw what stands in their place. */
const FOREIGN = new RegExp(
  [
    "angel|wizard|mage$|old-king|kimono|quill|gavel|podium|laurels-trophy|sports-medal|money-bag|emoji:coin|magic-lamp",
    "castle|(stone|evil)-tower|tower-flag|lighthouse|church|wedding|greek-temple|classical-building|shinto-shrine$|^oni$|moon-viewing|unicorn|^clover$",
    "lyre|^harp$|holy-grail|bowen-knot|heart-(beats|plus|organ)|galleon|^canoe$|sunbeams|ringed-planet|^laurels$|winged-emblem",
    "muscle-up|(thor|claw)-hammer|tusks-flag|knapsack|sands-of-time|spiral-bloom|firework-rocket",
    "shaking-hands|horseshoe|shattered-heart|love-letter",
  ].join("|"),
);
const SUGGESTIONS = 8;
const STAND_IN = "uncertainty";

const loaded = new Map<string, IconSet>();

/** "phoenix" is a silhouette of this game's, "anvil" one from game-icons; "emoji:tiger" is a coloured Fluent emoji. */
export function iconShape(name: string): IconShape {
  const own = silhouettes[name];
  if (own) return { body: own(), size: SIDE, colored: false };
  const colored = name.startsWith(EMOJI_PREFIX);
  const set = iconSet(colored);
  const key = name.replace(EMOJI_PREFIX, "");
  const found = set.icons[set.aliases?.[key]?.parent ?? key];
  if (FOREIGN.test(name))
    pictureFaults.report(`"${name}" has no place in a Chinese heaven. See art/silhouettes/ and art/emblems.ts.`);
  if (!found) {
    pictureFaults.report(`No icon is called "${name}". Similar: ${similarIcons(key).join(", ")}`);
    return iconShape(STAND_IN);
  }
  return { body: found.body, size: found.width ?? set.width, colored };
}

/** The names of all icons that contain a word, without the skin-tone variants of emoji. */
export function searchIcons(word = ""): string[] {
  const emoji = Object.keys(iconSet(true).icons).filter((name) => !/-(light|medium|dark)$/.test(name));
  const names = [
    ...new Set([...Object.keys(silhouettes), ...Object.keys(iconSet(false).icons)]),
    ...emoji.map((name) => EMOJI_PREFIX + name),
  ];
  return names.filter((name) => name.includes(word));
}

/** Ranks by the share of three-letter runs that two names have in common, which forgives typos and word order. */
function similarIcons(name: string): string[] {
  const wanted = trigrams(name);
  const ranked = searchIcons().map((candidate) => {
    const own = trigrams(candidate.replace(EMOJI_PREFIX, ""));
    return { candidate, score: own.filter((run) => wanted.includes(run)).length / (own.length + wanted.length) };
  });
  ranked.sort((a, b) => b.score - a.score);
  return ranked.slice(0, SUGGESTIONS).map(({ candidate }) => candidate);
}

function trigrams(name: string): string[] {
  return [...name].map((_, index) => `-${name}-`.slice(index, index + 3));
}

function iconSet(colored: boolean): IconSet {
  const file = `@iconify-json/${colored ? "fluent-emoji-flat" : "game-icons"}/icons.json`;
  const set: IconSet =
    loaded.get(file) ?? JSON.parse(readFileSync(createRequire(import.meta.url).resolve(file), "utf8"));
  loaded.set(file, set);
  return set;
}
