/*
 * Supplies `TeamListPop` with the texts, row, request and event for inviting players; the base
 * class does the rest.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { type Candidate, TeamOp } from "../protocol";
import { MPlayerItem } from "./MPlayerItem";
import { TeamListPop } from "./TeamListPop";

/** The players on the map who can be invited. */
export class MPlayerListView extends TeamListPop<Candidate> {
  constructor() {
    super("MPlayerListView", {
      titleKey: "pboss15",
      emptyKey: "team_nobody",
      renderer: MPlayerItem,
      op: TeamOp.Candidates,
      event: GEvent.MONSTER_PLAYER_LIST,
      // A function, because each push replaces the array.
      items: () => App.team.playerList,
    });
  }
}
