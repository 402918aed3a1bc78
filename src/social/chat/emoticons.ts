import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { IconManager } from "@/core/resources/IconManager";
import { celebrateIfNew } from "@/items/tips/celebrateIfNew";
import { PortraitRequest } from "@/role/personalize/protocol";
import { nextGradeCost } from "@/role/personalize/rules";
import type { ChatVO } from "./ChatVO";
import { EMOTICONS, nobleGradeOf, readEmoticon } from "./emoticonCodes";

/** The first category that the panel offers. */
const FIRST_CATEGORY = 2;

/** The emoticon that a line is, if it is one. */
export function emoticonOf(text: string): UpgradeTemp | undefined {
  const sonType = readEmoticon(text);
  return sonType ? UpgradeTempCate.getTempByParams(EMOTICONS, sonType, 1) : undefined;
}

/** The emoticon's picture; empty for a line of words, and for one that shows something. */
export function getEmoticonPathStr({ text, item }: Pick<ChatVO, "text" | "item">): string {
  const emoticon = item ? undefined : emoticonOf(text);
  return emoticon ? IconManager.getEmotionIcon(emoticon.sonType) : "";
}

/** Those without a cost are everybody's, or every noble's. */
export const canSendEmoticon = (row: UpgradeTemp): boolean =>
  App.vip.svipGrade >= nobleGradeOf(row) && (!row.cost || App.chat.getEmoctionGrade(row.sonType) > 0);

/** Whether the player holds what it takes to own it. */
export function canUnlock(row: UpgradeTemp): boolean {
  const cost = nextGradeCost(row, App.chat.getEmoctionGrade(row.sonType));
  return !canSendEmoticon(row) && cost !== undefined && App.goods.checkCostEnough(cost.tid, cost.count);
}

export function unlock(row: UpgradeTemp): void {
  celebrateIfNew(row);
  App.socket.sendArgs(PortraitRequest.raise, EMOTICONS, row.sonType, 1);
}

/** Whether an emoticon of the category waits to be unlocked. */
export const checkEmotionTogRP = (category: number): boolean =>
  allEmoticons().some((row) => categoryOf(row) === category && canUnlock(row));

/** The way to the emoticons is lit while any of them waits. */
export const emoticonDot: RedDot = {
  check: () => allEmoticons().some(canUnlock),
  events: [GEvent.EMOTICON_ESP, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE],
};

/** First those that are everybody's, then those that can be unlocked now, then the owned ones. */
export const emotionSort = (a: UpgradeTemp, b: UpgradeTemp): number =>
  rank(b) - rank(a) || (a.sort ?? 0) - (b.sort ?? 0);

function rank(row: UpgradeTemp): number {
  if (!row.cost) return 10_000;
  if (canSendEmoticon(row)) return 100;
  return canUnlock(row) ? 1000 : 0;
}

export const categoryOf = ({ p4 }: UpgradeTemp): number => Number(p4 ?? 0);

/** The first rows of all emoticons that can be chosen. */
export function allEmoticons(): UpgradeTemp[] {
  const rows = Object.values(UpgradeTempCate.getSubTempByMasType(EMOTICONS) ?? {}).flatMap(({ 1: row }) => row ?? []);
  return rows.filter((row) => categoryOf(row) >= FIRST_CATEGORY);
}
