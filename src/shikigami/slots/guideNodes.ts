import { GuideView } from "@/core/guide/GuideView";
import { sequence } from "@/core/utils/lists";
import {
  above,
  enterByMainBar,
  type GuideStep,
  leftOf,
  NoviceRoute,
  onlyIf,
  onTab,
  tap,
  tapClose,
  untilReported,
  viaTab,
} from "@/guide/route";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { slotChecks } from "./redPoints";

/** The controls of the slot page's first report. */
const OneKey = 0;
const Activate = 2;
const LineUp = 3;

const enter = enterByMainBar("shikigamiBtn", above("novice3"));
const onSlots = (step: GuideStep): GuideStep => viaTab(GuideView.ShikigamiFrame, ShikigamiPage.Slots, step);

abstract class SkgmRoute extends NoviceRoute {
  protected override readonly screens = [GuideView.ShikigamiFrame];
}

/** Activates a slot with the companion that waits for it. */
export class NoviceNodeSkgmActive extends SkgmRoute {
  protected route(): GuideStep[] {
    return [
      enter,
      onSlots(tap(GuideView.Shikigami, 1, above("novice30"), Activate)),
      tapClose(GuideView.ShikigamiFrame),
    ];
  }
}

/** Feeds a slot as often as the guide's parameter says. */
export class NoviceNodeSkgmUpgrade extends SkgmRoute {
  protected route(): GuideStep[] {
    const taps = Number(this.gparam) || 1;
    const feed = onSlots(tap(GuideView.Shikigami, 1, above("novice1"), OneKey));
    return [enter, ...sequence(taps).map(() => feed), tapClose(GuideView.ShikigamiFrame)];
  }
}

/** Steps a slot up, if one has reached its cap, and leads back once the result has been seen. */
export class NoviceNodeSkgmStep extends SkgmRoute {
  protected route(): GuideStep[] {
    return [
      onlyIf(slotChecks.checkCanSKMStepBtnRed),
      enter,
      onSlots(tap(GuideView.Shikigami, 2, above("novice26"))),
      untilReported(GuideView.Shikigami, 3),
      tapClose(GuideView.ShikigamiFrame),
    ];
  }
}

/** Sends the best companions into the fight. */
export class NoviceNodeSkgmUpBattle extends SkgmRoute {
  protected route(): GuideStep[] {
    return [
      enter,
      onSlots(tap(GuideView.Shikigami, 1, leftOf("novice4"), LineUp)),
      onTab(GuideView.ShikigamiFrame, ShikigamiPage.Slots, tap(GuideView.ShikigamiBattlePop, 1, above("novice31"))),
    ];
  }
}
