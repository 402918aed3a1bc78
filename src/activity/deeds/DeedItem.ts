import { TaskHelp } from "@/core/links/TaskHelp";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { LOTTERY_JUMP } from "@/draw/universe/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { FunnyBagItem } from "../tiers/views/FunnyBagItem";
import { Deed } from "./rules";

/** To where the deeds are done. */
const ROADS: Partial<Record<number, () => void>> = {
  [Deed.Charge]: () => SwitchHelps.openRecharge(),
  [Deed.Task]: () => TaskHelp.skip(DailyJump.Tasks),
  [Deed.Boss]: () => SwitchHelps.openBoss(),
  [Deed.Refine]: () => TaskHelp.skip(REFINING_JUMP),
  [Deed.Draw]: () => TaskHelp.skip(LOTTERY_JUMP),
};

/** The row of a task that asks for deeds, with the way to where they are done. */
export class DeedItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    return { ...super.entryOf(tier), go: ROADS[tier.getConditionInfo()?.p6 ?? 0] };
  }
}
