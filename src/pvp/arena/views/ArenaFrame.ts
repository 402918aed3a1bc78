/*
 * Puts the arena into a tab frame with a single tab, whose page comes from a factory and whose dot
 * follows the joint arena check.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ARENA_EVENTS, arenaChecks } from "../redPoints";
import { ArenaView } from "./ArenaView";

export class ArenaFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: arenaChecks.checkArenaPvPRP, events: ARENA_EVENTS };
    super(id, [{ key: 0, name: "sportsBtn", label: "arena32", page: () => new ArenaView(), redDot }], {
      background: sceneryName("arena"),
    });
  }
}
