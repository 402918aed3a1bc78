import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { BandSwitch } from "../model/rules";
import { MINER_OPTIONS } from "./minerOptions";
import { FACTORY_VISITED } from "./protocol";

export const FACTORY_EVENTS: readonly EventName[] = ["BLACK_FACTORY_UPDATE", "CLICKFLAG"];

const hasProduct = (): boolean => App.blf.originInfo.ac > 0;

/** A miner of the player's own can still be made to do more. */
const hasFreshMiner = (): boolean =>
  App.blf.self?.miners.some((miner) => MINER_OPTIONS.some(({ isUsed }) => isUsed?.(miner) === false)) ?? false;

/** Anything on the miners' page. */
const checkMines = (): boolean => hasProduct() || hasFreshMiner();

/** There is room for a miner, and a way to catch one. */
const canCatchMore = (): boolean => {
  const { blf } = App;
  const miners = blf.self?.miners.length ?? 0;
  return !blf.isCaught && blf.getCatchTimes() > 0 && miners < blf.slaveOwnedNum;
};

export const factoryDot = dotWhile(
  () => isopen(BandSwitch.BlackFactory, false),
  dotOfChecks(
    [() => !App.funny.checkHasClick(FACTORY_VISITED), hasProduct, hasFreshMiner, canCatchMore],
    FACTORY_EVENTS,
  ),
);

export const factoryChecks = {
  checkBlfProductRed: hasProduct,
  checkBlfMinesRed: checkMines,
  checkBlfCatchRed: canCatchMore,
  checkBlfEntryRed: factoryDot.check,
};
