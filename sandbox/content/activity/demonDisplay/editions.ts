/*
 * Lists the editions in order, as the shared source for the camps, portraits, scenery, tales and
 * schedule. An edition's number is its place in the list, so inserting or moving one renumbers all
 * of these.
 */
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import type { Mood } from "../../art/recipes/backdrop";
import { monkeyKing } from "../../world/creatures/monkeyKing";
import { owl } from "../../world/creatures/owl";
import { creatureStill } from "../../world/creatures/recipes";
import { crowned } from "../../world/creatures/regalia";
import { BOSSES } from "../../world/creatures/roster";

/**
 * Camps are numbered after the editions without one are dropped. An edition without a camp must
 * therefore stay behind those with one, or the later camps would no longer match their editions'
 * numbers.
 */
export interface DemonEdition {
  demon: string;
  /**
   * Goes to the portrait as subject and tone.
   */
  art: [subject: Subject, tone: Tone];
  /**
   * Sets the backdrop of the edition's scenery.
   */
  mood: Mood;
  /** The sixth edition has neither a camp nor tasks. */
  camp?: string;
  /**
   * Without it the edition gets no dd_tale_ text and its portrait doubles in size.
   */
  tale?: string;
}

/** From this chapter on demons are on display. */
export const OPENS_AT = 31;

/** What each edition is about. */
export const EDITIONS: readonly DemonEdition[] = [
  {
    demon: "九尾天狐",
    art: [creatureStill(BOSSES.trueFox.creature), "orange"],
    mood: "inferno",
    camp: "青丘狐冢",
    tale: "青丘有狐，九尾而能惑人心。<br>道友且随我，一窥其真容。",
  },
  {
    demon: "盘丝蛛后",
    art: [creatureStill(BOSSES.spider.creature), "violet"],
    mood: "mystic",
    camp: "盘丝秘洞",
    tale: "洞中千丝万缕，皆是她的耳目。<br>行差一步，便再难脱身。",
  },
  {
    demon: "啸月狼君",
    art: [creatureStill(BOSSES.wolf.creature), "blue"],
    mood: "frost",
    camp: "寒月狼原",
    tale: "月圆之夜，群狼长啸。<br>唯有胜过狼君，方能踏雪而归。",
  },
  {
    demon: "碧鳞蛇母",
    art: [creatureStill(BOSSES.viper.creature), "jade"],
    mood: "forest",
    camp: "万蛇幽谷",
    tale: "谷中草木皆动，尽是她的子孙。<br>驱蛇须先问母。",
  },
  {
    demon: "夜枭巫祖",
    art: [creatureStill(crowned(owl(0x8a6248, 0xf4e2c0, 0xffb02c), 0x3dd09a)), "bronze"],
    mood: "night",
    camp: "枭羽鬼林",
    tale: "它昼伏夜出，知尽世间秘密。<br>想听，便先接下它的考验。",
  },
  { demon: "齐天石猴", art: [creatureStill(monkeyKing), "gold"], mood: "dusk" },
];
