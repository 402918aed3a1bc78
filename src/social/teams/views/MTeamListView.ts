/*
 * Supplies `TeamListPop` with the texts, row, request and event for joining a team; the base class
 * does the rest.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { type OpenTeam, TeamOp } from "../protocol";
import { MonsterCamTeamItem } from "./MonsterCamTeamItem";
import { TeamListPop } from "./TeamListPop";

/** The teams on the map that have room. */
export class MTeamListView extends TeamListPop<OpenTeam> {
  constructor() {
    super("MTeamListView", {
      titleKey: "pboss17",
      emptyKey: "team_none",
      renderer: MonsterCamTeamItem,
      op: TeamOp.Teams,
      event: GEvent.MONSTER_TEAM_LIST,
      // A function, because each push replaces the array.
      items: () => App.team.teamList,
    });
  }
}
