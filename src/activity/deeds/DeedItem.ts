import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { DailyJump } from "@/guide/daily/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { ANY_BOSS_JUMP } from "@/pve/bossHall/protocol";
import { RechargeJump } from "@/shop/recharge/protocol";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { roadTo } from "@/widgets/links/roadTo";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { FunnyBagItem } from "../tiers/views/FunnyBagItem";
import { Deed } from "./rules";

/** To where the deeds are done. */
const LINKS: Partial<Record<number, number>> = {
  [Deed.Charge]: RechargeJump,
  [Deed.Task]: DailyJump.Tasks,
  [Deed.Boss]: ANY_BOSS_JUMP,
  [Deed.Refine]: REFINING_JUMP,
  // Any draw counts, and this one opens first.
  [Deed.Draw]: DRAW_JUMP,
};

/** The row of a task that asks for deeds, with the way to where they are done. */
export class DeedItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const { p3: day = 0, p6: deed = 0 } = tier.getConditionInfo() ?? {};
    const link = LINKS[deed];
    const entry = { ...super.entryOf(tier), ...(link ? roadTo(link) : { go: undefined }) };
    // Until its day nothing counts.
    return day > App.funny.getQMKHCurDay(tier.activity) ? { ...entry, reason: Language.getString("not_begun") } : entry;
  }
}
