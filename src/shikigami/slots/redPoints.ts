/*
 * Decides which red dots the slots show, from the verdicts of App.shikigami and the goods held.
 * The checks build on one another: checkSKMTopItemRed1 joins those of one slot, and slotsDot asks
 * it about the open slots before it turns to the formations and the bonds. SLOT_EVENTS is handed
 * over together with these checks, and the views of the slots use the same list for their own
 * refreshing.
 */
import { gradeCurves } from "@/advance/shared/rules/curves";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { openSlots } from "../frame/openSlots";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";
import { cardRow } from "../model/rules";

export const SLOT_EVENTS: readonly EventName[] = [
  "SHIKIGAMI_USE_UPDATE",
  "SHIKIGAMI_STAR_UPDATE",
  "SHIKIGAMI_STEP_UPDATE",
  "SHIKIGAMI_GROUP",
  "UPDATE_SHIKIG_TALENT",
  "ZHENFA_INFO",
  "TURN_SUIT",
  "GOODS_UPDATE",
];

const held = (tid: number): number => App.goods.getCountByTId(tid);

const checkSKgmActiveRed = (slot: number): boolean => App.shikigami.activateVerdict(slot).ok;

/** Whether both costs of the next step are held, whatever the slot's level. */
const checkSKMStepBtnRed = (slot: number): boolean =>
  App.shikigami.stepCost(slot)?.every(({ tid, count }) => held(tid) >= count) ?? false;

const shikigemiStepRed = (slot: number): boolean => App.shikigami.stepVerdict(slot, held).ok;

/**
 * Goes through all slot rows, not just the open ones, and passes over a slot at its maxgrade even
 * if its step verdict is ok.
 */
const checkCanSKMStepBtnRed = (): boolean =>
  rowsOf(SkgmType.Slot).some(
    ({ sonType, maxgrade }) => App.shikigami.getGradeByType(sonType) < maxgrade && shikigemiStepRed(sonType),
  );

/** Long levels have their dot only while a whole one is held. */
function checkSKMUpgBtnRed(slot: number): boolean {
  const row = rowOf(SkgmType.Slot, slot);
  // A slot without a step row has no dot either, even where its level verdict is ok.
  if (!row || !rowOf(SkgmType.Step, slot) || !App.shikigami.levelVerdict(slot, held).ok) return false;
  const level = App.shikigami.getGradeByType(slot);
  // The verdict alone is not enough: the stock of the cost item must also reach what dottedStock
  // gives for the present level.
  return held(costOf(row).tid) >= gradeCurves.dottedStock(row, level);
}

/** Whether a rarer card than the one in use waits. */
function checkSkgmFightRPByStype(slot: number): boolean {
  const { shikigami } = App;
  const used = cardRow(shikigami.getUseSubType(slot));
  const rarest = shikigami.getStarTemp(slot);
  // A card of equal quality gives no dot, and neither does a slot where one of the two cards is
  // undefined.
  return (
    used !== undefined && rarest !== undefined && shikigami.getLegendSkgmQua(rarest) > shikigami.getLegendSkgmQua(used)
  );
}

function checkSKMTopItemRed1(slot: number): boolean {
  // At level 0 activation alone counts. The checks below are for an active slot, and the first
  // that holds settles the answer.
  if (App.shikigami.getGradeByType(slot) === 0) return checkSKgmActiveRed(slot);
  return (
    shikigemiStepRed(slot) ||
    checkSKMUpgBtnRed(slot) ||
    checkSkgmFightRPByStype(slot) ||
    App.shikigami.getShikigamiTalent(slot).some(({ sonType }) => RedPointUtils.checkSKMSkillItemRed(sonType))
  );
}

/** The dot of the page, which is also the way to the formations and the bonds. */
export const slotsDot = dotWhile(
  () => isopen(ShikigamiSwitch.Main, false),
  dotOfChecks(
    [
      () => openSlots().some(({ sonType }) => checkSKMTopItemRed1(sonType)),
      () => RedPointUtils.checkSkgmZfFightRp(),
      () => RedPointUtils.checkSkgmZfUpgradeRp(),
      () => RedPointUtils.checkShikigamiGroupRed(),
    ],
    SLOT_EVENTS,
  ),
);

export const slotChecks = {
  checkSKgmActiveRed,
  checkSKMStepBtnRed,
  shikigemiStepRed,
  checkCanSKMStepBtnRed,
  checkSKMUpgBtnRed,
  checkSkgmFightRPByStype,
  checkKightAllFightRp: checkSkgmFightRPByStype,
  checkSKMTopItemRed1,
  checkSKMPageRed1: slotsDot.check,
};
