import { App } from "@/core/App";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { CENTER } from "@/engine";
import { plusButton } from "@/widgets/theme";
import { type LotteryPlace, prizesOfLevel } from "../rules";

/** A slot of the charge lottery: empty, or with the prize that the player has chosen for it. */
export class ChargeLotteryItem extends LuckyDrawItem {
  readonly addBtn = this.addChild(plusButton(CENTER));

  constructor(readonly place: LotteryPlace) {
    super();
  }

  update(round: number): void {
    const { level, index, key } = this.place;
    const choice = App.funny.chargeRewardPool[key];
    const prize = choice === undefined ? undefined : prizesOfLevel(round, level)[choice];
    this.show(prize, App.funny.getChargeLotteryHasget(level, index));
    this.addBtn.visible = prize === undefined;
  }
}
