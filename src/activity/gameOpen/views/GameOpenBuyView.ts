/*
 * Lists one page of the running race's gift packs, and updates when the race step changes, since
 * the manager picks the packs by the type of the current race.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PackListView } from "@/shop/packs/PackListView";
import { raceHead } from "./raceHead";

const FIRST_BANNER = 18;
const OTHER_BANNER = 21;

/** The packs that help in the running race. */
export class GameOpenBuyView extends PackListView {
  constructor(private readonly page: number) {
    super("GameOpenBuyView", { banner: () => raceHead(page === 1 ? FIRST_BANNER : OTHER_BANNER) });
  }

  protected override initData(): void {
    super.initData();
    this.refreshOn([GEvent.GAME_OPEN_RANK_STEP], this.updateView);
  }

  protected override packs() {
    return App.gor.getAllIndulTemp(this.page);
  }
}
