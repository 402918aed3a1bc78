/** The seats as tabs of the frames that host them. */
import { Seat } from "../../palace";
import { LingXiaoMasterView } from "./LingXiaoMasterView";
import { LingXiaoOtherGodView } from "./LingXiaoOtherGodView";

/**
 * Fixes the seat, so the class can be created without arguments.
 */
export class WarSeatView extends LingXiaoMasterView {
  constructor() {
    super(Seat.War);
  }
}

export class MineSeatView extends LingXiaoMasterView {
  constructor() {
    super(Seat.Mine);
  }
}

export class TeamSeatView extends LingXiaoMasterView {
  constructor() {
    super(Seat.Team);
  }
}

/**
 * Extends the other view, as nobody is challenged for this seat here: time and challenge group are
 * hidden, and the description comes from seatWay.
 */
export class GuildWarSeatView extends LingXiaoOtherGodView {
  constructor() {
    super(Seat.GuildWar);
  }
}

export class GuildBossSeatView extends LingXiaoOtherGodView {
  constructor() {
    super(Seat.GuildBoss);
  }
}
