/** What the presentations of a card say about it, whichever system it is of. */
import { starSignFactor } from "@/advance/shared/CardManager";
import { ownerOf } from "@/advance/shared/growthOwners";
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { getLegendQuaRate } from "@/advance/shared/rules/curves";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";

/** The `preMasType` of the shikigami that have become legends. */
const LEGEND_SHIKIGAMI = 193;

export function worthOf(card: UpgradeTemp, star = 1): { power: number; godForce: number } {
  const attrs = ownerOf(card.masType).shownAttrs?.(card) ?? starAttrs(card, star);
  const factor = card.preMasType === LEGEND_SHIKIGAMI ? getLegendQuaRate(card.qua ?? 0) : starSignFactor(card);
  return { power: Math.round(powerOf(attrs) * factor), godForce: (attrs?.god_force ?? 0) * factor };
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
