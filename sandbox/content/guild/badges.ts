import { IconManager } from "@/core/resources/IconManager";
import { BADGE_TYPE } from "@/guild/badge/badgeType";
import { RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { badge } from "../art/recipes/badge";
import { defineContent } from "../build/defineContent";

const FIRST_BOUGHT = 101;

/** The badges of a list become finer one by one. */
const FIRST_QUALITY = 3;

const OF_LEVEL: readonly [name: string, subject: string, tone: Tone, level: number][] = [
  ["青山", "mountains", "jade", 1],
  ["碧竹", "bamboo", "green", 3],
  ["沧浪", "wave-crest", "blue", 5],
  ["紫霄", "star-swirl", "violet", 8],
  ["金狮", "lion", "gold", 12],
];
const BOUGHT: readonly [name: string, subject: string, tone: Tone, price: number][] = [
  ["红莲", "lotus", "red", 300],
  ["双剑", "crossed-swords", "silver", 300],
  ["飞鹤", "crane", "cyan", 500],
  ["游龙", "dragon-spiral", "orange", 800],
  ["赤虎", "tiger-head", "pink", 800],
];

const book = new RowBook();
const add = (
  sonType: number,
  [name, subject, tone]: readonly [string, string, Tone, number],
  shape: "mirror" | "seal",
) => {
  book.files[IconManager.getFamilyBadgeIcon(sonType)] = badge(subject, tone, { shape, size: 110 });
  return { masType: BADGE_TYPE, sonType, name, icon: sonType, maxgrade: 1, sort: sonType };
};
for (const [index, recipe] of OF_LEVEL.entries()) {
  book.addRow({ ...add(index + 1, recipe, "mirror"), qua: FIRST_QUALITY + index, p1: recipe[3] });
}
for (const [index, recipe] of BOUGHT.entries()) {
  book.addRow({ ...add(FIRST_BOUGHT + index, recipe, "seal"), qua: FIRST_QUALITY + index, cost: String(recipe[3]) });
}

export default defineContent(book.content, {
  texts: {
    family143: "仙盟达到{}级后获得",
    family159: "等级徽章",
    family160: "个性徽章",
    family162: "徽章",
    family_badge_worn: "使用中",
  },
});
