/*
 * Decides which of the fairies' pages show a red dot. Small checks read the live state in App and
 * are combined into wider ones: packs, draws and upgrades per fairy, then all fairies, then
 * findFairyDot for the entrance. The checks keep no state of their own; the event lists beside
 * them name the changes after which an answer may differ. Most checks ask first whether the fairy
 * is gained, since her pages have nothing to offer before that.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { anecdoteChecks } from "@/collection/anecdote/redPoints";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BoxHalls } from "@/draw/things/protocol";
import { thingChecks } from "@/draw/things/redPoints";
import { boxesIn } from "@/draw/things/rules";
import { conditionsOfId } from "@/pve/events/rules";
import { isFairyRed } from "./frame/fairyPages";
import { missingSecretArt } from "./generals/missingSecretArt";
import { FAIRY_LUCK, Fairy, FairySwitch, PUPPET_SUITS } from "./protocol";
import { generalNodes, generalRow } from "./rules/generals";
import { ghostEvent, ghostRow } from "./rules/ghosts";
import { fairyPacks } from "./rules/packs";
import { puppetSlots } from "./rules/puppets";
import { isVipRewardReady, trackLength, vipDays } from "./rules/signIn";

/** After which any of the fairies' pages may have something to do. */
export const FAIRY_EVENTS: readonly EventName[] = [
  "FIND_FAIRY",
  "GOODS_UPDATE",
  "GOODPACKAGE_UPDATE",
  "EXPLORE_INFO",
  "EXPLORE_GRADE_INFO",
  "FIND_FAIRY_DRAGON",
  "FIND_FAIRY_TEN_AVATAR",
  "FIND_FAIRY_GOD_RULE",
  "FIND_FAIRY_FIVE_RAY",
  "FIND_FAIRY_MICRO_COSM",
  "FIND_FAIRY_GOD_WARE",
  "FIND_FAIRY_STAR_OCEAN",
  "FIND_FAIRY_TIAN_JIANG",
  "TRIGGER_EVENT_UPDATE",
  "FIND_FAIRY_DIRT_REBIRTH",
  "FIND_FAIRY_DIRT_REBIRTH_INCOME",
  "TOTAL_FIGHT_CHANGE",
  "PLAYER_ATTR_UPDATE",
  "POINT_CHANGE",
  "CHAPTER_CHANGE",
  "VIP_INFO_UPDATE",
  "ANECDOTE_INFO",
  "LOTTERY_COIN_UPDATE",
];
/**
 * The income event comes from FFDirtRebirthItem when a slot goes from nothing to something, and
 * POINT_CHANGE matters because points pay for opening a slot.
 */
export const PUPPET_EVENTS: readonly EventName[] = [
  "FIND_FAIRY",
  "FIND_FAIRY_DIRT_REBIRTH",
  "FIND_FAIRY_DIRT_REBIRTH_INCOME",
  "POINT_CHANGE",
];
/**
 * Covers both halves of checkFFPuppetRp: cards that can grow, and coins that can open the box.
 */
export const CRAFT_EVENTS: readonly EventName[] = [
  "FIND_FAIRY",
  "ANECDOTE_INFO",
  "GOODS_UPDATE",
  "LOTTERY_COIN_UPDATE",
];
export const SIGN_EVENTS: readonly EventName[] = ["FIND_FAIRY", "VIP_INFO_UPDATE"];
export const GHOST_EVENTS: readonly EventName[] = ["FIND_FAIRY", "GOODS_UPDATE", "TOTAL_FIGHT_CHANGE"];
export const GENERAL_EVENTS: readonly EventName[] = [
  "FIND_FAIRY",
  "FIND_FAIRY_TIAN_JIANG",
  "TRIGGER_EVENT_UPDATE",
  "MI_SHU_UPG",
];

/**
 * A fairy is gained with her first star, so grade 0 means that she is still missing.
 */
const isGained = (fairy: number): boolean => App.ff.getStarGrade(fairy) > 0;

/**
 * Both undefined and 0 fall back to the fairy that draws currently lead to.
 */
const checkFFTurnupRed = (fairy?: number): boolean => isFairyRed(fairy || App.ff.getCurDrawSub());

/** Whether one of a fairy's packs is there for the taking. */
const checkFindFairyPackRed = (fairy: number): boolean =>
  fairyPacks(fairy, App.ff.getStarGrade(fairy)).some((pack) => App.directBuy.isPackDue(pack));

/**
 * For a gained fairy, any one of three things is enough: a pack that is due, work on her own
 * pages, or a raise that is possible now.
 */
const checkFindFairyUpgRedBySub = whileOpen(FairySwitch.Main, (fairy: number): boolean => {
  if (!isGained(fairy)) return false;
  return checkFindFairyPackRed(fairy) || checkFFTurnupRed(fairy) || App.ff.raiseVerdict(fairy).ok;
});

/**
 * The switch is asked only for the harmony fairies, and before their list is read; the ordinary
 * ones skip it.
 */
const checkFindFairyUpgRed = (harmony = false): boolean =>
  (!harmony || SwitchHelps.checkHarmonyOpen()) &&
  App.ff.fairiesOf(harmony).some((fairy) => checkFindFairyUpgRedBySub(fairy));

/** Whether a draw can be paid. */
const checkFindFairyDrawRed = whileOpen(FairySwitch.Main, () => App.lottery.offer(FAIRY_LUCK, 1)?.affordable ?? false);

/**
 * One ready day is enough. Readiness depends on the server's record as well as on the VIP grade.
 */
