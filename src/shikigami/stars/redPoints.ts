import { countHeld } from "@/advance/shared/cardTabs";
import { cardChecks } from "@/advance/shared/redPoints";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { openSlots } from "../frame/openSlots";
import { CompanionGroups } from "../groups/CompanionGroups";
import { hasGift } from "../growth/gifts";
import { GiftKind, ShikigamiSwitch, SkgmType } from "../model/protocol";
import { cardRow, isLegend, talentsOf } from "../model/rules";
import { talentChecks } from "../talents/redPoints";
import { listedCards } from "./listedCards";

export const STAR_EVENTS: readonly EventName[] = [
  "SHIKIGAMI_STAR_UPDATE",
  "SHIKIGAMI_USE_UPDATE",
  "UPDATE_SHIKIG_TALENT",
  "HONG_MENG_BODY",
  "TASK_LIFE_UPDATE",
  "GOODS_UPDATE",
];

const checkSKMStarBtnRed = (card: number): boolean => cardChecks.checkUpStarTempRP(cardRow(card));
const checkSKMAwakeBtnRed = (card: number): boolean => cardChecks.checkAwakeBtnRed(SkgmType.Card, card);

/** A legend card that can rise to its next life, or has a task to claim for it. */
function checkLegendSkgmUpstepRP(card: number): boolean {
  const row = cardRow(card);
  if (!row || !isLegend(row)) return false;
  const { shikigami, task } = App;
  return (
    shikigami.isCanUpstep(card) || shikigami.lifeTasksOf(card).some((tid) => task.checkTaskRp(tid, TaskType.Shikigami))
  );
}

const checkGodHmEnterRed = whileOpen(
  ShikigamiSwitch.Hongmeng,
  (card: number) => App.shikigami.hongmengVerdict(card, countHeld).ok,
);

const checkGodStoryEnterRed = (card: number): boolean =>
  !CompanionGroups.instance.godwareRow(card) && hasGift(App.shikigami, GiftKind.Story, card);

/** Whether the activation of a card has a gift to take. */
function checkGetAward(card: number): boolean {
  const row = cardRow(card);
  return row !== undefined && cardChecks.checkActiveGiftRP(row);
}

/** What the card album offers too: a card's gifts, its next star and its awakening. */
function checkAlbumCard(card: number): boolean {
  if (checkGetAward(card)) return true;
  if (CompanionGroups.instance.godwareRow(card)) return false;
  return [checkSKMStarBtnRed, checkSKMAwakeBtnRed, checkGodStoryEnterRed].some((check) => check(card));
}

/** Whether a talent of a card waits, be the card in use or not. */
const checkTalents = (card: number): boolean => {
  const row = cardRow(card);
  return row !== undefined && talentsOf(row).some(({ sonType }) => talentChecks.checkSKMSkillItemRed(sonType));
};

/** Anything that the page of the stars has for a card. */
function checkSKMCardRed1(card: number): boolean {
  if (checkAlbumCard(card)) return true;
  if (CompanionGroups.instance.godwareRow(card)) return false;
  return [checkLegendSkgmUpstepRP, checkGodHmEnterRed, checkTalents].some((check) => check(card));
}

const checkSKMTopItemRed2 = (slot: number): boolean =>
  listedCards(slot).some(({ sonType }) => checkSKMCardRed1(sonType));

const checkSKMPageRed2 = whileOpen(ShikigamiSwitch.Stars, () =>
  openSlots().some(({ sonType }) => checkSKMTopItemRed2(sonType)),
);

/** Only the stars, of the slots that fight. */
const checkSKGMOnlyUpStarRP = (): boolean =>
  openSlots()
    .filter(({ sonType }) => App.shikigami.getGradeByType(sonType) > 0)
    .some(({ sonType }) => App.shikigami.getStarTempArr(sonType).some((card) => checkSKMStarBtnRed(card.sonType)));

export const starChecks = {
  checkSKMStarBtnRed,
  checkSKMAwakeBtnRed,
  checkLegendSkgmUpstepRP,
  checkGodHmEnterRed,
  checkGodStoryEnterRed,
  checkAlbumCard,
  checkSKMCardRed1,
  checkSKMTopItemRed2,
  checkSKMPageRed2,
  checkSKGMOnlyUpStarRP,
};
