import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { XY } from "@/core/utils/GMath";
import { elementOf } from "../formulas/elements";
import { chapterBossAttr } from "../formulas/foeAttributes";

declare module "@/core/config/Tables" {
  interface Tables {
    bosstemp: BossTemp;
  }
}

/** The `restype` of a boss that the map shows as a skeleton. */
export const SKELETAL_MODEL = 1;

/** The `nodeType` of a boss that announces the name of the form into which it changes. */
export const NAMED_FORM_NODE = 601;

/** The models of a boss who comes as somebody else, before and after he shows himself, and the land that he then calls up. */
export const Disguise = { worn: "monster_rulai_a", shed: "monster_rulai_b", land: 25 } as const;

/** What is said as he does so. */
export const NOVICE_PLOT_STORY = "novice_plot";

/** A boss that the server runs. */
export interface BossTemp {
  /** The id of its map. Further bosses of one map add `NEXT_BOSS` each. */
  id: number;
  name: string;
  model: string;
  head: number;
  /** It is as strong as the boss of this chapter, with that life and attack times these factors. */
  chapter: number;
  lifeScale?: number;
  atkScale?: number;
  /** Its own attributes, in place of the chapter's. */
  attr?: AttrValues & { hp: number };
  skill: number;
  /** The element that it fears, as its bar names it. */
  foible?: number;
  /** Its god force, which its bar compares with the player's own. */
  godForce?: number;
  /** "head,name|head,name", where it takes turns with others; see `bossIdentity`. */
  guises?: string;
  /** A goods text. */
  reward?: string;
  /** The boss of a chapter comes in `Disguise`, and sheds it in the middle of the fight. */
  disguised?: boolean;
  /** Its quality, as lists of bosses colour it. */
  quality?: number;
  /** The rank that its bar shows in place of its head, as in `hp_title_1`. */
  forward?: number;
  /** 1 for the rare one of its map, which is there only at times. */
  sp?: number;
  restype?: number;
  /** The type of its unit, if that is not its map's. */
  nodeType?: number;
  /** The buffs that it carries. */
  buffs?: readonly number[];
  /** The effects of buffs that take no hold of it. */
  withstands?: readonly number[];
  /** How it appears, as "delay|effect". */
  show?: string;
  /** In the camps where a visit counts its kills: the skills that it casts. Levels by skill id. */
  skillmap?: Readonly<Record<number, number>>;
  /** Where it stands, if not at the map's place for its boss. */
  place?: XY;
}

const GOD_FORCE = { fromChapter: 50, perChapter: 4 };

/** The god force of a boss as strong as this chapter's; only the late ones have any. */
export const godForceAt = (chapter: number): number | undefined =>
  chapter >= GOD_FORCE.fromChapter ? Math.round(GOD_FORCE.perChapter * chapter) : undefined;

/** Keeps the bosses' unit ids clear of the players'. */
const NODE_IDS = 90_000_000;

/** Map ids are smaller. */
export const NEXT_BOSS = 100_000;

/** The unit id of a boss. */
export const bossNodeId = (bossId: number): number => NODE_IDS + bossId;

/** In per mille. The element that a boss fears hurts it by two fifths more. */
const FEAR = -300;

export function bossAttributes(temp: BossTemp): AttrValues & { hp: number } {
  const { chapter, lifeScale = 1, atkScale = 1 } = temp;
  if (temp.attr) return temp.attr;
  const attr = chapterBossAttr(chapter);
  const values = Object.entries(attr).filter(([, value]) => value !== 0);
  const scaled = { hp: Math.round(attr.hp * lifeScale), atk: Math.round(attr.atk * atkScale) };
  const feared = elementOf(temp.foible);
  return { ...Object.fromEntries(values), ...scaled, ...(feared && { [`${feared.stem}resist`]: FEAR }) };
}

/** The life among those attributes, which lists and maps ask for far more often than for the rest. */
export const bossLife = ({ attr, chapter, lifeScale = 1 }: BossTemp): number =>
  attr?.hp ?? Math.round(chapterBossAttr(chapter).hp * lifeScale);
