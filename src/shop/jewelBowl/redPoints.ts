/*
 * Decides when the jewel bowl calls for attention. Small checks look at the tickets, the boss, the
 * bank, the investments and the funds, and `jewelBowlDot` joins them for the bar button. Before
 * activation only the first look counts; afterwards any one of the checks is enough. The dot is
 * bound to a list of events, so a check that reads new state needs its event in that list.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { anyDot, dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { passChecks } from "../passes/redPoints";
import { INVESTMENTS, investmentPass } from "./investments";
import { JBowlGoods, JBowlSwitch } from "./protocol";
import { canClaimDays, canClaimStep, dueInterest, FUND_STEPS, FUNDS } from "./rules";

export const JBOWL_EVENTS = [
  GEvent.JBOWL_TICKEYINFO,
  GEvent.FU_LI_GUAN,
  GEvent.GROWTH_FUND_UPDATE,
  GEvent.GROWTH_FUND_STEP_UPDATE,
  GEvent.DAY_HIDE_RED,
  GEvent.CLICKFLAG,
  ...HELD_COUNT_EVENTS,
];

/** Interest grows by the hour. */
const BUTTON_EVENTS = [...JBOWL_EVENTS, QVEvent.UPDATE_HOUR1];

/** Whether there are tickets to open. */
const checkJbowlTickeyRP = (): boolean => App.jewelbowl.isActived && App.goods.getCountByTId(JBowlGoods.ticket) > 0;

/** Whether interest can be taken. */
function checkJBowlBankRP(): boolean {
  // The interest due depends on the server's present second, so this can turn true without a push.
  // That is why the button also listens to the hourly event.
  return isopen(JBowlSwitch.Bank, false) && dueInterest(App.jewelbowl.ticketInfo, App.clock.serverSecond) > 0;
}

/** Whether the boss has yet to be beaten today. */
function checkJbowlBossRP(): boolean {
  // Stays false until the bowl is activated, even though `boss` starts at 0.
  return isopen(JBowlSwitch.Boss, false) && App.jewelbowl.isActived && !App.jewelbowl.ticketInfo.boss;
}

function checkGrowthFundRp(fund: number): boolean {
  const info = App.jewelbowl.getGrowthInfoByType(fund);
  const steps = App.jewelbowl.getGrowthStepInfoByType(fund);
  // The two parts come in separate pushes; until both are there, nothing can be judged and no dot
  // is shown.
  if (!info || !steps) return false;
  // Days and stages are claimed separately, so a stage may still wait when no day does.
  return canClaimDays(info) || FUND_STEPS.some((days) => canClaimStep(info, steps, days));
}

export function checkInvestmentRp(index: number): boolean {
  const pass = investmentPass(index);
  // Compared with undefined, so that the test rests on a pass being found and not on its number.
  return pass !== undefined && passChecks.checkFLGRewardEnterRed(pass);
}

/** Whether anything in the bowl waits; before it is activated, whether the player has yet to look at it. */
export const jewelBowlDot = dotWhile(
  () => isopen(JBowlSwitch.Main, false),
  anyDot(
    { check: () => !App.jewelbowl.isActived && !App.jewelbowl.isClick, events: BUTTON_EVENTS },
    dotWhile(
      () => App.jewelbowl.isActived,
      dotOfChecks(
        [
          checkJbowlTickeyRP,
          checkJbowlBossRP,
          checkJBowlBankRP,
          ...INVESTMENTS.map((_passes, index) => () => checkInvestmentRp(index)),
          ...FUNDS.map((fund) => () => checkGrowthFundRp(fund)),
        ],
        BUTTON_EVENTS,
      ),
    ),
  ),
);

/**
 * The feature registers these by name and derives the types of the red point checks from them, so
 * renaming a key changes what callers must use. The last one is the button's whole condition,
 * including the switch.
 */
export const jewelBowlChecks = {
  checkJbowlTickeyRP,
  checkJbowlBossRP,
  checkJBowlBankRP,
  checkGrowthFundRp,
  checkJewlBowlRP: jewelBowlDot.check,
};
