/*
 * Puts the three sword pages under one tab frame and gives each tab a red dot. The star tab uses a
 * ready-made dot, while the other two pair a check with the sword events.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SWORD_EVENTS } from "../NewSwordManager";
import { forgeDot, newSwordChecks } from "../redPoints";
import { NewSwordFightView } from "./NewSwordFightView";
import { NewSwordStarView } from "./NewSwordStarView";
import { NewSwordUpView } from "./NewSwordUpView";

/**
 * The check is stored as a bare function and called without its object, so it must not depend on
 * "this".
 */
const dot = (check: () => boolean) => ({ check, events: SWORD_EVENTS });

/** The new swords: forged star by star, tempered grade by grade, and placed to fight. */
export class NewSwordFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      { key: 0, label: "ns_tab_star", page: () => new NewSwordStarView(), redDot: forgeDot },
      { key: 1, label: "ns_tab_up", page: () => new NewSwordUpView(), redDot: dot(newSwordChecks.nSUpPageRed) },
      {
        key: 2,
        label: "ns_tab_fight",
        page: () => new NewSwordFightView(),
        redDot: dot(newSwordChecks.nSFightPageRed),
      },
    ]);
  }
}
