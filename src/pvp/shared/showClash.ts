import { App } from "@/core/App";
import { goodsByCounts } from "@/core/goods/goodsList";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { PersonCard } from "@/social/people/PersonCard";
import { BaseSweepView, SweepFoe, SweepOutcome } from "@/widgets/reward/BaseSweepView";

/** Whoever was fought; without a `uid` it is a monster. */
export type ClashFoe = Pick<PersonCard, "name" | "cap" | "sex" | "hfrm" | "head" | "vip" | "svip"> & { uid?: number };

/** Shows a fight that the server has decided, and calls back once it is over. */
export function showClash(owner: ScreenId, foe: ClashFoe, won: boolean, callback: () => void): void {
  const type = foe.uid ? SweepFoe.Player : SweepFoe.Monster;
  const win = won ? SweepOutcome.Won : SweepOutcome.Lost;
  App.ui.popup(owner, BaseSweepView, null, { ...foe, type, win }, callback);
}

/** Shows what a won fight has brought, by goods. */
export function showSpoils(item: Readonly<Record<string, number>>): void {
  const goods = goodsByCounts(item);
  if (goods.length > 0) App.aqueue.addAction(RewardBoxAction, goods);
}
