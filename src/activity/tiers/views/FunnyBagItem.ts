import { BaseClaimRow, type ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { tierEntry } from "../tierEntry";

/** The row of an activity's tier. A subclass spreads `super.entryOf(tier)` and replaces what differs. */
export class FunnyBagItem extends BaseClaimRow<FunnyBagVo> {
  protected entryOf(tier: FunnyBagVo): ClaimEntry {
    return tierEntry(tier);
  }
}
