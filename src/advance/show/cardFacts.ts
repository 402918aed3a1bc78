/** What the presentations of a card say about it, whichever system it is of. */
import { starSignFactor } from "@/advance/shared/CardManager";
import { ownerOf } from "@/advance/shared/growthOwners";
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { getRate } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";

const PERCENT = 100;

export function worthOf(card: UpgradeTemp, star = 1): { power: number; godForce: number } {
  const attrs = starAttrs(card, star);
  const factor = starSignFactor(card);
  return { power: Math.round(powerOf(attrs) * factor), godForce: (attrs?.god_force ?? 0) * factor };
}

/** What an owned card gains next, in per cent of its first star: by a star, or at the top by its first awakening. */
export function nextGain(card: UpgradeTemp): { by: "star" | "awake"; percent: number } | undefined {
  const { tool } = App;
  const { masType, sonType, maxgrade, star: awakeSon } = card;
  const star = tool.getUpStarGrade(masType, sonType);
  if (star === 0) return undefined;
  if (star < maxgrade) {
    return { by: "star", percent: Math.round(PERCENT * (getRate(masType, star + 1) - getRate(masType, star))) };
  }
  if (!awakeSon || tool.getAwakeStar(masType, awakeSon) > 0) return undefined;
  const awake = rowOf(tool.getAwakeTypeByUpstarType(masType), awakeSon);
  const gained = (awake && starAttrs(awake, 1)?.attrcap) ?? 0;
  const base = starAttrs(card, 1)?.attrcap;
  return gained && base ? { by: "awake", percent: Math.floor((gained / base) * PERCENT) } : undefined;
}

/** The fetters that a card is part of, each with all its cards. */
export function fettersOf(card: UpgradeTemp): { fetter: UpgradeTemp; members: UpgradeTemp[] }[] {
  const { fetters: model } = ownerOf(card.masType);
  return rowsOf(model?.system.types.fetter).flatMap((fetter) => {
    const ids = model?.rules.fetterProgress(fetter.sonType)?.members.flatMap((member) => member.card ?? []) ?? [];
    const members = ids.flatMap(({ masType, sonType }) => rowOf(masType, sonType) ?? []);
    return members.includes(card) ? { fetter, members } : [];
  });
}

export function systemNameOf({ masType }: UpgradeTemp): string {
  const key = ownerOf(masType).cards?.system.texts.name;
  return key ? Language.getString(key) : "";
}
