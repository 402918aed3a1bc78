import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { AnecdotePicture, PLAIN_TALENT } from "./anecdoteArt";
import { AnecdoteMaster } from "./protocol";
import type { SuitState } from "./SuitState";

/** A talent with the card that it belongs to. */
export interface CardTalent {
  temp: UpgradeTemp;
  /** The master type of the card. */
  cardMasType: number;
  sontype: number;
  /** Whether it is grey until the card has the stars for it. */
  isShow: boolean;
}

export const talentIcon = ({ skillid = 0 }: UpgradeTemp): string =>
  IconManager.getShanhaiIcon(TemplateManager.getSkillTempById(skillid)?.icon || PLAIN_TALENT, AnecdotePicture.Skill);

/** The collection that a card belongs to. */
export const collectionOf = (cardMasType: number): SuitState =>
  cardMasType === AnecdoteMaster.RelicCard ? App.timeHoly : App.anecdote;

/** The star that a talent still waits for, if any. */
export const missingStarOf = ({ temp, cardMasType, sontype }: CardTalent): number | undefined =>
  collectionOf(cardMasType).missingStar(sontype, temp);

export const cardOfTalent = ({ cardMasType, sontype }: CardTalent): UpgradeTemp | undefined =>
  rowOf(cardMasType, sontype);
