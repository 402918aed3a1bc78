import { DeedItem } from "../../deeds/DeedItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** What a day's deeds bring to light during a theme week. */
export class FTWTreasureView extends FunnyBagView {
  constructor() {
    super("FTWTreasureView", DeedItem);
  }
}
