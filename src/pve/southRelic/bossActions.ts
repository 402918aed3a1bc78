/*
 * Carries out what a player can do with relic bosses: fight, sweep, claim, summon, call for help
 * and buy challenges. Fights and sweeps pass a list of checks to enterCamp, whereas the other
 * actions test their conditions in place. Apart from the fight, which goes through chooseBoss, and
 * the sweep, which opens a popup, the requests leave through SouthRelicMsgProxy.southRelicBoss.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { isMember } from "@/guild/model/isMember";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { type EntryCheck, enterCamp } from "../modes/entry/enterCamp";
import { usualChecks } from "../modes/entry/usualChecks";
import { RelicOp, type SouthRelicBossVo } from "./protocol";
import { NEAR_END_SECONDS, relicLimits, summonCost, whyNotForSale } from "./rules";
import { isOver } from "./SouthRelicManager";
import { SouthRelicMsgProxy } from "./SouthRelicMsgProxy";

// What the player can do about the bosses. Each check tells why not.

const inSeason: EntryCheck = {
  // Comparing with true makes an activity that has not arrived count as closed.
  holds: () => App.funny.southRelicOp?.isProcessing === true,
  tip: () => ["public035"],
};
/**
 * It has no tip of its own because isCallengeEnable already shows one when it fails.
 */
const hasChallenge: EntryCheck = { holds: () => App.southRelic.isCallengeEnable() };

/** The list was out of date. */
const askAnew = () => SouthRelicMsgProxy.southRelicBoss(RelicOp.Ask);

/**
 * The boss comes from a list that may have aged, so both failures also fetch it again. A boss
 * whose bct equals the current second still passes.
 */
const stillThere = (boss: SouthRelicBossVo): EntryCheck[] => [
  { holds: () => !isOver(boss), tip: () => ["southrelic26"], otherwise: askAnew },
  { holds: () => boss.bct >= App.clock.serverSecond, tip: () => ["southrelic27"], otherwise: askAnew },
];

export function challengeBoss(boss: SouthRelicBossVo): void {
  const timeLeft: EntryCheck = {
    // Little time left is a question to the player, not a refusal, since the fight is cut short at
    // bct.
    holds: () => boss.bct - App.clock.serverSecond > NEAR_END_SECONDS,
    ask: () => ["southrelic60"],
  };
  enterCamp(App.southRelic.getCurBossTemp(), {
    checks: [inSeason, usualChecks.canSwitch, hasChallenge, ...stillThere(boss), timeLeft],
    // chooseBoss asks the server about this boss and looks at it once more half a second later,
    // before the map is entered.
    request: () => App.southRelic.chooseBoss(boss),
  });
}

/**
 * The question about the time left is not put here, as a sweep involves no timed fight.
 */
export function offerSweep(boss: SouthRelicBossVo): void {
  enterCamp(App.southRelic.getCurBossTemp(), {
    checks: [inSeason, usualChecks.canSwitch, hasChallenge, ...stillThere(boss)],
    request: () => void App.ui.showPopup("SouthRelicMopupPop", boss),
  });
}

export const claimBoss = ({ id }: SouthRelicBossVo): void => SouthRelicMsgProxy.southRelicBoss(RelicOp.Claim, id);

export function summonBoss(): void {
  const [cost] = summonCost();
  // Needing 10 and owning 4 leaves 6 missing. Only the first cost entry counts, and without one
  // nothing is missing.
  const missing = cost ? cost.count - App.goods.getCountByTId(cost.tid) : 0;
  if (!App.funny.southRelicOp?.isProcessing) showTip("public035");
  else if (cost && missing > 0) OutputAlert.show(cost.tid, missing);
  else SouthRelicMsgProxy.southRelicBoss(RelicOp.Summon);
}

/** Asks the guild to help with the player's own boss. */
export function callForHelp(): void {
  if (!isMember()) return;
  const { southRelic, clock } = App;
  const boss = southRelic.getMineBossData();
  // With helpTime at 1000 and the clock at 940, the tip is given 60 seconds.
  const wait = southRelic.helpTime - clock.serverSecond;
  if (wait > 0) showTip("southrelic33", wait);
  else if (!boss || isOver(boss)) showTip("southrelic50");
  else {
    Alert.show(Language.getString("southrelic4"), { confirm: () => SouthRelicMsgProxy.southRelicBoss(RelicOp.Help) });
  }
}

export function buyChallenge(): void {
  const { bossInfo } = App.southRelic;
  const { purchases, price } = relicLimits();
  const refusal = whyNotForSale(bossInfo);
  // A refusal is a text key. Without one, too few points lead to the recharge screen, and only
  // then is the purchase put to the player.
  if (refusal) showTip(refusal);
  else if (App.goods.getCountByTId(Currency.point) < price) SwitchHelps.openRecharge();
  else {
    // The text takes the price, the purchases left and the total: with 2 of 5 made, 3 and 5.
    Alert.show(Language.getString("461", price, purchases - bossInfo.bought, purchases), {
      confirm: () => SouthRelicMsgProxy.southRelicBoss(RelicOp.Buy),
    });
  }
}
