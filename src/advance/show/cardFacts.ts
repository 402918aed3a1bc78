/** What the presentations of a card say about it, whichever system it is of. */

import { ownerOf } from "@/advance/shared/growthOwners";
import { presentAttrs } from "@/advance/shared/nextGain";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { starSignFactor } from "@/advance/shared/starSignFactor";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { FairyTrack } from "@/fairy/finding/protocol";

/** The card that some goods activate, if any. */
export function cardOf(tid: number): UpgradeTemp | undefined {
  const { masttype = 0, sontype = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
  return ownerOf(masttype).star ? rowOf(masttype, sontype) : undefined;
}

export function worthOf(card: UpgradeTemp, star = 1): { power: number; godForce: number } {
  const attrs = presentAttrs(card, star);
  const factor = starSignFactor(card);
  return { power: Math.round(powerOf(attrs) * factor), godForce: (attrs?.god_force ?? 0) * factor };
}

/** The fetters that a card is part of, each with all its cards. */
export function fettersOf(card: UpgradeTemp): { fetter: UpgradeTemp; members: UpgradeTemp[] }[] {
  const { fetters: model } = ownerOf(card.masType);
  return (model?.rules.knownFetters() ?? []).flatMap((fetter) => {
    const ids = model?.rules.fetterProgress(fetter.sonType)?.members.flatMap((member) => member.card ?? []) ?? [];
    const members = ids.flatMap(({ masType, sonType }) => rowOf(masType, sonType) ?? []);
    return members.includes(card) ? { fetter, members } : [];
  });
}

/** What kind of thing a card is. A code that is not a card system's has its own text, or goes without. */
export function systemNameOf({ masType, p7 }: UpgradeTemp, showType = masType): string {
  const key = ownerOf(masType).cards?.system.texts.name;
  if (key) return Language.getString(key);
  // A shikigami whose row has a `p7` is presented as a fairy.
  const shown = showType === SHIKIGAMI_CARDS && p7 ? FairyTrack.Fairies : showType;
  return Language.find(`show_type_${shown}`) ?? "";
}

/** The seal of a companion's element; nothing for any other card. */
export function elementSealOf(card: UpgradeTemp | undefined): string {
  return card?.masType === SHIKIGAMI_CARDS ? `game_json.skg_${card.p1}_png` : "";
}
