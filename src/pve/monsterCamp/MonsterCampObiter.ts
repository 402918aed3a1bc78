import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { StageManager } from "@/core/StageManager";
import { hasBeenWarned } from "@/widgets/dialogs/ClosingNotice";
import { clearScreens } from "@/widgets/frame/clearScreens";
import { MapMonsterObiter } from "../modes/boss/bossMaps";
import { monsterSideView } from "./monsterPanels";
import { MONSTER_TICKET, ticketsPerReward } from "./protocol";

/** Without a touch for so long, nobody is there to fight on for the sake of his team. */
const ABSENCE_MS = 180_000;

/** Its monsters never end, but the tickets do. Whoever is away by then goes back to the road, where hunting still pays. */
export class MonsterCampObiter extends MapMonsterObiter {
  constructor() {
    super([monsterSideView("MonsterCamRightView")]);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(QVEvent.HEARTBEAT, this.leaveWhenSpent, this);
  }

  private leaveWhenSpent(): void {
    const isPaid = App.goods.getCountByTId(MONSTER_TICKET) >= ticketsPerReward(App.campaign.ismu);
    if (isPaid || StageManager.stage.touches.restTime < ABSENCE_MS) return;
    if (App.socket.state !== "online" || !hasBeenWarned("monster_camp_over")) return;
    clearScreens();
    App.scene.enterChapter();
  }
}
