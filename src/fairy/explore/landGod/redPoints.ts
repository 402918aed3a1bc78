/*
 * Decides when the land god calls for attention. The worshipper gathers the player's state for the
 * rules, the small checks combine it with the furnace and the wish, and landGodChecks hands them
 * to the red points. Nothing is cached here, so a dot is right as soon as it is asked again.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { landGodFurnace } from "./LandGodFurnace";
import { FIRST_LAND_GOD, LAND_GOD_SWITCH } from "./protocol";
import { canActivate, landGodType, landGodTypes, type Worshipper, wishTerms } from "./rules";

/**
 * Whatever the checks below read must have its event in this list. If one is left out, a dot keeps
 * its old state until another event happens to come.
 */
export const LAND_GOD_EVENTS: readonly EventName[] = [
  "GOODS_UPDATE",
  "REFINING_BAG_UPDATE",
  "LANDGOD_LIANYAO",
  "LANDGOD_INFO",
  "CHAPTER_CHANGE",
  "EXPLORE_GRADE_INFO",
  "TRIGGER_EVENT_UPDATE",
];

/**
 * Chapter and grade are fixed when this is called, while stars and goods are looked up live. Make
 * a new one for each test instead of keeping it.
 */
export const worshipper = (): Worshipper => ({
  chapter: App.playerVo.chapter,
  exploreGrade: App.explore.getExploreGrade(),
  starOf: (sonType) => App.explore.getLandgodStarBystype(sonType),
  countOf: (tid) => App.goods.getCountByTId(tid),
});

const canComeNow = (type: UpgradeTemp | undefined): boolean => type !== undefined && canActivate(type, worshipper());
const hasCome = (): boolean => App.explore.getLandgodStarBystype(FIRST_LAND_GOD) > 0;

/**
 * With a need of 10, a pro of 9 is too little and 10 is enough. A missing pro counts as 0, and
 * without configured terms the need is infinite, so no wish is possible.
 */
export const canWish = (): boolean => (landGodFurnace.info.pro ?? 0) >= wishTerms().need;
/** Whether a wish has been made and its gift not chosen. */
export const isWishOpen = (): boolean => App.triggevt.getInfoById(wishTerms().event)?.state === EVENT_OPEN;

const checkLandgodOpenRP = whileOpen(LAND_GOD_SWITCH, () => canComeNow(landGodType(FIRST_LAND_GOD)));
/**
 * Free places don't count until the god himself has a star.
 */
const checkLandGodCanAddItem = (): boolean => hasCome() && landGodFurnace.freeIndexes.length > 0;
const checkLandgodCanGetReward = (): boolean => landGodFurnace.hasFinished();
const checkLandgodActStypeRP = (sonType: number): boolean => canComeNow(landGodType(sonType));
const checkLandgodActRP = (): boolean => landGodTypes().some(({ sonType }) => checkLandgodActStypeRP(sonType));

/** The furnace and its wish. */
export const offeringsDot = dotWhile(
  () => isopen(LAND_GOD_SWITCH, false),
  dotOfChecks(
    [
      checkLandgodCanGetReward,
      () => landGodFurnace.hasMaterials() && checkLandGodCanAddItem(),
      () => hasCome() && (canWish() || isWishOpen()),
    ],
    LAND_GOD_EVENTS,
  ),
);

export const landGodChecks = {
  checkLandgodOpenRP,
  checkLandGodCanAddItem,
  checkLandgodCanGetReward,
  checkLandgodActStypeRP,
  checkLandgodActRP,
  checkLandgodRedPoint: offeringsDot.check,
};
