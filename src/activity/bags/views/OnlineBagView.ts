import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { OnlineBagItem } from "./OnlineBagItem";

/** Gifts for time spent online today. */
export class OnlineBagView extends FunnyBagView {
  constructor() {
    super("OnlineBagView", OnlineBagItem);
  }
}
