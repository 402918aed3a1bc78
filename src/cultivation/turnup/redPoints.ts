/*
 * Decides when the red dots of the hub are lit, from the player's state in `App` and the cost
 * rules of rebirth, houses, roots and fairies. Checks for one house, root or fairy node are bound
 * to their feature's switch through `whileOpen`, and the wider checks for a whole tab ask them one
 * by one. The event lists name what makes a bound dot ask again, so a check that begins to read
 * other state needs a matching event in its list.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { EventName } from "@/core/events/DispatcherManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { realmRow } from "@/core/player/realm";
import { rebirthRow } from "@/core/player/rebirth";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable, isComplete } from "@/guide/task/TaskRecord";
import { PassType } from "@/shop/passes/rules";
import { TurnupPacks, TurnupPrivilege, TurnupSwitch, TurnupTrack } from "./protocol";
import { fairyRow } from "./rules/fairies";
import { cardOfKey, collectInterval, fighterRoom, HOUSES, houseRow, isHouseOpen, veinCost } from "./rules/houses";
import { taskIdsOf } from "./rules/rebirth";
import { breakCost, calLinggenXiuLianCost, gradeRow, isGrown, LAST_STEP } from "./rules/roots";

/** The click flag that remembers a visit to the packs of the realms. */
export const REALM_PACKS_SEEN = 6;

export const REBIRTH_EVENTS: readonly EventName[] = ["GOODPACKAGE_UPDATE", "REVOLVELIFE_UPDATE", "TASK_REBIRTH_UPDATE"];
/** After which the pass of rebirth may have more to give, or be shown or hidden. */
export const PASS_EVENTS = ["FU_LI_GUAN", "VIP_INFO_UPDATE", "REVOLVELIFE_UPDATE"] as const;
export const HOUSE_EVENTS: readonly EventName[] = [
  "POINT_CHANGE",
  "TURNUPHOUSE_INFOUPDATE",
  "REVOLVELIFE_UPDATE",
  "GOODS_UPDATE",
];
export const ROOT_EVENTS: readonly EventName[] = [
  "LINGGEN_INFO",
  "LINGQI_UPDATE",
  "GOODS_UPDATE",
  "REVOLVELIFE_UPDATE",
  "CHAPTER_CHANGE",
];
/**
 * Both the dot of the fairy tab and the dot on each fairy's node are bound to this list.
 */
export const FAIRY_EVENTS: readonly EventName[] = ["SEARCH_FAIRY", "TRIGGER_EVENT_UPDATE", "REVOLVELIFE_UPDATE"];

/**
 * A function, so that the grade is read when a check runs and not once when the module loads.
 */
const rebirthGrade = () => App.player.revolveLifeInfo.grade;
/**
 * Owning exactly the asked amount is enough.
 */
const isHeld = ({ tid, count }: GoodsAmount) => App.goods.getCountByTId(tid) >= count;

/** The tasks of the player's grade, by their ids. */
const rebirthTasks = () =>
  taskIdsOf(rebirthRow(rebirthGrade())).map((tid) => App.task.getTaskByIdAndType(tid, TaskType.Rebirth));

/** Whether everything that the grade asks for is done, and the next can be reached. */
export function canBeReborn(): boolean {
  // A grade without tasks must not count as done: `every` is true for an empty list, hence the
  // test of the length. A task whose record is not found also holds the rebirth back.
  const tasks = rebirthTasks();
  return tasks.length > 0 && tasks.every((task) => task?.fin);
}

/** The same, though some of it may still have to be claimed. */
export function hasEarnedRebirth(): boolean {
  // Differs from `canBeReborn` in that a task passes when it is either finished or merely
  // complete.
  const tasks = rebirthTasks();
  return tasks.length > 0 && tasks.every((task) => task && (task.fin || isComplete(task)));
}

/**
 * Has no switch of this hub around it, unlike the checks below, and stays out of `turnupChecks`;
 * the rebirth tab joins it to its own check.
 */
export const hasPassReward = (): boolean => RedPointUtils.checkFLGRewardEnterRed(PassType.Rebirth);

const checkTurnupFucRP = whileOpen(TurnupSwitch.Main, () =>
  IndulgenceGiftCate.instance.getMasTypeTempByMas(TurnupPacks.Stage).some((pack) => App.directBuy.isPackDue(pack)),
);

/**
 * Any one of three reasons lights it: the next grade can be reached, a single task can be claimed,
 * or a stage pack is due.
 */
const checkTurnRebirthTogRed = whileOpen(
  TurnupSwitch.Main,
  () => canBeReborn() || rebirthTasks().some((task) => task && isClaimable(task)) || checkTurnupFucRP(),
);

/**
 * An empty stock is refused first, so a house with nothing to collect stays dark however long it
 * has waited.
 */
function isStockReady(house: number): boolean {
  const row = houseRow(house);
  if (!row || App.turnup.getStock(house) === 0) return false;
  const waited = App.clock.serverSecond - App.turnup.getThouseLastGetTime(house);
  // The wait must be longer than the interval, not equal to it: with 10 minutes the answer is
  // still false at 600 seconds and true at 601.
  return waited > collectInterval(row, App.playerVo.chapter);
}

