import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BandSwitch } from "../model/rules";
import { FACTORY_VISITED } from "./protocol";

export const FACTORY_EVENTS: readonly EventName[] = ["BLACK_FACTORY_UPDATE", "CLICKFLAG"];

const hasProduct = (): boolean => App.blf.originInfo.ac > 0;

/** There is room for a miner, and a way to catch one. */
const canCatchMore = (): boolean => {
  const { blf } = App;
  const miners = blf.self?.miners.length ?? 0;
  return !blf.isCaught && blf.getCatchTimes() > 0 && miners < blf.slaveOwnedNum;
};

export const factoryChecks = {
  checkBlfProductRed: hasProduct,
  checkBlfEntryRed: whileOpen(
    BandSwitch.BlackFactory,
    () => !App.funny.checkHasClick(FACTORY_VISITED) || hasProduct() || canCatchMore(),
  ),
};