const checkFindFairyVipSignRed = whileOpen(
  FairySwitch.Main,
  () => isGained(Fairy.SignIn) && vipDays().some((day) => isVipRewardReady(App.ff.serverInfo, day, App.vip.svipGrade)),
);

/**
 * Stops at the end of the track: with 30 days, a sign day of 29 can still be signed and 30 cannot.
 */
const canSignIn = (): boolean => isGained(Fairy.SignIn) && !App.ff.signToday && App.ff.getSignDay() < trackLength();

/**
 * Only the ghost that is active now can have a dot, so any other card ends at the first test.
 */
const checkFindFairyGhostRedBySub = (card: number): boolean => {
  const row = ghostRow(card);
  if (!row || !isGained(Fairy.Ghosts) || card !== App.ff.getCurActGhostSub()) return false;
  // A single item of the kind that the row costs is enough, whatever amount the row asks for.
  if (App.goods.getCountByTId(costOf(row).tid) > 0) return true;
  // Otherwise the total power is held against the first condition of the ghost's event. At a value
  // of 5000, a power of exactly 5000 passes; without a condition there is no dot.
  const [condition] = conditionsOfId(ghostEvent(row)?.fincondid);
  return condition !== undefined && App.player.totalCap >= condition.cvalue;
};

/**
 * The tests go from the lasting to the daily ones: fairy gained, row found, conditions reached,
 * secret art not missing, and only then the node's status and mission.
 */
const checkFFTianJiangNodeRp = (node: number): boolean => {
  const row = generalRow(node);
  if (!isGained(Fairy.TianJiang) || !row || !PrivilegeHelp.isReachByTemp(row) || missingSecretArt(row)) return false;
  // A node that meets its conditions but has no status yet gets a dot whether or not missions are
  // left today.
  if (!App.ff.getStatusByNodeid(node)) return true;
  // From here the dot needs both a mission left in lastCount and a current event that has
  // something to do.
  const event = App.ff.getCurrEventTempByNode(node);
  return App.ff.lastCount > 0 && event !== undefined && App.triggevt.checkEventRP(event);
};

/** Whether a slot has income, needs a puppet, or can be opened. */
const checkPuppetSlotRp = (slot: PrivilegeTemp): boolean => {
  // Not wrapped in whileOpen, as FFDirtRebirthItem calls it directly for its own dot;
  // checkFFDirtRebirthRp adds the switch for the whole page.
  if (!isGained(Fairy.DirtRebirth)) return false;
  // An open slot is decided here alone: empty or holding income gives a dot, while a puppet that
  // has dug nothing yet gives none.
  if (App.ff.checkPuppetActive(slot.id)) return !App.ff.getPuppet(slot.id) || App.ff.getPuppetGoodsCount(slot.id) > 0;
  // A closed slot needs its conditions met and enough points. A missing reward counts as 0, so a
  // free slot needs the conditions only.
  return PrivilegeHelp.isReachByTemp(slot) && App.playerVo.point >= Number(slot.reward ?? 0);
};

/**
 * every is true for an empty list, so without any suits the craft counts as full and the box gives
 * no dot.
 */
const isCraftFull = (): boolean =>
  App.anecdote.getSuitTempArrByType(undefined, PUPPET_SUITS).every(({ sonType }) => App.anecdote.isSuitFull(sonType));

/**
 * Binds one fairy to the shared check, so that anyDot can treat each fairy as a dot of its own.
 */
const fairyDot = (fairy: number): RedDot => ({ check: () => checkFindFairyUpgRedBySub(fairy), events: FAIRY_EVENTS });

/** The dot of every way to the fairies. */
export const findFairyDot: RedDot = anyDot(
  { check: checkFindFairyDrawRed, events: FAIRY_EVENTS },
  () => App.ff.fairiesOf(false).map(fairyDot),
  () => (SwitchHelps.checkHarmonyOpen() ? App.ff.fairiesOf(true).map(fairyDot) : []),
);

/**
 * The checks that views and other dots call. Those wrapped in whileOpen depend on a switch as well
 * as on the state.
 */
export const findFairyChecks = {
  /** Whether a fairy's pages have something to do; by default those of the fairy that is being sought. */
  checkFFTurnupRed,
  checkFindFairyPackRed,
  checkFindFairyUpgRedBySub,
  checkFindFairyUpgRed,
  checkFindFairyDrawRed,
  checkFindFairyEnterRed: findFairyDot.check,
  checkFindFairyVipSignRed,
  checkFFSignTogRed: whileOpen(FairySwitch.Main, () => canSignIn() || checkFindFairyVipSignRed()),
  checkFindFairyGhostRedBySub,
  // Asks for the active ghost itself, so the test for the current card inside passes by itself.
  checkFindFairyGhostRed: (): boolean => checkFindFairyGhostRedBySub(App.ff.getCurActGhostSub()),
  checkPuppetSlotRp,
  checkFFDirtRebirthRp: whileOpen(FairySwitch.DirtRebirth, () => puppetSlots().some(checkPuppetSlotRp)),
  /** Whether a card can grow, or the box that holds them be opened while one of them still needs it. */
  checkFFPuppetRp: whileOpen(
    FairySwitch.DirtRebirth,
    () =>
      isGained(Fairy.DirtRebirth) &&
      (anecdoteChecks.checkShanhaiRP(PUPPET_SUITS) ||
        (!isCraftFull() && boxesIn(BoxHalls.puppets).some(thingChecks.checkLskgmThingRPByTemp))),
  ),
  checkFFTianJiangNodeRp,
  // One node with something to do lights the whole page; with no nodes the answer is false.
  checkFFTianJiangRp: (): boolean => generalNodes().some(checkFFTianJiangNodeRp),
};