const checkThouseRedPoint = whileOpen(TurnupSwitch.Houses, () => HOUSES.some(isStockReady));

/** Whether a better or a further companion could be stationed there. */
const checkThouseItemRedPointByType = whileOpen(TurnupSwitch.Houses, (house: number): boolean => {
  const row = houseRow(house);
  // `isHouseOpen` already refuses a missing row; the second test narrows the type for
  // `fighterRoom` below.
  if (!isHouseOpen(row, rebirthGrade()) || !row) return false;
  const fighters = App.turnup.getHouseFightList(house);
  // Only the first card is looked at, so this relies on the list coming with its best card first.
  const [best] = App.turnup.getNoFightSkgmList(house, false);
  if (!best) return false;
  // One weaker fighter is enough: with qualities 3 and 5 stationed, a free card of quality 4 gives
  // true because of the 3. An unknown card or one without a quality counts as 0.
  const isBetter = fighters.some((key) => (cardOfKey(key)?.qua ?? 0) < (best.qua ?? 0));
  // Free room counts whatever the quality. If the row's `p3` names grades 0, 2 and 5, rebirth
  // grade 3 gives two places, so a single fighter leaves one open.
  return isBetter || fighterRoom(row, rebirthGrade()) > fighters.length;
});

/**
 * A vein at its top grade has no cost, and `=== true` turns that undefined into false. Otherwise
 * both materials must be held: at grade 3 that is 30 of each.
 */
const checkThouseUpgradeRP = whileOpen(TurnupSwitch.Houses, (house: number): boolean => {
  const cost = veinCost(house, App.turnup.getThouseGrade(house));
  return isHouseOpen(houseRow(house), rebirthGrade()) && cost?.every(isHeld) === true;
});

/**
 * There is a cost only while the root is asleep or stands at the last step, and is not full-grown.
 * With 2 stars it is 3 goods, and the player must meet the conditions of the next star as well.
 */
const checkLinggenBreakRP = whileOpen(TurnupSwitch.Roots, (root: number): boolean => {
  const cost = breakCost(root, App.turnup.getRoot(root));
  return cost !== undefined && isHeld(cost) && App.turnup.checkBreakCond(root);
});

/**
 * A sleeping root is left to the break-through check, since it can't be cultivated yet.
 */
const checkLinggenUpgradeRP = whileOpen(TurnupSwitch.Roots, (root: number): boolean => {
  const [row, state] = [gradeRow(root), App.turnup.getRoot(root)];
  if (!row || state.grade === 0 || isGrown(root, state)) return false;
  if (state.step >= LAST_STEP && !checkLinggenBreakRP(root)) return false;
  // At grade 12 this asks for 40 + 8 * 12 = 136 goods.
  return isHeld({ tid: Number(row.cost), count: calLinggenXiuLianCost(row, state.grade) });
});

/**
 * Three answers in order: a fairy whose conditions are unmet stays dark, one that is open but not
 * yet unlocked is lit at once, and an unlocked one needs `lastCount` above 0 and a current event
 * whose own check agrees.
 */
const checkSearchFairyNodeRp = whileOpen(TurnupSwitch.Fairies, (node: number): boolean => {
  if (!PrivilegeHelp.isReachByTemp(fairyRow(node))) return false;
  if (!App.turnup.getStatusByNodeid(node)) return true;
  const event = App.turnup.getCurrEventTempByNode(node);
  return App.turnup.lastCount > 0 && event !== undefined && App.triggevt.checkEventRP(event);
});

/**
 * The entries without `whileOpen` of their own call only checks that have it, so the switches hold
 * for them too.
 */
export const turnupChecks = {
  checkTurnupFucRP,
  checkTurnRebirthTogRed,
  checkThouseRedPoint,
  checkThouseItemRedPointByType,
  checkThouseUpgradeRP,
  /** Whether any house has room for a better companion, or a vein that can rise. */
  checkThouseItemRedPoint: (): boolean =>
    HOUSES.some((house) => checkThouseItemRedPointByType(house) || checkThouseUpgradeRP(house)),
  /** Whether the building has anything to do. */
  checkThouseItemRPByStype: (house: number): boolean =>
    checkThouseItemRedPointByType(house) || checkThouseUpgradeRP(house),
  checkLinggenBreakRP,
  checkLinggenUpgradeRP,
  // The roots are listed from their star track, where `sonType` is the number of the root.
  checkLinggenRP: (): boolean =>
    rowsOf(TurnupTrack.RootStar).some(({ sonType }) => checkLinggenUpgradeRP(sonType) || checkLinggenBreakRP(sonType)),
  checkSearchFairyNodeRp,
  checkSearchFairyRp: (): boolean =>
    (PrivilegeTempCate.instance.getAllSontype(TurnupPrivilege.Fairy) ?? []).some((node) =>
      checkSearchFairyNodeRp(node),
    ),
  checkTurnPackRedPoint: whileOpen(
    TurnupSwitch.RealmPacks,
    () =>
      !App.funny.checkHasClick(REALM_PACKS_SEEN) &&
      IndulgenceGiftCate.instance
        .getMasTypeTempByMas(TurnupPacks.Realm)
        .some((pack) => realmRow(pack.value1 ?? 1) && PrivilegeHelp.isGPackCanShowByTemp(pack)),
  ),
};
