/*
 * Reuses the page of boxes for the hall of tasks. The classes only fix their parents' constructor
 * arguments and form a chain: the view names its row, the row its box, and the box its pop.
 */
import { BoxHalls } from "../protocol";
import { LotterySkgmThingView, LskgmThingItem } from "./LotterySkgmThingView";
import { LskgmBoxItem } from "./LskgmBoxItem";
import { NewLskgmThingPop } from "./NewLskgmThingPop";

class TrMapLotteryPop extends NewLskgmThingPop {
  constructor() {
    super("TrMapLotteryPop", BoxHalls.tasks);
  }
}

/**
 * Lists create their renderers without arguments, so the hall and the pop have to be fixed in a
 * subclass.
 */
class TrMapBoxItem extends LskgmBoxItem {
  constructor() {
    super(BoxHalls.tasks, TrMapLotteryPop);
  }
}

class TrMapThingItem extends LskgmThingItem {
  constructor() {
    super(TrMapBoxItem);
  }
}

/** The treasures to which the pieces of the map lead. */
export class TrMapView extends LotterySkgmThingView {
  constructor() {
    super("TrMapView", BoxHalls.tasks, TrMapThingItem);
  }
}
