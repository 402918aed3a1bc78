/*
 * Gathers the packs, rewards and skills of the realms in one tab frame, with red dots on the first
 * two tabs. Showing the packs tab also records the visit and runs a guide step.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { REALM_PACKS_SEEN, turnupChecks } from "../../redPoints";
import { RealmSkillView } from "./RealmSkillView";
import { TurnupPackageView } from "./TurnupPackageView";
import { TurnupRewardView } from "./TurnupRewardView";

const PACKS = 0;
/**
 * A rise in grade can make a reward due without any change to a pack, so this dot needs both
 * events.
 */
const REWARD_EVENTS = [GEvent.GOODPACKAGE_UPDATE, GEvent.TURNUP_GRADE_UPDATE] as const;

/** What the realms bring: packs to buy, rewards to claim, and skills. */
export class TurnupPackageFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: PACKS,
        label: "turnup_realm_packs",
        page: () => new TurnupPackageView(),
        redDot: { check: turnupChecks.checkTurnPackRedPoint, events: [GEvent.GOODPACKAGE_UPDATE] },
      },
      {
        key: 1,
        name: "rewardTab",
        label: "turnup081",
        page: () => new TurnupRewardView(),
        redDot: { check: () => RedPointUtils.checkTurnRewardRedPoint(), events: REWARD_EVENTS },
      },
      { key: 2, name: "skillTab", label: "turnup_realm_skills", page: () => new RealmSkillView() },
    ]);
  }

  /** The dots that call for the first visit end with it. */
  protected override tabChanged({ key }: Tab): void {
    if (key !== PACKS) return;
    // Must be read before the flag is set below, or no visit would count as the first.
    const isFirstVisit = !App.funny.checkHasClick(REALM_PACKS_SEEN);
    App.funny.setClickFlag(REALM_PACKS_SEEN);
    App.guide.execute(GuideView.TurnupPackage, 1, this.btnGroup);
    // Goes out after the flag is set, so that the checks it wakes can see the visit. Later visits
    // change nothing and send nothing.
    if (isFirstVisit) DispatcherManager.dispatch(GEvent.GOODPACKAGE_UPDATE);
  }
}
