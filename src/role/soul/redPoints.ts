/*
 * Decides which red dots the soul screens show. Small checks ask the rules in `App.soul` about one
 * ring bag, force, body or suit; they are joined into one check per tab, and the tabs into the dot
 * of the whole feature. The checks change nothing and keep no results, so each call reads the
 * records and bags afresh. They are also exported by name for the shared red point registry, so
 * their names and arguments matter beyond the soul screens.
 */
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BagType } from "@/core/goods/BagType";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { bodyRecipes } from "./bodyRecipes";
import { PILL_KINDS, SOUL_SWITCH, SoulTab, SoulType, TAB_SWITCHES } from "./protocol";
import { skillsOf } from "./rules/ForceRules";
import { ringBagOf, soulIndexes, soulIndexOf } from "./rules/RingRules";
import { meetsUnlockRow } from "./rules/SoulOwner";
import { SOUL_EVENTS } from "./soulEvents";

// Rings, by soul index

const checkSoulBagActRP = (index: number) => App.soul.rings.unlock(index).ok;
const checkCurrSoulFuseRedPoint = (index: number) => App.soul.rings.fuse(index).ok;
/**
 * Takes a worn-ring bag, unlike its neighbours, which take a soul index. Callers that have an
 * index convert it with `ringBagOf` first.
 */
const checkSoulBSkillRp = (bag: number) => App.soul.rings.raiseBigSkill(soulIndexOf(bag)).ok;

function checkSoulRpByIndex(index: number): boolean {
  // A locked soul can only call for its unlocking; spare rings that would suit it light no dot
  // yet.
  if (!App.soul.rings.isOpen(index)) return checkSoulBagActRP(index);
  const hasBetterRing = App.soul.getSoulGoodsByIndex(index).length > 0;
  return hasBetterRing || checkCurrSoulFuseRedPoint(index) || checkSoulBSkillRp(ringBagOf(index));
}

const ringsGrow = (): boolean => soulIndexes().some(checkSoulRpByIndex);
/**
 * A full bag calls for attention but makes nobody stronger, so it is kept out of `ringsGrow`.
 */
const checkSoulRingBagFull = (): boolean => App.player.isBagFull(BagType.SoulRings);

// Force, by soul index

/** The force opens apart from the rings, so their years do not count. */
const checkhunliUpgradeRedPoint = (index: number) =>
  App.soul.force.isActivated(index + 1) && App.soul.force.reachesNextGrade(index + 1);
/**
 * The force rules count souls from 1 and these checks from 0, so index 0 asks about soul 1.
 */
const checkSoulPillRp = (index: number) => PILL_KINDS.some((kind) => App.soul.force.takePills(index + 1, kind).ok);

function checkSoulForceRPByIndex(index: number): boolean {
  const { force } = App.soul;
  // `learn`, `takePills` and `hasEarned` do not ask whether the force is open, so it has to be
  // settled before them.
  if (!force.isActivated(index + 1)) return false;
  const hasSkill = skillsOf(index + 1).some(({ sonType }) => force.learn(sonType).ok);
  const hasPack = App.soul.waitingPacks(index + 1).some((pack) => force.hasEarned(pack));
  return hasSkill || hasPack || checkhunliUpgradeRedPoint(index) || checkSoulPillRp(index);
}

// Bodies

const checkSoulBodyPartRp = (body: UpgradeTemp, part?: number) =>
  !App.soul.bodies.isAtTop(body) && App.soul.betterPieces(body, part).length > 0;
/**
 * Without a part, `getCurrSuitEquipByType` falls back to 0 and looks at every slot of the body.
 * Taking the body alone also keeps the index out of `part` when this is handed to an array method.
 */
const checkSoulBagRp = (body: UpgradeTemp) => checkSoulBodyPartRp(body);
const checkSoulUpgradeRp = (body: UpgradeTemp) => App.soul.bodies.raise(body).ok;

/** At the top star, what can still be composed is no better than what is worn. */
function chekcSoulBodyCompoundBySubTypeRedPoint(bodyType: number): boolean {
  const body = rowOf(SoulType.body, bodyType);
  if (!body || App.soul.bodies.isAtTop(body)) return false;
  // `checkSoulBodyBagFull` comes here without asking `isUnlocked`, so the unlock row is tested on
  // the spot. Unlike there, a star already earned does not stand in for it. The search through the
  // recipes comes last, after the simpler tests.
  return meetsUnlockRow(App.soul, bodyType) && App.compose.canComposeAny(bodyRecipes(bodyType));
}

function checkSoulBodySuitRp(body: UpgradeTemp): boolean {
  // Pieces may lie in the bag before their body opens, and they light nothing until then.
  if (!App.soul.bodies.isUnlocked(body)) return false;
  return checkSoulBagRp(body) || checkSoulUpgradeRp(body) || chekcSoulBodyCompoundBySubTypeRedPoint(body.sonType);
}

