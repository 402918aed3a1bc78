/** The godwares as tabs of the frames that host their seats. */
import { Seat } from "../../palace";
import { LxGodwareView } from "./LxGodwareView";

/**
 * Each class here fixes only the seat that it hands to LxGodwareView and takes no arguments
 * itself, so whoever hosts the page needs no seat number. This one passes 1, the value of
 * Seat.Emperor.
 */
export class EmperorGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.Emperor);
  }
}

export class WarGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.War);
  }
}

export class MineGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.Mine);
  }
}

export class GuildWarGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.GuildWar);
  }
}

export class GuildBossGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.GuildBoss);
  }
}

export class TeamGodwareView extends LxGodwareView {
  constructor() {
    super(Seat.Team);
  }
}
