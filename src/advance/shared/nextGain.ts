import { App } from "@/core/App";
import type { AttributeTemplate } from "@/core/attributes/AttributeTemplate";
import { type MaybeAttrs, scaleAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { readAvatarCard } from "@/core/goods/avatarCodes";
import { inPercent, PERCENT } from "@/core/utils/shares";
import { ownerOf } from "./growthOwners";
import { capOf, levelAttrs, powerOf, starAttrs, systemAttrs } from "./rules/cardAttrs";
import { getRate } from "./rules/curves";
import { godwareOf } from "./rules/godwareOf";
import { costOf, rowOf } from "./rules/upgradeRows";

/** The avatar codes of the cards that do not grow by a star rate. */
const UNRATED_CODES = [210010, 210017, 210019, 210020, 210022, 210023];

/** What a card gains next. Its per cent are those of its first star, whose power the tips of cards show. */
interface NextGain {
  by: "star" | "awake";
  power: number;
  percent: number;
}

/** What an owned card gains by its next star, or at the top by its first awakening. */
export function nextGain(card: UpgradeTemp): NextGain | undefined {
  const { tool } = App;
  const { masType, sonType, maxgrade, star: awakeSon } = card;
  const star = tool.getUpStarGrade(masType, sonType);
  const avatar = readAvatarCard(TemplateManager.getGoodsTempsById(costOf(card).tid));
  if (star === 0 || UNRATED_CODES.includes(avatar?.code ?? 0) || godwareOf(card)) return undefined;
  if (star < maxgrade) {
    const power = nextStarPower(card, star);
    const percent = Math.round(PERCENT * (rateAt(card, star + 1) - rateAt(card, star)));
    return percent > 0 ? { by: "star", power, percent } : undefined;
  }
  if (!awakeSon || tool.getAwakeStar(masType, awakeSon) > 0) return undefined;
  const awake = rowOf(tool.getAwakeTypeByUpstarType(masType), awakeSon);
  const gained = (awake && starAttrs(awake, 1)?.attrcap) ?? 0;
  const base = starAttrs(card, 1)?.attrcap;
  if (!gained || !base) return undefined;
  return { by: "awake", power: powerOf(levelAttrs(awake, 1)), percent: Math.floor(inPercent(gained, base)) };
}

/** All that the next star adds, as a special effect or a skill may have waited for it. */
function nextStarPower(card: UpgradeTemp, star: number): number {
  const { cards } = ownerOf(card.masType);
  if (!cards) return powerOf(presentAttrs(card, star + 1)) - powerOf(presentAttrs(card, star));
  const then = cards.withStar(card.sonType, star + 1);
  return Math.round(capOf(...systemAttrs(then)) - capOf(...systemAttrs(cards)));
}

/** What a card gives by its stars; a legend gives more with each life. */
export function presentAttrs(card: UpgradeTemp, star: number): MaybeAttrs {
  const owner = ownerOf(card.masType);
  return owner.shownAttrs?.(card, star) ?? (owner.starAttrs ?? starAttrs)(card, star);
}

/** By how much a star multiplies what the card's first one gives. */
function rateAt(card: UpgradeTemp, star: number): number {
  const { shownAttrs } = ownerOf(card.masType);
  const first = powerOf(shownAttrs?.(card, 1));
  return first ? powerOf(shownAttrs?.(card, star)) / first : getRate(card.masType, star);
}

/** What the stars after `before` have added to a card, up to `after`. */
export const starGain = (card: UpgradeTemp, before: number, after: number): AttributeTemplate =>
  sumAttrs([presentAttrs(card, after), scaleAttrs(presentAttrs(card, before) ?? {}, -1)]);

/** By how many per cent the next star raises the rate of the card that a goods stands for; 0 where none does. */
export function getNextCapAddRateById(tid: number): number {
  const { masttype, sontype = 0, p7 } = TemplateManager.getGoodsTempsById(tid) ?? {};
  const card = p7 ? rowOf(masttype, sontype) : undefined;
  const gain = card && nextGain(card);
  return gain?.by === "star" ? gain.percent : 0;
}
