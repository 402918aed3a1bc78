/*
 * Builds the two pages that the sample frames put in their tabs, and the red dot for the goals.
 * The set of claimed goals belongs to the module, so the dot and all goals pages share it, and a
 * claim outlives the page it was made on. The growth page keeps its progress in its own star row,
 * so a new one starts at six stars again.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import type { RedDot } from "@/core/redpoint/RedDot";
import { CENTER, type Group, group, image, row } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { figure, footer, glow, page, pedestal, primaryButton, secondaryButton, starRow } from "@/widgets/theme";
import { sampleArt } from "../samples";
import { SAMPLE_HERB } from "./sampleIds";

const GOALS = [10, 20, 30, 50, 80, 120];
const REACHED = 36;
const EVENT_SECONDS = 90;

/**
 * Goal 10 starts out claimed. With 36 reached, 20 and 30 are open to claim and 50 upwards are out
 * of reach, so the list shows a mix.
 */
const claimed = new Set([GOALS[0]]);

export const goalsDot: RedDot = {
  // True until both 20 and 30 have been claimed.
  check: () => GOALS.some((goal) => goal <= REACHED && !claimed.has(goal)),
  events: [GEvent.POINT_CHANGE],
};

export function growthPage(): Group {
  const stars = starRow({ maximum: 10, value: 6 });
  const cost = costLine({ cost: `${SAMPLE_HERB},5|${Currency.gold},200` });
  const advanceBtn = secondaryButton({ name: "advanceBtn", label: "进阶" });
  const advanceAllBtn = primaryButton({ name: "advanceAllBtn", label: "一键进阶" });
  const power = figure({ name: "power", text: "战力 12480", size: 28, textAlign: "center" });
  const advance = () => {
    stars.value++;
    // Each star is worth 2080, which agrees with the opening text: 6 × 2080 = 12480. The seventh
    // star gives 14560.
    power.text = `战力 ${stars.value * 2080}`;
    // The tenth star is the last, so there is no further cost to show.
    if (stars.value === stars.maximum) cost.cost = undefined;
  };
  // Both buttons run the same step; this one turns its dot off, the other keeps the default.
  cost.bind(advanceBtn, advance, { redDot: false });
  cost.bind(advanceAllBtn, advance);
  const mount = image(sampleArt("horse"), CENTER);
  const stand = group({ flex: 1 }, glow(CENTER), pedestal({ horizontalCenter: 0, verticalCenter: 94 }), mount);
  return page(stand, power, stars, cost, footer(advanceBtn, advanceAllBtn));
}

export function goalsPage(): Group {
  const goals = claimList();
  const timeLeft = countdown("time_left", { name: "timeLeft", endedKey: "time_over" });
  const fill = () => {
    // States are worked out once per fill, so a claim has to fill the list again. Goal 20, at
    // index 1, gives 20 points, 10,000 gold and 2 herbs.
    goals.entries = GOALS.map((goal, index) => ({
      title: `通关第${goal}关`,
      rewards: `${Currency.point},${goal}|${Currency.gold},${goal * 500}|${SAMPLE_HERB},${index + 1}`,
      progress: [REACHED, goal],
      state: claimStateOf(goal <= REACHED, claimed.has(goal)),
      go: index % 2 ? () => App.ui.open("SampleMarketFrame") : undefined,
      claim() {
        // The goal must be in the set first, because both the refill and a dot check set off by
        // the event read it.
        claimed.add(goal);
        fill();
        DispatcherManager.dispatch(GEvent.POINT_CHANGE);
      },
    }));
  };
  fill();
  // Counts from the server's clock at the time the page is built, so each new page starts at 90
  // seconds.
  timeLeft.endSecond = App.clock.serverSecond + EVENT_SECONDS;
  return page(row({ justify: "center" }, timeLeft), goals);
}