const bodyGrows = (): boolean => rowsOf(SoulType.body).some(checkSoulBodySuitRp);
/** As long as pieces can be composed, that makes room. */
const checkSoulBodyBagFull = (): boolean =>
  App.player.isBagFull(BagType.SoulBody) &&
  !rowsOf(SoulType.body).some(({ sonType }) => chekcSoulBodyCompoundBySubTypeRedPoint(sonType));
/** The page also leads to the rewards for the bodies' stars. */
const bodyCalls = (): boolean => bodyGrows() || checkSoulBodyBagFull() || RedPointUtils.checkUnrealMonsterRewardRed();

// Bones

const checkOneBoneRP = (suit: UpgradeTemp) => App.soul.bones.hasDot(suit);
const checkOneTogBoneRp = (kind?: number) => App.soul.bones.listedSuits(kind).some(checkOneBoneRP);

// Guide

/** Of one card kind, or of all. */
const checkSoulGuideStarPointByType = (kind?: number) => App.soul.guide.dots.cards(kind);
const checkSoulFuideFetterPoint = ({ sonType }: UpgradeTemp) => App.soul.guide.dots.fetter(sonType);
const checkAllSoulGuideFetterPoint = () => rowsOf(SoulType.guideFetter).some(checkSoulFuideFetterPoint);

/**
 * Ties a check to the switch of its own tab, so that each tab can open apart from the others.
 */
const ofTab = (tab: SoulTab, check: () => boolean) => whileOpen(TAB_SWITCHES[tab], check);

/**
 * The force belongs to the Skills tab, whatever its key suggests. Rings and Body also report full
 * bags here, which `soulTabGrows` leaves out.
 */
const tabChecks = {
  checkSoulRingRedPoint: ofTab(SoulTab.Rings, () => ringsGrow() || checkSoulRingBagFull()),
  checkSoulForceRedPoint: ofTab(SoulTab.Skills, () => soulIndexes().some(checkSoulForceRPByIndex)),
  checkSoulBonePoint: ofTab(SoulTab.Bones, () => checkOneTogBoneRp()),
  checkSoulGuideRedPoint: ofTab(SoulTab.Guide, () => checkSoulGuideStarPointByType() || checkAllSoulGuideFetterPoint()),
  checkSoulBodyAllRp: ofTab(SoulTab.Body, bodyCalls),
};

/**
 * The type demands an entry for every tab, so a new one in `SoulTab` does not compile until it has
 * its check.
 */
export const soulTabChecks: Readonly<Record<SoulTab, () => boolean>> = {
  [SoulTab.Rings]: tabChecks.checkSoulRingRedPoint,
  [SoulTab.Body]: tabChecks.checkSoulBodyAllRp,
  [SoulTab.Skills]: tabChecks.checkSoulForceRedPoint,
  [SoulTab.Bones]: tabChecks.checkSoulBonePoint,
  [SoulTab.Guide]: tabChecks.checkSoulGuideRedPoint,
};

/** Whether a tab has anything to make the player stronger. */
export const soulTabGrows: typeof soulTabChecks = {
  ...soulTabChecks,
  [SoulTab.Rings]: ofTab(SoulTab.Rings, ringsGrow),
  [SoulTab.Body]: ofTab(SoulTab.Body, bodyGrows),
};

/**
 * Two gates apply: the switch of the whole feature here, and that of each tab inside its check.
 * `tabChecks` is read while the module loads, so it must be defined above.
 */
export const soulDot = dotWhile(() => isopen(SOUL_SWITCH, false), dotOfChecks(Object.values(tabChecks), SOUL_EVENTS));

/**
 * The keys are the public names of the checks, odd spellings included, and renaming one breaks
 * whoever asks by that name. The arguments differ: `checkSoulPillRp` takes an index,
 * `checkSoulBSkillRp` a bag, `checkSoulBodySuitRp` a row.
 */
export const soulChecks = {
  ...tabChecks,
  checkSoulRedPoint: soulDot.check,
  checkSoulBagActRP,
  checkCurrSoulFuseRedPoint,
  checkSoulBSkillRp,
  checkSoulRpByIndex,
  checkSoulRingBagFull,
  checkhunliUpgradeRedPoint,
  checkSoulPillRp,
  checkSoulForceRPByIndex,
  checkSoulBodyPartRp,
  checkSoulBagRp,
  checkSoulUpgradeRp,
  chekcSoulBodyCompoundBySubTypeRedPoint,
  checkSoulBodySuitRp,
  checkSoulBodyBagFull,
  checkOneBoneRP,
  checkOneTogBoneRp,
  checkSoulGuideStarPointByType,
  checkSoulFuideFetterPoint,
  checkAllSoulGuideFetterPoint,
};

/**
 * An interface can extend a named type but not a `typeof` expression, hence the alias.
 */
type SoulChecks = typeof soulChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SoulChecks {}
}
