import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { withoutBestSpares } from "@/core/goods/bestSpares";
import { isopen } from "@/core/switches/switchTests";
import { MATERIAL_EVENTS } from "@/items/compose/materialEvents";
import { checkModelTargetRed } from "@/shop/target/targetPacks";
import { LINE_SWITCHES, Line, packLineOf } from "./luohou/lines";
import { SuitSwitch, SuitTab } from "./protocol";
import type { StepFamily } from "./steps/families";
import type { StepSuit } from "./steps/StepSuit";

/** After these, a step family may look different. */
export const STEP_EVENTS = [
  GEvent.GOODS_UPDATE,
  GEvent.COLOR_EQUIP_BAG_UPDATE,
  GEvent.QISHA_BAG_UPDATE,
  GEvent.POJUN_BAG_UPDATE,
  GEvent.GOD_UP_STEP,
  GEvent.GOD_QUEN_CHING,
  GEvent.GOD_SUIT_CAST,
  GEvent.QISHA_INFO_UPDATE,
  GEvent.POJUN_INFO_UPDATE,
  GEvent.SUIT_CAMP_UPDATE,
  GEvent.GOODPACKAGE_UPDATE,
  GEvent.POINT_CHANGE,
];

/** The same for a line of the new god suit, whose recipes also cost money. */
export const LINE_EVENTS = [...MATERIAL_EVENTS, GEvent.NEW_GODSUIT_INFO, GEvent.GOODPACKAGE_UPDATE];

/** The packs of a family are had on its step tab. */
export function hasWorkOn(suit: StepSuit, tab: SuitTab): boolean {
  const { packLine } = suit.family;
  return suit.canRaiseAnyOn(tab) || (tab === SuitTab.Step && packLine !== undefined && checkModelTargetRed(packLine));
}

const hasWork = (suit: StepSuit): boolean =>
  isopen(suit.family.switchId, false) && Object.values(SuitTab).some((tab) => hasWorkOn(suit, tab));

/** The dots of a family's single parts: by son type for stepping up, by cast sub type for casting. */
const stepCheck =
  (key: StepFamily["key"]) =>
  (part: number, betterCounts = false) =>
    App.equip[key].canStep(part, betterCounts);
const castCheck =
  (key: StepFamily["key"]) =>
  (sub: number, activation = false) =>
    App.equip[key].cast.canRaise(sub, activation);

/** Whether the bag holds pieces of the family that no part will need. */
function checkResolveColorEqui(bag?: number): boolean {
  const { parts } = App.equip.suitIn(bag).family;
  const held = App.goods.getGoodsListByBagType(BagType.Equipment).filter(({ sonType }) => parts.includes(sonType));
  return withoutBestSpares(held, (part) => App.goods.getWornPiece(part)).some(({ resolve }) => resolve);
}

function checkNGSuitBagRp(line: Line): boolean {
  const suit = App.equip.line(line);
  return !suit.isSkillMax && suit.getNGsuitChangeListBySub().length > 0;
}

/** At the top, what can still be composed is no better than what is worn. */
function checkNGSuitCompoundRedPoint(line: Line): boolean {
  return !App.equip.line(line).isSkillMax && App.compose.canComposeAny(App.equip.recipesOf(line));
}

/** Nothing more falls. As long as pieces can be composed, that makes room; once all is raised, none are needed. */
const checkNGSuitBagFull = (line: Line): boolean => {
  const { spareBag, areUpgradesMax } = App.equip.line(line);
  return App.player.isBagFull(spareBag) && !areUpgradesMax && !checkNGSuitCompoundRedPoint(line);
};

const checkNGodSuitSkillUpgradeRp = (line: Line): boolean => App.equip.line(line).canRaiseSkill;
const checkNGSuitUpGradeOneKeyRP = (line: Line): boolean => App.equip.line(line).nextToUpgrade() !== undefined;
const checkNGSuitFetterUpGradeRP = (line: Line): boolean => App.equip.line(line).canRaiseFetter;

export const hasStepWork = (line: Line): boolean =>
  checkNGSuitBagRp(line) ||
  checkNGSuitCompoundRedPoint(line) ||
  checkNGSuitBagFull(line) ||
  checkNGodSuitSkillUpgradeRp(line) ||
  checkModelTargetRed(packLineOf(line));

export const hasUpgradeWork = (line: Line): boolean =>
  checkNGSuitUpGradeOneKeyRP(line) || checkNGSuitFetterUpGradeRP(line);

const checkNGodSuitRP = (line: Line): boolean =>
  isopen(LINE_SWITCHES[line], false) && (hasStepWork(line) || hasUpgradeWork(line));

/** The harmony line has a door, and so a dot, of its own. */
const checkGodSuit = (): boolean =>
  isopen(SuitSwitch.Luohou, false) &&
  (App.equip.stepSuits.some(hasWork) || [Line.Luohou, Line.Jidu].some(checkNGodSuitRP));

export const suitChecks = {
  checkGodSuit,
  checkGodSuitRp: (): boolean => hasWork(App.equip.god),
  checkQishaSuitRp: (): boolean => hasWork(App.equip.qisha),
  checkPojunSuitRp: (): boolean => hasWork(App.equip.pojun),
  checkComposeiteByType: stepCheck("god"),
  checkQishaComposeiteByType: stepCheck("qisha"),
  checkPojunComposeiteByType: stepCheck("pojun"),
  checkGodCastPartRed: castCheck("god"),
  checkQishaGodCastPartRed: castCheck("qisha"),
  checkPojunGodCastPartRed: castCheck("pojun"),
  checkResolveColorEqui,
  checkNGodSuitRP,
  checkNGSuitBagRp,
  checkNGSuitCompoundRedPoint,
  checkNGSuitBagFull,
  checkNGodSuitSkillUpgradeRp,
  checkNGSuitUpGradeOneKeyRP,
  checkNGSuitFetterUpGradeRP,
};
