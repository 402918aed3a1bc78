import { GEvent } from "@/core/events/GEvent";
import { anyDot, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { beastDot } from "../beast/redPoints";
import { STAR_IRON } from "../divine/area/protocol";
import { divineDot } from "../divine/redPoints";
import { FACTORY_PRODUCT } from "../factory/protocol";
import { factoryDot } from "../factory/redPoints";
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
    dot: divineDot,
    goods: STAR_IRON,
  },
  3: {
    switchId: BandSwitch.BlackFactory,
    open: () => SwitchHelps.openBlackFactoryCatch(),
    dot: factoryDot,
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
export const hubDot = anyDot(
  ...Object.values(hubEntries).map(({ switchId, dot }) => dotWhile(() => SwitchHelps.isopen(switchId, false), dot)),
  { check: () => false, events: [GEvent.MY_BT_INFO_UPDATE] },
);
