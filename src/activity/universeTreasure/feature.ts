/*
 * Registers the universe treasures: for each one a page, a button in the top bar and a red dot
 * check. All of them are derived from TREASURES, whose order numbers the buttons and the checks.
 * The page, the button and the check share one rule for the dot, which looks at the tasks first
 * and then at the current wheel.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addBarButton } from "@/mainui/addBarButton";
import { isButtonDue } from "@/mainui/isButtonDue";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import type { FunnyVo } from "../model/FunnyVo";
import { isClaimedOut } from "../model/rules";
import { TREASURES, wheelOf } from "./rules";
import type { UniTreasureFrame } from "./views/UniTreasureFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkUniTreRp1(): boolean;
    checkUniTreRp2(): boolean;
    checkUniTreRp3(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    UniTreasureFrame: UniTreasureFrame;
  }
}

const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

/** A draw can be made, a task claimed, or the wheel turned to the next. */
function hasTreasure(activity: FunnyVo): boolean {
  const { type, bagList, isProcessing, p1: wheel, p2: drawsLeft, p3: wheels } = activity;
  const tasks = TREASURES.find(([treasure]) => treasure === type)?.[1];
  // Asked before anything about the treasure itself, so a claimable task lights the dot even when
  // the treasure is no longer processing.
  if (tasks && App.funny.getExistFunnyVoByType(tasks)?.hasReceiveBag) return true;
  // A wheel without any tiers also counts as emptied, because every is true for an empty list.
  const isEmpty = bagList.filter((tier) => wheelOf(tier) === wheel).every(isClaimedOut);
  // On an emptied wheel 2 of 3 the dot shows, as 2 < 3. On an emptied wheel 3 of 3 it stays dark,
  // even with draws left. A wheel that still has prizes needs at least one draw.
  return isProcessing && (isEmpty ? wheel < wheels : drawsLeft > 0);
}

/**
 * Returns a check that looks the activity up at each call, since at registration there may be none
 * yet.
 */
const dotOf = (type: number) => () => {
  const activity = App.funny.getExistFunnyVoByType(type);
  return activity !== undefined && hasTreasure(activity);
};

const page = lazyPage("UniTreasureView", () => import("./views/UniTreasureView"));

export default defineFeature({
  frames: { UniTreasureFrame: () => import("./views/UniTreasureFrame") },
  register() {
    // Paired by position, so reordering TREASURES would give each check another treasure.
    const [checkUniTreRp1, checkUniTreRp2, checkUniTreRp3] = TREASURES.map(([type]) => dotOf(type));
    addRedPointChecks({ checkUniTreRp1, checkUniTreRp2, checkUniTreRp3 });
    for (const [index, [type]] of TREASURES.entries()) {
      const button = `uni_treasure${index + 1}`;
      const open = () => void App.ui.open("UniTreasureFrame", type);
      // The page counts as open only while its button is due, so both follow the same condition.
      addActivityPages({ [type]: { page, redDot: hasTreasure, open, isOpen: () => isButtonDue("top", button) } });
      addBarButton("top", {
        type: button,
        check: () => App.funny.getExistFunnyVoByType(type) !== undefined,
        recheckOn: EVENTS,
        click: open,
        dot: { check: dotOf(type), events: EVENTS },
      });
    }
  },
});
