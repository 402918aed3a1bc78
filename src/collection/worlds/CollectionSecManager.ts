import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { WorldState } from "./WorldState";

/** `App.collectionSec`: the worlds behind the series of the album. */
export class CollectionSecManager extends WorldState {
  /** The world that was shown last; requests go there. */
  worldSubType = 0;

  constructor() {
    super({ countOf: countHeld, cardsOf: (series) => App.collection.getActiveNum(series) });
  }

  static get instance(): CollectionSecManager {
    return singleton(CollectionSecManager);
  }
}
