import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { beastDot } from "../beast/redPoints";
import { STAR_IRON } from "../divine/area/protocol";
import { DIVINE_EVENTS, divineChecks } from "../divine/redPoints";
import { FACTORY_PRODUCT } from "../factory/protocol";
import { FACTORY_EVENTS, factoryChecks } from "../factory/redPoints";
import { BandSwitch } from "../model/rules";

/** A place of the isle that leads somewhere. The others are still being built. */
export interface HubEntry {
  switchId: number;
  open(): void;
  dot: RedDot;
  /** What the place yields, whose count is shown on the isle. */
  goods?: number;
}

export const HUB_BEAST = 4;

export const hubEntries: Readonly<Record<number, HubEntry>> = {
  2: {
    switchId: BandSwitch.DivineArea,
    open: () => SwitchHelps.openDivineArea(),
    dot: { check: divineChecks.checkDivineExpitionRP, events: DIVINE_EVENTS },
    goods: STAR_IRON,
  },
  3: {
    switchId: BandSwitch.BlackFactory,
    open: () => SwitchHelps.openBlackFactoryCatch(),
    dot: { check: factoryChecks.checkBlfEntryRed, events: FACTORY_EVENTS },
    goods: FACTORY_PRODUCT,
  },
  [HUB_BEAST]: {
    switchId: BandSwitch.Beast,
    open: () => SwitchHelps.openBattleTeamEudemon(),
    dot: hubRedDot("BattleTeamEudemonFrame", beastDot),
  },
};

export const isPlaceDue = ({ switchId, dot }: HubEntry): boolean => SwitchHelps.isopen(switchId, false) && dot.check();

/** What the isle as a whole tells of. */
export const hubDot: RedDot = {
  check: () => Object.values(hubEntries).some(isPlaceDue),
  get events() {
    return [GEvent.MY_BT_INFO_UPDATE, ...Object.values(hubEntries).flatMap(({ dot }) => dot.events)];
  },
};
