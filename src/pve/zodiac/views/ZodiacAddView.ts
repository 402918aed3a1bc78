import { FightAddView } from "@/mainui/notices/FightAddView";
import { ZODIAC_POWER_BAND } from "../zodiacArt";

/** A rise in the strength of the saints. */
export class ZodiacAddView extends FightAddView {
  show2(gain: number, before: number): void {
    this.parts.total.fightBg(ZODIAC_POWER_BAND);
    this.show(before, before + gain);
  }
}
